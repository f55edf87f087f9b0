#pragma once

#include <gmock/gmock.h>
#include <map>

#include "core/models/ControllerMgr.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/goods/equipment/EquipController.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/heroes/HeroController.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/items/ItemController.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rewards/PropertyChangeMgr.h"
#include "game/state/goods/souls/MuhonController.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/state/goods/treasures/TreasureController.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/player/LoginMsgUtil.h"
#include "game/state/player/UserController.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/Register.h"
#include "net/Register.h"
#include "support/NotingConnector.h"
#include "support/PageSpies.h"
#include "support/ScreenTest.h"
#include "support/Tables.h"
#include "support/Toasts.h"

namespace game {

/// All that the models hold, by a line for each thing.
std::map<std::string, std::string> ownedState();

/// A player with a little of everything, in front of a server that only listens. Ids tell the kind:
/// heroes 1…, equipment 21…, its chips 31…, treasures 41…, their chips 51…, war souls 61…, items
/// 71… and hero chips 81…; hero 2 wears 21, 41 and 61. A text is its id and its argument.
struct OwnedTest : support::ScreenTest {
  using Lines = std::vector<std::string>;

  void SetUp() override {
    net::registerNet();
    registerCommonRules();
    registerGoodsConfigs();
    fillTables();
    Managers::sockets().setConnector(connector);
    Managers::controllers().getInstance<UserController>();
    Managers::controllers().getInstance<ItemController>();
    Managers::controllers().getInstance<HeroController>();
    Managers::controllers().getInstance<EquipController>();
    Managers::controllers().getInstance<TreasureController>();
    Managers::controllers().getInstance<MuhonController>();
    watchPages();
    Managers::windows().open<TopicListener>(&_topics);
    logIn();
    topics();
    changes();
  }

  static Ref<Hero> card(double id, int base, int position = 0, int index = 0, int level = 1) {
    auto made = make<Hero>();
    std::tie(made->id, made->base, made->position, made->index, made->level) =
        std::tie(id, base, position, index, level);
    return made;
  }
  template <class Gear>
  static Ref<Gear> gear(double id, int baseId, double heroId = 0, int level = 0) {
    auto made = make<Gear>();
    std::tie(made->id, made->baseId, made->heroId) = std::tie(id, baseId, heroId);
    if constexpr (std::is_same_v<Gear, UserEquip>) {
      made->equipLevel = level;
    } else {
      made->level = level;
    }
    if constexpr (std::is_same_v<Gear, Muhon>) made->position = heroId == 0 ? 0 : 1;
    return made;
  }
  template <class Stack>
  static Ref<Stack> stack(double id, int baseId, int count) {
    auto made = make<Stack>();
    if constexpr (std::is_same_v<Stack, UserItem>) {
      std::tie(made->itemID, made->baseID, made->num) = std::tie(id, baseId, count);
    } else if constexpr (std::is_same_v<Stack, HeroChip>) {
      std::tie(made->id, made->baseID, made->num) = std::tie(id, baseId, count);
    } else {
      std::tie(made->id, made->baseId, made->amount) = std::tie(id, baseId, count);
    }
    return made;
  }
  static Ref<GoodsChangeVO> count(double id, int num) {
    auto made = make<GoodsChangeVO>();
    std::tie(made->id, made->num) = std::tie(id, num);
    return made;
  }
  /// A bundle of these records, each in the list of its kind.
  static Ref<RewardsVO> bundle(const std::vector<Ref<Counted>>& goods);

  /// Answers what was sent last.
  void answer(int cmd, const Ref<List>& fields) {
    connector->answer(cmd, fields, connector->lastClientData);
  }
  Lines sent() { return std::exchange(connector->sent, {}); }
  /// The topics since the last call, without their "UPDATE_".
  Lines topics();
  /// How the models differ from the last call, by a line for each thing: "equip 21: on 2 +3 rank
  /// 0".
  Lines changes();
  /// The windows that were opened since the last call, every floater that waits among them.
  Lines shown();

  const Ref<support::NotingConnector> connector = make<support::NotingConnector>();
  support::Tables tables;
  support::Toasts toasts;
  support::PageSpies spies;

 private:
  struct TopicListener : Window, ICareData {
    explicit TopicListener(Lines* heard) : heard(heard) {}
    void updateData(const Topics& typeStack) override;
    Lines* heard;
  };

  void fillTables();
  void watchPages();
  static void logIn();

  Lines _topics;
  std::map<std::string, std::string> _state;
};

}  // namespace game
