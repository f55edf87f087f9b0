#pragma once

#include "runtime/text/TextField.h"
#include "ui/alert/IAlertView.h"
#include "ui/buttons/Button.h"
#include "ui/buttons/CheckBox.h"
#include "ui/pictures/BitmapScale9Grid.h"

namespace ui {

// The parts of the alert's look. All are made of what is built into the program, since an alert may
// be the only thing that can be shown.

class AlertBG : public runtime::Container, public IAlertBG {
 public:
  AlertBG();
  void update(int bg) override;
  void setWidth(double width) override;
  void setHeight(double height) override;
  void destroy() override;

 private:
  core::Ref<BitmapScale9Grid> _panel;
  int _bg = 0;
};

/// One graphic, whatever the title.
class AlertTitle : public runtime::Container, public IAlertTitle {
 public:
  void update(const std::string& title) override;
  void destroy() override { removeChildren(); }

 private:
  std::string _title;
};

/// A message, html allowed. It is as wide as its text, up to where it wraps.
class StringContent : public runtime::Container, public IAlertContent {
 public:
  StringContent();
  core::Value data() const override { return {}; }
  void update(const core::Value& contentData) override;
  void destroy() override;

 private:
  static constexpr double MaxWidth = 380;
  core::Ref<runtime::TextField> _text, _measure;  // the latter is never shown
};

class AlertCD : public runtime::Container, public IAlertCD {
 public:
  AlertCD();
  void update(double remainTime) override;
  void destroy() override { removeChildren(); }

 private:
  core::Ref<runtime::TextField> _text;
};

class AlertRecoder : public runtime::Container, public IAlertRecoder {
 public:
  AlertRecoder();
  const core::Value& recodeId() const override { return _recodeId; }
  bool isRecode() const override { return _box->selected(); }
  void update(const core::Value& recodeId) override { _recodeId = recodeId; }
  void destroy() override { _box->destroy(); }

 private:
  core::Ref<ECheckBox> _box;
  core::Value _recodeId;
};

struct AlertButton : Button {
  explicit AlertButton(int flag) : flag(flag) {}
  const int flag;
};

/// The answers side by side. They count the pointer's plain clicks, so that sliding off a button
/// and back still answers.
class AlertBtns : public runtime::Container, public IAlertBtns {
 public:
  void update(const AlertFlags& flags, AlertAnswer handler) override;
  void destroy() override;

 private:
  static constexpr double interval = 60;
  void removeButtons();
  void clicked(runtime::Event& event);

  AlertFlags _flags;
  AlertAnswer _handler;
};

class AlertCloseBtn : public runtime::Container, public IAlertCloseBtn {
 public:
  AlertCloseBtn();
  void update(AlertAnswer handler) override { _handler = std::move(handler); }
  void destroy() override;

 private:
  void clicked() { _handler(0); }

  core::Ref<Button> _button;
  AlertAnswer _handler;
};

}  // namespace ui
