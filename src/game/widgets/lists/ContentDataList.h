#pragma once

#include "game/widgets/lists/ListRenderBase.h"

namespace game {

/// Gives the entries of a list, by their index, to renders that a screen has placed itself, as in
/// the slots of a skin. A render beyond the last entry gets none.
class ContentDataList : public Counted, public IDestroy {
 public:
  /// With `autoDispose` the renders are destroyed with it.
  explicit ContentDataList(bool autoDispose = true) : _autoDispose(autoDispose) {}

  const Ref<List>& dataProvider() const { return _dataProvider; }
  void setDataProvider(const Ref<List>& entries);
  /// Fills the renders from that one on.
  void refreshDataByIndex(int index = 0);
  /// Fills one render: with a new entry, or with its old one when the value counts as false.
  void refreshDataOnIndex(int index = 0, const Value& data = {});

  void addRender(const Ref<ListRenderBase>& render);
  /// The render stays as it is; the later ones move up by one entry.
  void removeRender(const Ref<ListRenderBase>& render);
  Ref<ListRenderBase> getRenderByIndex(int index) const;  ///< nothing outside the set
  int getRenderCount() const { return static_cast<int>(_renders.size()); }

  /// Both give all renders up: the first destroys them, the second leaves them empty in place.
  void clearRender();
  void clear();
  void destroy() override;

 private:
  List& entries();

  const bool _autoDispose;
  std::vector<Ref<ListRenderBase>> _renders;
  Ref<List> _dataProvider;
};

}  // namespace game
