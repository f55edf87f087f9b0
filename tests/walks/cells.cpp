// The gallery of the widgets that need the game's tables and pictures.

#include "game/widgets/goods/Cells.h"

#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/items/ItemUtil.h"
#include "game/widgets/cards/EquipCard.h"
#include "game/widgets/cards/HeroCard.h"
#include "game/widgets/cards/StarComp.h"
#include "game/widgets/cards/VipItemComp.h"
#include "game/widgets/frames/HeaderBars.h"
#include "game/widgets/icons/IconItem.h"
#include "game/widgets/inputs/CountChooser.h"
#include "game/widgets/inputs/FunctionButton.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "support/walking/Samples.h"

namespace walking {
namespace {

// Lays out two gallery windows full of goods and card widgets, and names openers for them and for
// the item window. Both galleries derive from a common base that loads this skin, sets up its
// buttons and price, and offers a helper that places a widget at fixed coordinates. The derived
// constructors do nothing but place and fill widgets, so a window is complete once it is built.
// Positions are written by hand, so a widget that grows may cover its neighbour.
constexpr const char* ShowcaseSkin = R"(<skins><clip name="Gallery.Showcase">
  <backdrop/>
  <close name="closeBtn" at="568 888"/>
  <button name="dotBtn" at="16 888" label="熔炼"/>
  <button name="countBtn" at="192 888" label="邮件"/>
  <price name="price" at="376 904"/>
</clip></skins>)";

// The names looked up in the constructor must match those in the skin text above.
class Showcase : public Window {
 protected:
  Showcase() {
    _skin.closeButton("closeBtn");
    _skin.button<FunctionButton>("dotBtn", {})->setTipsVis(true);
    const auto counting = _skin.button<FunctionButton>("countBtn", {});
    counting->setPromptBorder();
    counting->setPromptInfo("12");
    priceIn(_skin, "price", 1, 280);
  }

  // Builds a widget, places it and adds it to the window. It hands the widget back so that the
  // caller can fill it in the same statement or keep it for several calls.
  template <class T, class... P>
  Ref<T> put(double x, double y, P&&... args) {
    Ref<T> made = make<T>(std::forward<P>(args)...);
    made->setPosition(x, y);
    addChild(made);
    return made;
  }

 private:
  // Static, because it runs while _skin is being initialised, before the constructor's body. The
  // text must be loaded before its clip name is of use, so both happen in this one call.
  static std::string loadedSkin() {
    SymbolLibrary::program().load(ShowcaseSkin);
    return "Gallery.Showcase";
  }

  // Initialised before the constructor's body, which already takes its buttons from it.
  Skin _skin{*this, loadedSkin()};
};

struct CellShowcase : Showcase {
  CellShowcase() {
    double y = 16;
    // Four strips at y 16, 148, 280 and 412. The last ends at 532, which leaves 16 pixels before
    // the strip placed at 548.
    for (const char* goods :
         {"1_101_1|1_201_1|1_301_1|1_401_1|1_501_1", "3_101_1|3_302_1|3_403_1|3_604_1|3_801_1",
          "6_401_30|7_601_15|8_5211_2|4_5501_1|4_6301_1",
          "9_201_1|9_301_1|9_401_1|9_501_1|9_601_1"}) {
      put<RewardStrip>(16, y, 608, 120, RewardStripLook{.centred = true})->show(goods);
      y += 132;
    }
    put<RewardStrip>(16, 548, 608, 120)
        ->show("2_1_500|2_2_1250000|2_4_30|2_5_6|2_6_800|2_7_45|2_9_120");
    // The cells of this row stand 103 pixels apart: 16, 119, 222, 325, 428.
    put<Grid>(16, 680)->setImgSource(ItemType::SKILL, 111);
    put<Grid>(119, 680)->setImgSource(ItemType::SKILL, 111, "_1", true);
    // Left without a picture, to show the bare cell.
    put<Grid>(222, 680);
    const auto needed = put<GridDigital>(325, 680);
    needed->setImgSource(ItemType::TREASURE_CHIP, 5112);
    needed->setTotal(10);
    needed->setCount(3);
    const auto fresh = put<BagItemBox>(428, 680);
    fresh->update(firstOf(ItemUtil::getItemList()));
    fresh->isNewGrid(true);
    fresh->clickToOpenView();
    put<IconItem>(540, 684)->update(2);
    put<SmallItemImg>(540, 730)->updateImg(ItemType::CARD, 401);
    put<CountChooser>(72, 796)->setRange(1, 25);
  }
};

struct CardShowcase : Showcase {
  CardShowcase() {
    put<SceneInfoComp>(0, 0);
    put<PlayerAttackInfo>(0, 64);
    put<PlayerAttackNailiInfo>(0, 128);
    put<PlayerAttackEnergyInfo>(0, 192);
    put<HeroCard>(96, 580, HeroCardType::HERO_CARD_SMALL)->update(301);
    put<HeroCard>(310, 580, HeroCardType::HERO_CARD_MIDDLE)->update(501);
    put<HeroCard>(540, 580)->setDefaultBmp();
    // The counter sits beside the pairs only to give the column: x runs 14, 138, 262, 386, 510.
    for (int i = 0;
         const auto& [icon, star] : {std::pair{101, 2}, {302, 3}, {403, 4}, {604, 5}, {801, 6}}) {
      const auto card = put<EquipCard>(14 + 124 * i++, 620);
      card->setSource("resource/img/equip/" + std::to_string(icon) + "/l.img");
      card->setStar(star);
    }
    put<StarComp>(16, 824, 5, 3);
    put<VipItemComp>(260, 820)->setVip(3);
    put<VipItemComp>(420, 820)->setVip(12);
  }
};

const Samples cellSamples{
    {"cellGallery", [] { Managers::windows().open<CellShowcase>(); }},
    {"cardGallery", [] { Managers::windows().open<CardShowcase>(); }},
    {"itemInfo", [] { pages::itemInfo.open(firstOf(ItemUtil::getItemList())->itemID, 0); }},
};

}  // namespace
}  // namespace walking
