/*
 * Sets up a small world of owned goods and turns its state into text that tests can compare.
 * fillTables() writes the config rows that the ids in logIn() refer to, and logIn() hands the
 * goods to the models in one login message. From then on ownedState() reads the models into a map
 * of text, and changes() compares a fresh map with the one kept in _state, so it reports what
 * moved since its last call. Topics heard and pages shown are gathered until a test asks for them.
 */
#include <sstream>

#include "game/state/goods/OwnedTest.h"
#include "game/state/goods/items/ItemUtil.h"

namespace game {

namespace {

template <class... T>
std::string phrase(const T&... words) {
  std::ostringstream text;
  // At the default of six digits 1234567 would print as 1.23457e+06, and long ids that differ near
  // the end would share a key.
  text.precision(16);  // the server's ids are long
  (text << ... << words);
  return text.str();
}

template <class T>
std::string spaced(const std::vector<T>& values) {
  std::string text;
  for (const T& value : values) text += phrase(text.empty() ? "" : " ", value);
  return text;
}

}  // namespace

// The keys sort as text, so "hero 10" comes before "hero 2", and changes() lists things in that
// order. A second write to a key replaces the first.
std::map<std::string, std::string> ownedState() {
  std::map<std::string, std::string> state;
  const Ref<HeroModel> heroes = HeroModel::instance();
  for (const auto& it : heroes->heroHash().values()) {
    state[phrase("hero ", it->id)] =
        phrase("place ", it->position, " slot ", it->index, " +", it->level);
  }
  // Chips of heroes, equipment and treasures share the prefix "chips ", so an id must not occur in
  // two of these kinds, or the later loop hides the earlier count.
  for (double id : heroes->listHeroClips())
    state[phrase("chips ", id)] = phrase(heroes->getChipCountById(id));
  for (const auto& it : EquipModel::getInstance()->equipHash().values()) {
    state[phrase("equip ", it->id)] =
        phrase("on ", it->heroId, " +", it->equipLevel, " rank ", it->ranks);
  }
  for (const auto& it : TreasureModel::getInstance()->treasureHash().values()) {
    state[phrase("treasure ", it->id)] = phrase("on ", it->heroId, " +", it->level);
  }
  for (const auto& it : MuhonModel::instance()->getMuhons()) {
    state[phrase("soul ", it->id)] =
        phrase("on ", it->heroId, " at ", it->position, " +", it->level);
  }
  for (const auto& it : EquipModel::getInstance()->equipChipHash().values())
    state[phrase("chips ", it->id)] = phrase(it->amount);
  for (const auto& it : TreasureModel::getInstance()->treasureChipHash().values())
    state[phrase("chips ", it->id)] = phrase(it->amount);
  for (const auto& it : ItemModel::instance()->itemHash().values())
    state[phrase("item ", it->itemID)] = phrase(it->num);
  for (const auto& it : ItemModel::instance()->getRewardHashArray())
    state[phrase("reward ", it->id)] = it->reward;
  // The first entry spells out std::pair because the bare braces after it take their type from
  // there.
  for (auto [name, key] : {std::pair{"gold", 1}, {"silver", 2}, {"spirit", 6}, {"power", 80}}) {
    state[name] = phrase(UserModel::getIns()->getAttributeValue(key));
  }
  state["grid"] = spaced(BattleModel::instance()->battleHeroIds);
  state["slots"] = spaced(BattleModel::instance()->battleSelectHeroIds);
  state["formation"] = spaced(heroes->elementsIds()) + " of " + spaced(heroes->elementsOpenIds());
  return state;
}

void OwnedTest::fillTables() {
  for (auto [id, value] : {std::pair{8, 10},
                           {11, 360},
                           {12, 600},
                           {27, 90},
                           {43, 10},
                           {44, 20},
                           {65, 1},
                           {67, 20},
                           {292, 10000},
                           {320, 5}}) {
    tables.add("KeyConfig", {{"id", id}, {"val", value}});
  }
  // A text carries its own id, so a message tells which row it came from: 4 gives "4 #1" and 4005
  // gives "4005".
  for (int id : {4, 38, 4005, 4006, 4015, 4016, 7006, 7007, 9008, 10009, 10010, 10011, 10012}) {
    tables.add("LanguageConfig",
               {{"id", id}, {"desc", phrase(id, id == 4 || id == 38 || id == 9008 ? " #1" : "")}});
  }
  for (int id : {14, 16}) tables.add("LanguageConfig", {{"id", id}, {"desc", phrase(" chip", id)}});
  tables.add("ErrorCfg", {{"errorID", -1}, {"errorInfo", "refused"}});
  for (auto [id, name] : {std::pair{1, "gold"}, {2, "silver"}, {4, "energy"}}) {
    tables.add("AttributeConfig", {{"id", id}, {"name", name}, {"icon", id + 10}});
  }
  for (auto [id, star] : {std::pair{1, 2}, {10, 3}, {11, 5}, {12, 6}}) {
    tables.add("RoleConfig",
               {{"id", id}, {"name", "monk"}, {"img", id}, {"starLevel", star}, {"chips", 10}});
  }
  tables.add("EquipConfig", {{"id", 100},
                             {"name", "sword"},
                             {"icon", "e"},
                             {"mainType", 1},
                             {"star", 3},
                             {"baseHp", 20},
                             {"addHp", 1},
                             {"baseAtk", 10},
                             {"addAtk", 2},
                             {"phaseLevel", 5},
                             {"chips", 10}});
  for (auto [id, hp] : {std::pair{200, 50}, {201, 80}}) {
    tables.add("TreasureConfig",
               {{"id", id}, {"name", "bell"}, {"icon", "t"}, {"star", 4}, {"baseHp", hp}});
  }
  // Treasure 200 has two kinds of chip, 210 and 211, while 201 has just 212. Chip 213 points to
  // 999, for which no TreasureConfig row is added here.
  for (auto [id, treasure] : {std::pair{210, 200}, {211, 200}, {212, 201}, {213, 999}}) {
    tables.add("TreasureChipConfig",
               {{"id", id}, {"name", "shard"}, {"icon", "c"}, {"treasureId", treasure}});
  }
  // The value fills both potential and attrValue, so 301 gets 9 in both. expMuhon follows from
  // attr being 0, which holds for 303 alone.
  for (auto [id, attr, value] :
       {std::tuple{300, 102, 5}, {301, 102, 9}, {302, 101, 30}, {303, 0, 0}}) {
    tables.add("MuhonConfig", {{"id", id},
                               {"name", "fox"},
                               {"icon", "m"},
                               {"quality", 3},
                               {"potential", value},
                               {"attr", attr},
                               {"attrValue", value},
                               {"expMuhon", attr == 0}});
  }
  tables.add("ItemConfig", {{"id", 400},
                            {"name", "pill"},
                            {"icon", "i"},
                            {"quality", 3},
                            {"mainType", 4},
                            {"actionValue", 20},
                            {"matchesId", 4}});
  tables.add("ItemConfig", {{"id", 401}, {"name", "coupon"}, {"mainType", 5}});
  tables.add("CouponsConfig", {{"id", 1}, {"baseId", 401}, {"mallId", 7}});
  tables.add("IconConfig", {{"id", 1}, {"name", "star"}});
  tables.fill();
}

void OwnedTest::watchPages() {
  spies.watch<pages::heroInfo, pages::equipInfo, pages::strengthResult, pages::soulTenResult,
              pages::rewardCentre, pages::bag, pages::heroes>();
  spies.watch<pages::plunder>(
      [](const pages::Plunder& data) { return data.chipBaseId.value_or(0); });
  spies.watch<pages::goodsReceived>([](const GoodsList& goods, const Callback<>&) {
    Lines entries;
    for (const auto& vo : goods) {
      const GoodsRecord record = *GoodsRecord::of(vo);
      entries.push_back(phrase(record.type, "_", record.baseID, "_", record.num));
    }
    return spaced(entries);
  });
  spies.watch<pages::propertyChange>([](const std::vector<PropertyChangeData>& changes) {
    Lines entries;
    for (const auto& it : changes)
      entries.push_back(phrase(it.key, "=", it.value, it.percent ? "%" : ""));
    return spaced(entries);
  });
}

void OwnedTest::logIn() {
  const auto login = make<LoginMsg>();
  login->heroList = {card(4, 11), card(3, 10), card(2, 10, 2, 2), card(1, 1, 1, 1)};
  login->heroChipList = {stack<HeroChip>(81, 10, 12)};
  login->zhenfaList = login->zhenfaCardList = {1};
  login->userEquipList = {gear<UserEquip>(21, 100, 2), gear<UserEquip>(22, 100, 0, 3)};
  // The stacks of 4 and 6 chips come to 10, exactly the chips value in the row of equipment 100,
  // so neither is enough without the other.
  login->equipChipList = {stack<EquipChip>(31, 100, 4), stack<EquipChip>(32, 100, 6)};
  login->treasureList = {gear<Treasure>(41, 200, 2), gear<Treasure>(42, 201)};
  login->treasureChipList = {stack<TreasureChip>(51, 210, 1), stack<TreasureChip>(52, 211, 2),
                             stack<TreasureChip>(53, 212, 1)};
  login->muhonList = {gear<Muhon>(62, 301), gear<Muhon>(61, 300, 2)};
  login->userItemList = {stack<UserItem>(71, 400, 5), stack<UserItem>(72, 401, 2)};
  for (int id : {1, 2, 3}) {
    login->rewardCenterInfo.push_back(make<RewardEntity>());
    login->rewardCenterInfo.back()->id = id;
    login->rewardCenterInfo.back()->reward = "2_1_10";
  }
  // Keys 1, 2 and 80 are the gold, silver and power of ownedState(); its spirit, key 6, is not
  // part of this message.
  login->attrVOList = {makeAttribute(1, 100), makeAttribute(2, 1000), makeAttribute(50, 30),
                       makeAttribute(80, 500)};
  LoginMsgUtil::handleLoginMsg(*login);
}

// Sorts a mixed list of goods into the lists of a RewardsVO by their runtime type. Goods of one
// kind keep their order, and a record that fits none of the nine lists is left out.
Ref<RewardsVO> OwnedTest::bundle(const std::vector<Ref<Counted>>& goods) {
  const auto made = make<RewardsVO>();
  auto takeOwn = [&]<class T>(std::vector<Ref<T>>& list) {
    for (const Ref<Counted>& record : goods) {
      if (const Ref<T> own = record.as<T>()) list.push_back(own);
    }
  };
  // std::tie passes the lists by reference, so takeOwn fills those inside made; a tuple of copies
  // would leave made empty.
  std::apply([&](auto&... lists) { (takeOwn(lists), ...); },
             std::tie(made->attrs, made->items, made->equips, made->equipChips, made->heros,
                      made->heroChips, made->treasures, made->treasureChips, made->muhons));
  return made;
}

void OwnedTest::TopicListener::updateData(const Topics& typeStack) {
  // Drops everything up to the first underscore, so "a_b_c" is noted as "b_c". Without an
  // underscore find() gives npos, npos + 1 wraps to 0, and the topic stays whole.
  for (const std::string& topic : typeStack) heard->push_back(topic.substr(topic.find('_') + 1));
}

OwnedTest::Lines OwnedTest::topics() {
  // The steps run before the list is taken, so topics sent with a delay are still in it.
  steps.run(100);
  return std::exchange(_topics, {});
}

// Lists new and altered things first, then those that vanished. If item 71 went from 5 to 4 and
// item 72 was used up, the result is "item 71: 4" and "item 72: gone". With an empty _state,
// whatever has a text counts as new.
OwnedTest::Lines OwnedTest::changes() {
  std::map<std::string, std::string> before = std::exchange(_state, ownedState());
  Lines lines;
  for (const auto& [thing, now] : _state) {
    // For a new thing before[thing] creates an empty text, which differs from any text but an
    // empty one. Erasing the key afterwards leaves in before just the things that are gone.
    if (before[thing] != now) lines.push_back(thing + ": " + now);
    before.erase(thing);
  }
  for (const auto& [thing, was] : before) lines.push_back(thing + ": gone");
  return lines;
}

OwnedTest::Lines OwnedTest::shown() {
  // Change lists appear one at a time, so the open one is closed and the next one called up until
  // none is left; then the spies have noted them all.
  while (pages::propertyChange.shown()) {
    pages::propertyChange.close();
    PropertyChangeMgr::instance().showNextChange();
  }
  return spies.take();
}

}  // namespace game
