/*
 * Gives the rule tests a player, a connector that notes what is sent, and tables that a test can
 * fill row by row. The constructor registers the net and the state before it touches sockets,
 * tables or the player. After that a test writes its own rows, puts goods into the models with the
 * own... helpers, calls a rule, and reads the outcome from its result, from floated() or from
 * sent(). Ids come from one counter, so no two goods made here share one.
 */
#pragma once

#include <gmock/gmock.h>

#include "core/utilities/Split.h"
#include "game/state/Pages.h"
#include "game/state/Register.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rewards/PropertyChangeMgr.h"
#include "game/state/goods/rules/Properties.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/player/UserModel.h"
#include "net/Register.h"
#include "support/NotingConnector.h"
#include "support/PageSpies.h"
#include "support/ScreenTest.h"
#include "support/Tables.h"
#include "support/Toasts.h"

namespace game {

// GoogleTest finds this by argument-dependent lookup, so it has to stay in the namespace of
// Property. A failed comparison then prints 102_180 and not raw bytes.
inline void PrintTo(const Property& property, std::ostream* out) {
  *out << property.key << "_" << property.value;
}

/// A player of level 10 who owns what the test gives, in a world of the rows that the test writes.
struct RulesTest : support::ScreenTest {
  using Keys = PlayerAttributeKeys;
  using Ints = std::vector<int>;
  using Texts = std::vector<std::string>;

  RulesTest() {
    registerNet();
    registerState();
    Managers::sockets().setConnector(connector);
    constants({{292, 10000}, {213, 5}, {43, 5}, {44, 10}, {67, 999}, {246, 999}, {247, 999}});
    table("LanguageConfig", "id desc", {{7, "生命"}, {8, "攻击"}, {9, "物防"}, {10, "法防"}});
    // Small whole-number formulas let a test work out its figures by hand: with n1 = 10 and n2 =
    // 3, formula 2 gives 31.
    table("FormulaConfig", "id expression",
          {{1, "n1*n2"},
           {2, "n1*n2+1"},
           {3, "n1*25"},
           {4, "n4+(n2-1)*n1+n3*100"},
           {5, "n4+n5+n2*2+n3*10"},
           {6, "n4+n2"},
           {7, "n4"},
           {10, "(n1+1)*n2*100"}});
    spies.watch<pages::propertyChange>([](const std::vector<PropertyChangeData>& changes) {
      std::string text;
      for (const auto& [key, value, percent] : changes) {
        text += (text.empty() ? "" : " ") + key + ":" + numberToText(value) + (percent ? "%" : "");
      }
      return text;
    });
    set(Keys::PLAYER_LEVEL, 10);
  }

  /// Adds rows, or replaces those of the same id.
  void table(const char* name, std::string_view columns,
             const std::vector<std::vector<Value>>& rows) {
    const Texts names = split(columns, ' ');
    for (const std::vector<Value>& values : rows) {
      support::Tables::Row row;
      // A row may stop early, and the columns after its last cell are not written. It must not
      // have more cells than there are column names.
      for (std::size_t i = 0; i < values.size(); ++i) row.emplace_back(names[i].c_str(), values[i]);
      tables.add(name, row);
    }
    // The language manager is cleaned up after the fill, because the new rows may be texts of
    // LanguageConfig.
    tables.fill();
    LanguageMgr::instance().cleanup();
  }
  void constants(const std::vector<std::vector<Value>>& rows) {
    table("KeyConfig", "id val", rows);
  }
  template <class Row>
  static Ref<Row> cfg(int id) {
    return LocalDataMgr::getCfg<Row>(id);
  }

  static void set(int key, double value) {
    UserModel::getIns()->updateAttributeKeyByValue(key, value);
  }

  /// A card that is not owned.
  static Ref<Hero> card(int base, int level = 1, int ranks = 0) {
    auto hero = make<Hero>();
    hero->base = base;
    hero->level = level;
    hero->ranks = ranks;
    return hero;
  }
  Ref<Hero> ownHero(int base, int index = 0, int position = 0) {
    Ref<Hero> hero = card(base);
    hero->id = ++_lastId;
    hero->index = index;
    hero->position = position;
    HeroModel::instance()->updateHeroInfos(hero);
    return hero;
  }
  // The object returned is the one the model works with, so a test may go on to set fields such as
  // ranks or heroId and the rules will see them.
  Ref<UserEquip> ownEquip(int baseId, const Ref<Hero>& wearer = nullptr, int level = 0) {
    auto equip = gear<UserEquip>(baseId, wearer);
    equip->equipLevel = level;
    EquipModel::getInstance()->updateUserEquip(equip);
    return equip;
  }
  Ref<Treasure> ownTreasure(int baseId, const Ref<Hero>& wearer = nullptr, int level = 0) {
    auto treasure = gear<Treasure>(baseId, wearer);
    treasure->level = level;
    TreasureModel::getInstance()->updateTreasure(treasure);
    return treasure;
  }
  Ref<Muhon> ownSoul(int baseId, const Ref<Hero>& wearer = nullptr, int level = 0, int slot = 0) {
    auto soul = gear<Muhon>(baseId, wearer);
    soul->level = level;
    soul->position = slot;
    MuhonModel::instance()->updateMuhon({soul});
    return soul;
  }
  // Makes a stack without giving it to a model; the caller passes the list on. The id is new at
  // each call, so two calls for the same baseId make two stacks.
  template <class Chip>
  std::vector<Ref<Chip>> chips(int baseId, int amount) {
    auto stack = make<Chip>();
    stack->id = ++_lastId;
    stack->baseId = baseId;
    stack->amount = amount;
    return {stack};
  }

  /// Lets every waiting list of changes float by, and gives them as "101:5% 102:-3".
  Texts floated() {
    Texts lists;
    // Each round takes what the spies noted, closes the page and calls up the next list. The loop
    // ends with the first round in which nothing was shown.
    for (Texts shown; !(shown = spies.take()).empty();) {
      // The noted line starts with a word and a blank before the list itself, and find() cuts both
      // off.
      lists.push_back(shown.back().substr(shown.back().find(' ') + 1));
      pages::propertyChange.close();
      PropertyChangeMgr::instance().showNextChange();
    }
    return lists;
  }
  Texts sent() { return std::exchange(connector->sent, {}); }
  static std::string coloured(const std::string& text, int quality) {
    return StringUtil::setHtmlString(text, ColorType::colorIntValue(quality));
  }

  support::Tables tables;
  support::Toasts toasts;
  support::PageSpies spies;
  const Ref<support::NotingConnector> connector = make<support::NotingConnector>();

 private:
  template <class T>
  Ref<T> gear(int baseId, const Ref<Hero>& wearer) {
    auto made = make<T>();
    made->id = ++_lastId;
    made->baseId = baseId;
    // Hero id 0 means that nobody wears the piece.
    made->heroId = wearer ? wearer->id : 0;
    return made;
  }

  // Counted up before use, so the first id is 1 and 0 stays free for "no wearer".
  double _lastId = 0;
};

}  // namespace game
