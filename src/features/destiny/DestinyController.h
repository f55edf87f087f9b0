#pragma once

#include "game/state/Answer.h"

namespace features::destiny {

/// What the request to use another anger skill carries along.
struct SelectSkill {
  int skillId = 0;
};

/// Keeps the main card's destiny as the server tells it.
class DestinyController : public Controller {
 protected:
  void regist() override;

 private:
  void LOAD_DESTINY_INFO(const Answer& answer);
  void ACTIVATE(const Answer& answer);
  void SELECT_SKILL(const Answer& answer);

  int _paidNode = 0;  // an answer that comes twice must not be paid twice
};

}  // namespace features::destiny
