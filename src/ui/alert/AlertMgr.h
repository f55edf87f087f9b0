#pragma once

#include "core/views/GuiMgr.h"
#include "ui/alert/AlertView.h"

namespace ui {

/// What an alert has beyond its message and its answers.
struct AlertOptions {
  std::string title;  ///< "" for the usual one
  double time = 0;    ///< after so many seconds it closes without an answer; 0 leaves it open
  /// Offers not to be asked again. With a remembered answer the handler gets it at once and nothing
  /// is shown. Answers are remembered until a restart.
  core::Value recodeId;
  bool modalAble = false;  ///< covers everything below
  bool plural = false;     ///< stays until it is answered; later alerts are dropped meanwhile
  bool close = false;      ///< offers to close it, which answers 0
};

/// Shows the one alert of the program: a message and a row of answers.
///
///     Managers::alerts().ask("确定出售？", {this, &BagView::sell});
///     Managers::alerts().show("背包已满", {AFlagType::TIDY}, {this, &BagView::answered});
///     Managers::alerts().show("网络已断开", {AFlagType::SURE}, {}, {.modalAble = true});
///
/// A later alert takes the place of an open one, whose handler is then never called.
class AlertMgr : public runtime::Counted, public core::IManager {
 public:
  AlertMgr();

  /// Makes the alert's view of this class. Called at every start; until then nothing is shown.
  void setAltert(const core::ClassInfo& AlertCla, core::LayerType layerType);

  /// The flags are the answers in the order of their buttons; by default to confirm and to cancel.
  void show(const core::Value& content, const AlertFlags& flags = {},
            AlertHandler closeHandler = {}, const AlertOptions& options = {});
  /// A question with the two usual answers, of which only "sure" leads anywhere.
  void ask(const core::Value& question, core::Callback<> sure, const AlertOptions& options = {});
  /// Takes the alert away without an answer.
  void close();

  /// The backdrop; the alert's own one, unless another is given.
  void addModal(core::Ref<runtime::Node> modalObj = nullptr);
  void removeModal();

  void addRecode(const core::Value& recodeId, int flag) { _recodes.put(recodeId, flag); }

  void cleanup() override;

 private:
  void startCountdown(double ms);
  void stopCountdown();

  core::Ref<AlertView> _view;
  core::LayerType _layer = core::LayerType::POP;
  runtime::OrderedMap<runtime::MapKey, int> _recodes;
  std::uint32_t _countdown = 0;
  bool _plural = false;
  const core::Ref<runtime::Container> _backdrop;
  core::Ref<runtime::Node> _currentModal;
};

}  // namespace ui
