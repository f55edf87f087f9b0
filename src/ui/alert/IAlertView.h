#pragma once

#include <string>
#include <vector>

#include "core/Contracts.h"

namespace ui {

/// The answers of an alert, one button each. The close button answers 0.
struct AFlagType {
  static constexpr int SURE = 3;
  static constexpr int CANCLE = 4;
  static constexpr int TIDY = 5;
  static constexpr int RELOGIN = 6;
  static constexpr int RETRY = 7;
};
using AlertFlags = std::vector<int>;

struct ABgType {
  static constexpr int BG1 = 1;
};
struct ATitleType {
  static constexpr const char* PROMPT = "prompt";
};

/// Receives the answer, and the content's data where it has some.
using AlertHandler = core::Callback<int, const core::Value&>;
/// What a button of the alert calls with its answer.
using AlertAnswer = core::Callback<int>;

/// What the alert service asks of a look.
class IAlertView : public core::IDisplayObject, public core::IDestroy {
 public:
  /// Without flags the look has its own. Times are in milliseconds, 0 for no countdown.
  virtual void update(const core::Value& contentData, const std::string& title,
                      const AlertFlags& flags, AlertHandler closeHandler = {},
                      const core::Value& recodeId = {}, double remainTime = 0,
                      bool close = false) = 0;
  virtual void countdown(double remainTime) = 0;
};

// The parts of a look, each of which it may lack

class IAlertBG : public core::IDisplayObject, public core::IDestroy {
 public:
  virtual void update(int type) = 0;
};

class IAlertTitle : public core::IDisplayObject, public core::IDestroy {
 public:
  virtual void update(const std::string& title) = 0;
};

class IAlertContent : public core::IDisplayObject, public core::IDestroy {
 public:
  virtual core::Value data() const = 0;  ///< for the handler, or none
  virtual void update(const core::Value& contentData) = 0;
};

class IAlertCD : public core::IDisplayObject, public core::IDestroy {
 public:
  virtual void update(double remainTime) = 0;
};

/// The box to tick for not being asked again.
class IAlertRecoder : public core::IDisplayObject, public core::IDestroy {
 public:
  virtual const core::Value& recodeId() const = 0;
  virtual bool isRecode() const = 0;
  virtual void update(const core::Value& recodeId) = 0;
};

class IAlertBtns : public core::IDisplayObject, public core::IDestroy {
 public:
  virtual void update(const AlertFlags& flags, AlertAnswer handler) = 0;
};

class IAlertCloseBtn : public core::IDisplayObject, public core::IDestroy {
 public:
  virtual void update(AlertAnswer handler) = 0;
};

}  // namespace ui
