/*
 * Walks from page to page as a player would and checks where a road ends and whether it leads
 * back. LeadToTheFrontAndBack plays a table of steps and compares the page in front, the scene
 * beneath and the windows left over. Jumps between tabs are judged by sight: sightAfter() turns
 * the scene into text, and two ways to a tab have to give the same text. Both start their runs
 * with Samples::closeAll(), so that no run sees the pages of the one before.
 */
#include "game/state/rules/UIModelIDUtil.h"
#include "support/GameTest.h"
#include "support/walking/Front.h"
#include "support/walking/Samples.h"

namespace support {
namespace {

using namespace game;

/// Where a road begins, the steps that follow it, and the page that it leads to.
struct Way {
  const char *from, *steps, *to;
};

class Roads : public GameTest {
 protected:
  // Compares by class, so a scene that is built anew on the way back still counts as the same.
  static const ClassInfo* scene() { return &classOf(*SceneMgr::instance().currentScene()); }
  static std::string front() {
    const Ref<Gui> screen = walking::frontScreen();
    for (const PageBase* page : PageBase::all()) {
      // A screen that is no page's view falls through to its class name below.
      if (page->view() == screen) return page->name();
    }
    return std::string(classOf(*screen).name());
  }

  /// Closes the window in front, or takes the scene's own way back. A scene without one is left by
  /// the menu.
  bool goBack() {
    // The comma plays the step and then returns true. False means that no way back was found and
    // nothing was tapped.
    if (walking::frontScreen().as<Window>()) return play("leave"), true;
    for (const char* name : {"backBtn", "returnBtn", "closeBtn", "back"}) {
      if (shows(name)) return play("tap " + std::string(name)), true;
    }
    return false;
  }

  /// The scene's words and parts after these jumps from the main screen, without its numbers.
  std::string sightAfter(std::initializer_list<int> jumps) {
    walking::Samples::closeAll();
    for (const int uiId : jumps) {
      Managers::windows().closeAllWindow();  // as the buttons that jump do
      // The last argument skips the gates, so the player's level does not matter.
      UIModelIDUtil::openViewById(uiId, {}, false);
      run(2000);
    }
    const Ref<Scene> scene = SceneMgr::instance().currentScene();
    std::string all;
    const walking::Sight shown = sight();
    for (const Node* node : shown.nodes()) {
      const std::string path = walking::pathOf(*node);
      // Who speaks in the arena is chance, and what pulses may just be gone
      const bool varies = path.find("Bubble") != path.npos || path.ends_with("/plus");
      // Nodes outside the scene, nodes with an empty area and those that vary by chance could make
      // equal tabs differ.
      if (!node->isWithin(scene.get()) || shown.areaOf(*node).empty() || varies) continue;
      const TextField* field = walking::fieldOf(*node);
      all += path + (field ? " " + field->text() : "") + "\n";
    }
    // Digits go from paths and texts alike, so amounts and running times do not count: "card1 59"
    // becomes "card ". The unsigned char matters because isdigit() must not be given negative
    // values, which the bytes of Chinese text in UTF-8 can be as plain char.
    std::erase_if(all, [](unsigned char c) { return std::isdigit(c); });
    return all;
  }
};

TEST_F(Roads, LeadToTheFrontAndBack) {
  const Way ways[] = {
      {"goldShortage", "tap 前往充值", "recharge"},
      {"resourceTrials", "open goldShortage \n tap 前往充值", "recharge"},
      {"playerInfo", "tap charge", "recharge"},
      {"heroRankUp",
       "open dropStage \n server campaign-lose 1 \n tap atk \n wait skipBtn \n rest 1s \n tap "
       "skipBtn "
       "\n tap calPower",
       "powerCheck"},
      {"shop", "tap rechargeBtn", "recharge"},
      {"heroes", "tap lianhuaBtn", "furnace"},
      {"equipBag", "tap augmentBtn", "furnace"},
      {"treasureBag", "tap augmentBtn", "furnace"},
      {"recharge", "tap gotoView", "hall"},
      {"furnace", "tap topComp/shop", "hall"},
      {"dailyTasks", "tap 前往", "campaignMap"},
      {"souls", "tap dressEquipBtn", "lineup"},
      {"mainScene", "tap MainMenuView/formation", "lineup"},
      {"mainScene", "tap calPower", "powerCheck"},
      {"lineup", "tap battleBtn", "formation"},
      {"plainStage", "tap LevelDogfaceInfoWin/formation", "formation"},
      {"dropStage", "tap LevelEliteInfoWin/formation", "formation"},
      {"trials", "tap 竞技场", "arena"},
      {"trials", "tap 夺宝", "plunder"},
      {"trials", "tap 通天塔", "tower"},
      {"trials", "tap 世界魔王", "worldBoss"},
      {"trials", "tap 护送", "escort"},
      {"trials", "tap 血战", "bloodWar"},
      {"campaignMap", "tap eliteLevel", "eliteMap"},
      {"mainScene", "tap MainScene/chat", "chat"},
      {"alliance", "tap chatBtn", "chat"},
      {"treasureInfo", "tap robBtn", "plunder"},
      {"equipInfo", "tap changeBtn", "changeEquip"},
      {"treasureInfo", "tap changeBtn", "changeEquip"},
      {"lineup", "tap equipItemMC_1", "equipInfo"},
      {"equipBag", "tap EquipBagComp:1", "equipInfo"},
      {"otherLineup", "tap equipItemMC_1/icon", "equipInfo"},
      {"lineup", "tap equipItemMC_5", "treasureInfo"},
      {"treasureBag", "tap TreasureBagComp:1", "treasureInfo"},
      {"otherLineup", "tap equipItemMC_5/icon", "treasureInfo"},
      {"bag", "tap ItemBagComp:1/face", "itemInfo"},
      {"shopBuy", "tap ShopBuyWin/itemImg", "itemInfo"},
      {"heroes", "tap PartnerRender:1", "heroInfo"},
      {"lineup", "tap BattleHeroCardRender/cardMC", "heroInfo"},
      {"changeEquip", "tap ChangeEquipRender:1/cardMC", "equipInfo"},
      {"whereToGet", "tap 普通副本/ok", "dropStage"},
      {"whereToGet", "tap 精英副本/ok", "eliteStage"},
      {"eliteStageList", "tap LevelEliteListComp/btn", "eliteStage"},
      // What is asked for lies open already, under others
      {"dropStage", "open whereToGet \n tap 普通副本/ok", "dropStage"},
      {"eliteStage", "open whereToGet \n tap 精英副本/ok", "eliteStage"},
      {"whereToGet", "open dropStage \n open whereToGetChips", "whereToGet"},
      {"heroInfo", "open formation \n tap modelMC_0", "heroInfo"},
      {"treasureInfo", "open goldShortage \n tap pack/cell", "treasureInfo"},
  };
  for (const auto& [from, steps, to] : ways) {
    SCOPED_TRACE(std::string(from) + ": " + steps);
    walking::Samples::closeAll();
    play("open " + std::string(from) + "\n rest 1s");
    // Taken before the steps: where the road begins in a window, this is the scene that lies under
    // it.
    const ClassInfo* begin = scene();
    play(steps + std::string("\n rest 1s"));
    EXPECT_EQ(front(), to);
    // Asked before going back, while the target is still in front.
    const bool isScene = walking::frontScreen().as<Scene>() != nullptr;
    if (!goBack()) continue;
    run(1000);
    EXPECT_EQ(scene(), begin);
    // Also finds a page opened twice. With dropStage already open under whereToGet, the road has
    // to bring that one forward; a second copy would leave another dropStage in front after going
    // back.
    EXPECT_NE(front(), to);
    // After a scene is left, no window may lie over the one returned to.
    if (isScene) EXPECT_TRUE(walking::windowsInView().empty()) << front();
  }
}

TEST_F(Roads, AJumpFromWithinAPageReachesItsOtherTabs) {
  using Id = UIModelIDType;
  const std::vector<int> pagesWithTabs[] = {
      {Id::BAG_ITEM, Id::BAG_COUPON},
      {Id::EQUIP_BAG, Id::EQUIP_CLIP},
      {Id::TREASURE_HORSE, Id::TREASURE_TREASURE},
      {Id::HERO_PARTNER, Id::HERO_CLIP},
      {Id::HERO_BATTLE_EQUIP, Id::HERO_BATTLE_MUHOB, Id::HERO_BATTLE_PARTNER},
      {Id::SHOP_RECRUIT, Id::SHOP_ITEM, Id::SHOP_VIP},
      {Id::BOILER_REFINE, Id::BOILER_REBIRTH},
      {Id::ACTIVITY_PANTAO, Id::ACTIVITY_MYSTERY_SHOP},
      {Id::MAIL_ALL, Id::MAIL_FRIEND, Id::MAIL_SYSTEM},
      {Id::ROB_HOUSE, Id::ROB_TREASURE},
      {Id::FRIEND_LIST, Id::FRIEND_SEARCH, Id::FRIEND_NAILI},
      {Id::ARENA_CHALLENGE, Id::ARENA_RANK, Id::ARENA_RECHARGE},
      {Id::MUHON_HUNT, Id::MUHON_LIST},
      {Id::RANK_LEVEL, Id::RANK_FIGHT, Id::RANK_ALLIANCE},
  };
  for (const std::vector<int>& tabs : pagesWithTabs) {
    for (std::size_t i = 0; i < tabs.size(); ++i) {
      // The modulo wraps round: of three tabs, 0 is reached from 1, 1 from 2 and 2 from 0.
      const int tab = tabs[i], other = tabs[(i + 1) % tabs.size()];
      const std::string wanted = sightAfter({tab});
      // Comparing with == keeps two whole screens of text out of the failure message; the ids tell
      // which jump went wrong.
      EXPECT_TRUE(sightAfter({other, tab}) == wanted) << other << " to " << tab;
      // Without this, tabs that look alike would pass the check above even if the jump changed
      // nothing.
      EXPECT_TRUE(sightAfter({other}) != wanted) << tab;
    }
  }
}

TEST_F(Roads, AJumpFromWithinMarksWhatIsSought) {
  // The page is open already when the jump comes, so the mark has to appear without a fresh
  // opening.
  play("open mall \n open seekInShop \n wait jumpMark");
  play("open arena \n open seekInArena \n wait jumpMark");
}

}  // namespace
}  // namespace support
