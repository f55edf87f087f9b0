/*
 * Offers incense by tier and sends the request to burn it. A tier's price and gains are worked out
 * from the main city's config row, once when the view is made and again when the main info
 * changes. A click works out the offer anew and passes it on with the texts on display.
 */
#include "features/alliance/buildings/city/IncenseComp.h"

#include "features/alliance/AllianceRequests.h"
#include "features/alliance/buildings/BuildingRules.h"
#include "features/alliance/buildings/BuildingTexts.h"
#include "game/state/Texts.h"
#include "game/state/player/PlayerAttributeKeys.h"

namespace features::alliance {

IncenseComp::IncenseComp(int tier) : _tier(tier) {
  _skin.part("incenseMC")->gotoAndStop(tier);
  _skin.image("art")->setSource(alliancePicture("incense/" + std::to_string(tier)));
  _skin.button("incenseMC.burnBtn", {this, &IncenseComp::burn});
  showOffer();
}

void IncenseComp::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_ALLIANCE_MAIN_INFO)) showOffer();
}

void IncenseComp::showOffer() {
  const Ref<AllianceBuildConfig> city = mainCityRow();
  // Without a row for the city's level, the fields keep what they had.
  if (!city) return;
  const IncenseOffer offer = incenseOffer(*city, _tier);
  _skin.show(offer.currency == PlayerAttributeKeys::SILVER ? "silverMC" : "goldMC", true);
  _skin.text("costTF")->setHtmlText(priceText(offer.currency, offer.cost));
  _skin.text("moneyTF")->setText(std::to_string(offer.fund));
  _skin.text("contributeTF")->setText(std::to_string(offer.contribution));
}

void IncenseComp::burn() {
  const Ref<AllianceBuildConfig> city = mainCityRow();
  // If there is no row, a default offer stands in, and the request is still made.
  const IncenseOffer offer = city ? incenseOffer(*city, _tier) : IncenseOffer();
  // The gains are taken from the fields, so the player is told the same numbers that the offer
  // showed. A price counts as gold just when the currency is GOLDEN; for silver, gold is 0.
  requestIncense({.fundText = _skin.text("moneyTF")->text(),
                  .contributionText = _skin.text("contributeTF")->text(),
                  .tier = _tier,
                  .gold = offer.currency == PlayerAttributeKeys::GOLDEN ? offer.cost : 0});
}

AllianceIncenseComp::AllianceIncenseComp() {
  const Skin skin(*this, "Alliance.AllianceContribute");
  // Relies on the tiers being consecutive numbers: each one is the frame, the picture's name and
  // the ending of the skin part's name.
  for (int tier = IncenseType::TEN_MILE_SMELL; tier <= IncenseType::THOUSAND_MILE_SMELL; ++tier)
    skin.widget<IncenseComp>("tier" + std::to_string(tier), tier);
}

}  // namespace features::alliance
