/*
 * Works out what the campaign's screens show from the config tables and the player's progress:
 * star boxes, featured heroes, sweeps, experience and drops. It stores nothing and looks things up
 * anew at each call. Where a table row is missing, the result is empty or zero.
 */
#include "features/campaign/CampaignRules.h"

#include "core/utilities/Split.h"
#include "game/state/Texts.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/player/UserModel.h"

namespace features::campaign {

std::optional<StarBox> StarBox::of(int dungeonId, int number) {
  const auto row = LocalDataMgr::getCfg<DungeonConfig>(dungeonId);
  if (!row || number < 1 || number > COUNT) return {};
  const std::string& text = number == 1 ? row->reward1 : number == 2 ? row->reward2 : row->reward3;
  if (text.empty()) return {};
  std::vector<int> fields = splitIntegers(text);
  // A text with only the stars gets a dropId of 0. The fields 10 and 501 make a box for 10 stars
  // with drop 501.
  fields.resize(2);
  return StarBox{number, fields[0], fields[1]};
}

std::optional<StarBox> StarBox::firstDue(const DungeonInfo& chapter) {
  // Goes from the first box up and passes over numbers without a box. With boxes at 5, 10 and 15
  // stars, 12 stars and the first one taken, the result is box 2.
  for (int number = 1; number <= COUNT; ++number) {
    const auto box = of(chapter.baseID, number);
    if (box && box->isReached(chapter) && !box->isTaken(chapter)) return box;
  }
  return {};
}

bool StarBox::isTaken(const DungeonInfo& chapter) const {
  // The box number serves directly as the flag's index, with no shift to zero.
  return BitUtil::getNumberByIndex(chapter.rewardStatus, number);
}

std::optional<FeaturedHero> FeaturedHero::of(int dungeonId) {
  enum { Img, DropId, TextId, X, Y, SpeechX, SpeechY, FieldCount };
  const auto row = LocalDataMgr::getCfg<DungeonConfig>(dungeonId);
  if (!row || row->enterShowID.empty()) return {};
  std::vector<int> fields = splitIntegers(row->enterShowID);
  // Short rows are padded with zeros to seven fields, so that every position named in the enum can
  // be read.
  fields.resize(FieldCount);
  const auto point = [&](int x, int y) { return Point{1.0 * fields[x], 1.0 * fields[y]}; };

  FeaturedHero hero{fields[Img], 0, fields[TextId], point(X, Y), point(SpeechX, SpeechY)};
  // Finds the box by its drop, and the condition on hero.box ends the search at the first match.
  for (int number = 1; number <= StarBox::COUNT && hero.box == 0; ++number) {
    const auto box = StarBox::of(dungeonId, number);
    if (box && box->dropId == fields[DropId]) hero.box = number;
  }
  return hero;
}

bool FeaturedHero::isNews(const DungeonInfo& chapter) {
  return chapter.starLevel == 0 && !DungeonModel::ins()->openSpecialID.getValue(chapter.baseID);
}

Ref<DungeonInfo> CampaignRules::chapter(int dungeonId) {
  return DungeonModel::ins()->getDungeonInfoVoByBaseID(dungeonId);
}

int CampaignRules::sweepTries(const PointInfo& stage) {
  // With 14 attacks left the answer is 10, with 3 left it is 3.
  return std::min(DungeonUtil::attacksLeft(stage), MAX_SWEEPS);
}

int CampaignRules::shownSweepTries(const PointInfo& stage) {
  if (const int tries = sweepTries(stage); tries > 0) return tries;
  const auto row = LocalDataMgr::getCfg<PointConfig>(stage.baseID);
  // With nothing left and a dailyAmount of 5, this shows 5.
  return row ? std::min(row->dailyAmount, MAX_SWEEPS) : 0;
}

double CampaignRules::expGainedBy(const std::vector<Ref<RewardsVO>>& fights) {
  using Keys = PlayerAttributeKeys;
  int level = playerLevel();
  // Uses the player's present level and experience, so it is the state before the fights only
  // while their rewards are not yet stored.
  const double before = DungeonUtil::calExp(level, playerHas(Keys::PLAYER_EXP));
  double exp = 0;
  for (const auto& fight : fights) {
    // Reset for each fight, so that the last one's value stands. The values are compared with the
    // player's own experience and are not gains, so they must not be summed.
    exp = 0;
    for (const auto& told : fight->attrs) {
      // Keeps the highest level told, and the present level if no fight tells one.
      if (told->key == Keys::PLAYER_LEVEL) level = std::max(level, static_cast<int>(told->value));
      if (told->key == Keys::PLAYER_EXP) exp = told->value;
    }
  }
  // calExp puts level and experience on one scale, so a new level does not look like a loss: 950
  // before and 1100 after give 150. The floor of 0 covers fights that told no experience.
  return std::max(DungeonUtil::calExp(level, exp) - before, 0.0);
}

std::vector<RewardVO> CampaignRules::goodsOf(const std::string& goodsText) {
  return goodsText.empty() ? std::vector<RewardVO>() : RewardsUtil::handlerRewards(goodsText);
}

std::vector<RewardVO> CampaignRules::dropsOf(int dropId) {
  const auto row = LocalDataMgr::getCfg<DropConfig>(dropId);
  return goodsOf(row ? row->rewards : "");
}

std::vector<RewardVO> CampaignRules::distinctDropsOf(int dropId) {
  std::vector<RewardVO> distinct;
  for (const RewardVO& drop : dropsOf(dropId)) {
    const auto isSame = [&](const RewardVO& it) {
      // Amounts are not compared, so the first drop of a kind stays with its own amount.
      return it.type == drop.type && it.id == drop.id;
    };
    if (std::ranges::none_of(distinct, isSame)) distinct.push_back(drop);
  }
  return distinct;
}

int CampaignRules::eliteDropId(const EliteDungeonConfig& stage) {
  return DungeonUtil::getEliteStar(stage.id) == 0 ? stage.firstDropId : stage.dropId;
}

std::string CampaignRules::passFirstText(int dungeonId) {
  constexpr int PassChapterFirst = 12006;
  const auto row = LocalDataMgr::getCfg<DungeonConfig>(dungeonId);
  return row ? textOf(PassChapterFirst, row->name) : "";
}

std::string CampaignRules::starCountText(int stars, int total) {
  const std::string count = outOf(stars, total);
  // 7 of 30 is green, while 30 of 30 stays plain.
  return stars < total ? colored(count, ColorType::GREEN) : count;
}

}  // namespace features::campaign
