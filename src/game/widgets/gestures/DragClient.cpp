/*
 * Turns the calls a drag makes on its source or target into events on the reaction display, so a
 * screen only has to listen to its own node. Data and displays can be traded between two clients,
 * and destroying a client first takes it out of the manager.
 */
#include "game/widgets/gestures/DragClient.h"

#include "game/widgets/gestures/DragManager.h"

namespace game {

DragClient::DragClient(Ref<Node> reactionDisplay, Ref<Node> dragDisplay, std::string dragFromType,
                       std::vector<std::string> dragToTypes, Value data)
    : data(std::move(data)),
      _reactionDisplay(std::move(reactionDisplay)),
      _dragDisplay(std::move(dragDisplay)),
      _dragFromType(std::move(dragFromType)),
      _dragToTypes(std::move(dragToTypes)) {}

// Both swaps come before the loop, so each display already belongs to its new client when it
// changes parent. An empty slot is skipped.
void DragClient::replaceDragDisplay(DragClient& dragFrom, DragClient& dragTo) {
  std::swap(dragFrom.data, dragTo.data);
  std::swap(dragFrom._dragDisplay, dragTo._dragDisplay);
  for (const DragClient* client : {&dragFrom, &dragTo}) {
    if (!client->_dragDisplay) continue;
    client->_dragDisplay->removeFromParent();
    if (auto slot = client->_reactionDisplay.as<Container>()) slot->addChild(client->_dragDisplay);
  }
}

void DragClient::preparedDrop(const Ref<IDragClient>& source) {
  tell(DragEvent::DROP_PREPAED, source, this);
}

void DragClient::giveUpDrop(const Ref<IDragClient>& source) {
  tell(DragEvent::DROP_GIVEUP, source, this);
}

void DragClient::tell(const char* type, const Ref<IDragClient>& from,
                      const Ref<IDragClient>& to) const {
  if (const Ref<Node> display = _reactionDisplay)
    display->dispatch(make<DragEvent>(type, from, to));
}

void DragClient::destroy() {
  // The manager may hold the last other reference, so this one keeps the object alive until its
  // fields are cleared.
  const Ref<DragClient> kept = this;
  DragManager::instance().removeFromDrag(this);
  DragManager::instance().removeFromDrop(this);
  _reactionDisplay = _dragDisplay = nullptr;
  _dragToTypes.clear();
  data = {};
}

}  // namespace game
