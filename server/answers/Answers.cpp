/*
 * Calls each declared function once and keeps the Features they return in one vector, in the order
 * written in features(). A new feature needs both a declaration and an entry in that vector; with
 * the declaration alone it would compile, but its answers, hooks and daily work would be missing
 * from the list.
 */
#include "server/answers/Answers.h"

namespace server {

// One for each file of this folder
Feature systemAnswers();
Feature userAnswers();
Feature homeAnswers();
Feature heroAnswers();
Feature destinyAnswers();
Feature gearAnswers();
Feature bagAnswers();
Feature allianceAnswers();
Feature allianceBuildingAnswers();
Feature campaignAnswers();
Feature bossAnswers();
Feature challengeAnswers();
Feature hallAnswers();
Feature taskAnswers();
Feature giftAnswers();
Feature escortAnswers();
Feature estateAnswers();
Feature towerAnswers();
Feature bloodWarAnswers();
Feature arenaAnswers();
Feature rankAnswers();
Feature plunderAnswers();
Feature mazeAnswers();
Feature servantAnswers();
Feature furnaceAnswers();
Feature soulAnswers();
Feature socialAnswers();
Feature shopAnswers();
Feature rechargeAnswers();
Feature historyAnswers();

const std::vector<Feature>& features() {
  // Built on the first call and kept until the program ends, so every caller gets a reference to
  // the same vector and no feature function runs twice from here.
  static const std::vector<Feature> all = {
      // clang-format off
      systemAnswers(),
      userAnswers(),
      homeAnswers(),
      heroAnswers(),
      destinyAnswers(),
      gearAnswers(),
      bagAnswers(),
      allianceAnswers(),
      allianceBuildingAnswers(),
      campaignAnswers(),
      bossAnswers(),
      challengeAnswers(),
      hallAnswers(),
      taskAnswers(),
      giftAnswers(),
      escortAnswers(),
      estateAnswers(),
      towerAnswers(),
      bloodWarAnswers(),
      arenaAnswers(),
      rankAnswers(),
      plunderAnswers(),
      mazeAnswers(),
      servantAnswers(),
      furnaceAnswers(),
      soulAnswers(),
      socialAnswers(),
      shopAnswers(),
      rechargeAnswers(),
      historyAnswers(),
      // clang-format on
  };
  return all;
}

}  // namespace server
