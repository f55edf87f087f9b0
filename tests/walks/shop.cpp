/*
 * Names openers for the mall tab, the purchase window of item 13 and two record views. The records
 * share one function and differ only in the type they pass.
 */
#include "game/state/history/RecordUtil.h"
#include "support/walking/Samples.h"

namespace walking {
namespace {

const Samples shopSamples{
    {"mall", [] { game::pages::shop.visit(game::pages::ShopTab::MALL); }},
    {"shopBuy", [] { game::pages::shopBuy.open(13); }},
    {"recruitRecords",
     [] { game::RecordUtil::openRecordView(game::RecordInfoType::HERO_RECRUIT); }},
    {"secretStoreRecords",
     [] { game::RecordUtil::openRecordView(game::RecordInfoType::SECRET_STORE); }},
};

}  // namespace
}  // namespace walking
