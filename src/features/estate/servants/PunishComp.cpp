/*
 * Runs the three services of one servant. An order goes out with served() as its callback, which
 * closes the page if the servant has left and otherwise starts the cool-down. That reaches only
 * the service that was ordered; the others follow when updatePunish() makes them read the
 * servant's bleedTime again.
 */
#include "features/estate/servants/PunishComp.h"

#include "data/types/ConstantType.h"
#include "features/estate/DongfuRequests.h"
#include "features/estate/servants/DongfuPunishPage.h"
#include "features/estate/servants/Servitude.h"
#include "game/formula/ExpressionUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "ui/pictures/ImageResPathUtil.h"

namespace features::estate {
namespace {

struct ServiceLook {
  const char* button;
  int attribute;
};
// Indexed by kind, so the rows must keep the order of the first three ServeType values; a kind
// above 2 would read past the end.
constexpr ServiceLook ServiceLooks[] = {{"fazhanBtn", PlayerAttributeKeys::SILVER},
                                        {"unsexBtn", PlayerAttributeKeys::LING_QI},
                                        {"shoeBtn", PlayerAttributeKeys::XIAN_HUN}};

/// The part that the player's own master takes, as html.
std::string mastersShare() {
  constexpr std::uint32_t Red = 0xFF0000;
  if (!DongfuModel::instance()->hasMaster()) return "";
  // The constant is the part the player keeps, so the master takes the rest: 80 kept out of 100
  // shows -20%.
  const int percent =
      DongfuConstant::PUNISH_PERSENT - constant(ConstantType::PUNISH_REWARD_PRESENT);
  return StringUtil::setHtmlString(" -" + std::to_string(percent) + "%", Red);
}

}  // namespace

PunishComp::PunishComp(int kind, Ref<CellMemberVo> servant)
    : _kind(kind), _servant(std::move(servant)) {
  const ServiceLook& own = ServiceLooks[kind];
  // Looks are compared by address, so just the button of this kind is shown.
  for (const ServiceLook& look : ServiceLooks) _skin.show(look.button, &look == &own);
  _button = _skin.button(own.button, {this, &PunishComp::order});
  _skin.image("icon")->setSource(ImageResPathUtil::getAttributeImageByBaseID(own.attribute));
  _skin.text("timeTF")->setText("00:00:00");
  updateInfo();
}

void PunishComp::updateInfo() {
  using formula::ExpressionUtil;
  const int risk = ExpressionUtil::expression(ExpressionUtil::PUNISH_RUN_RATE, _servant->bleedNums);
  _skin.text("rateTF")->setText(std::to_string(risk) + "%");
  // NaN means there is no time to cool down from; the button and the clock then stay as they are.
  if (!std::isnan(_servant->bleedTime)) coolDownFrom(_servant->bleedTime);
  showYield();
}

void PunishComp::showYield() {
  const std::optional<int> yield = serviceYield(_kind, _servant->level);
  if (!yield) return;
  // The order carries the reduced yield, while the text shows the full one with the master's part
  // behind it: 160 is passed on where "200 -20%" is shown.
  _yield = keptYield(*yield);
  _skin.text("rewardTF")->setHtmlText(std::to_string(*yield) + mastersShare());
}

void PunishComp::coolDownFrom(double time) {
  // The constant is in seconds, the times in milliseconds: 60 adds 60'000.
  const double end = time + constant(ConstantType::PUNISH_CD) * 1000.0;
  const bool isOver = end <= Managers::maintimes().time();
  // Stopped first, so an older countdown doesn't run on when the new end has already passed.
  _coolDown.stop();
  _button->setEnabled(isOver);
  if (!isOver) _coolDown.start(end, _skin.text("timeTF"), {this, &PunishComp::cooledDown});
}

void PunishComp::order() {
  orderService({_kind, _servant, {this, &PunishComp::served}, _yield});
}

void PunishComp::served(bool hasLeft, double time) {
  hasLeft ? Managers::windows().close<DongfuPunishPage>() : coolDownFrom(time);
}

PunishSelectComp::PunishSelectComp(const Ref<CellMemberVo>& servant) {
  const Skin skin(*this, "Dongfu.PunishComp");
  // Kinds count up along with the places, so this list must keep the order of ServiceLooks.
  int kind = ServeType::PERFORMERS;
  for (const char* place : {"fazhan", "unsex", "shoe"})
    _services.push_back(skin.widget<PunishComp>(place, kind++, servant));
}

void PunishSelectComp::updatePunish() {
  for (const Ref<PunishComp>& service : _services) service->updateInfo();
}

}  // namespace features::estate
