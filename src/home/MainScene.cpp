/*
 * Builds the two button panels once, in the constructor, and on every refresh makes the scenery
 * anew and brings the ticker, the level tip and the pale buildings up to date. The scenery is
 * dropped when the scene leaves the stage, so the cached scene holds its animations only during a
 * visit. Between refreshes, updateData repeats just the parts that the incoming topics touch.
 */
#include "home/MainScene.h"

#include "data/types/ConstantType.h"
#include "data/types/MenuConsts.h"
#include "data/types/ResPath.h"
#include "features/chat/ChatText.h"
#include "game/guide/GuideMgr.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/state/shop/RechargeUtil.h"
#include "game/state/social/ChatUtil.h"
#include "game/state/tasks/DailyTaskUtil.h"
#include "game/widgets/Discard.h"
#include "game/widgets/Touches.h"
#include "game/widgets/lists/Lists.h"
#include "home/LevelTip.h"
#include "home/MainRecordComp.h"
#include "home/buttons/SceneButtons.h"
#include "home/parts/MenuMgr.h"
#include "home/parts/MenuProxy.h"
#include "home/player/BackResWin.h"
#include "ui/players/EAnt.h"
#include "ui/tween/AnimationMgr.h"

namespace home {
namespace {

constexpr std::array BG_ANT_IDS{7, 8, 9, 10};

void fadeInScenery(const Event& ready) {
  constexpr int Steps = 34;
  const Ref<Node> animation = dynamic_cast<Node*>(ready.currentTarget());
  // Hidden first, so that the fade starts from nothing instead of from a fully drawn picture.
  animation->setAlpha(0);
  Managers::animations().fadein(animation, {}, {}, Steps);
}

void openHall() {
  pages::hall.visit({}, {.toHistory = false});
}

void openWelfareGifts() {
  // The guide moves on before the page changes; the button clicked here is the one that switchFun
  // hands to the guide.
  GuideMgr::instance().nextStep();
  pages::welfareGifts.visit();
}

void openRanks() {
  // showClosedBuildings only makes the button pale, so the level is tested again on the click.
  if (OpenLevelUtil::isOpened(ConstantType::RANK_OPEN)) pages::ranks.visit();
}

void openWorldChat() {
  ChatOpenUtil::openChatWin();
}

}  // namespace

MainScene::MainScene() {
  setCacheAble(true);
  buildActivityPanel();
  buildChatPanel();
  on(ClickEvent::BUTTON_CLICK, [] { MenuMgr::instance().cleanPopMenuView(); });
  on(Event::RemovedFromStage, {this, &MainScene::dropBackground});
}

void MainScene::open() {
  OpenPageUtil::openMainScene();
}

void MainScene::buildActivityPanel() {
  _activities.root()->setY(MenuConsts::INFO_AND_ANNOUNCE);
  // The buildings
  _activities.button<BravoActivityBtn>("bravoActivity", &openHall);
  _activities.button<DongfuButton>("abode", &OpenPageUtil::enterDongfu);
  _activities.button<TaskBtn>("task", &DailyTaskUtil::openTaskView);
  _activities.button<GiftGroupBtn>("giftGroup", &openWelfareGifts);
  _activities.button("rank", &openRanks);
  // The medallions under the player bar
  iconButton<SignAwardBtn>(_activities, "sign", [] { pages::loginGift.open(); });
  iconButton<GiftCenterBtn>(_activities, "giftCenter", [] { pages::rewardCentre.open(); });
  iconButton<BackResBtn>(_activities, "backRes", [] { Managers::windows().open<BackResWin>(); });
  iconButton<FirstChargeBtn>(_activities, "firstCharge", &ChargeUtil::openChargeMainView);
}

void MainScene::buildChatPanel() {
  constexpr int Overlap = MenuConsts::MENU_GAP + 7;  // with the bottom menu
  Clip& panel = *_chat.root();
  // With a root 960 high, a menu of 100, an overlap of 17 and a panel of 60, y is 960 - 83 - 60 =
  // 817. The panel then ends at 877, which is 17 below the menu's top at 860.
  panel.setY(Mobile::rootHeight() - (MenuConsts::MENU_HEIGHT - Overlap) - panel.height());
  iconButton<FunctionButton>(_chat, "chat", &openWorldChat);
  iconButton<FriendBtn>(_chat, "friend", [] { pages::friends.visit(); });
  iconButton<MailBtn>(_chat, "mail", [] { pages::mail.visit(); });
  _chat.widget<MainRecordComp>("records");
}

std::vector<std::string> MainScene::getPreloads(const Value&) {
  return {UI_BG::MAIN_SCENE};
}

std::vector<int> MainScene::getMenuProxy(const Value&) {
  return {MenuProxy::INFO, MenuProxy::MENU, MenuProxy::POST};
}

void MainScene::refresh(const Value&) {
  showBackground();
  showTicker();
  initView();
  showLevelTip();
  showClosedBuildings();
}

void MainScene::showBackground() {
  // If a refresh comes while the old scenery still stands, a second one would otherwise be stacked
  // with it.
  dropBackground();
  _background = make<View>();
  // Index 0 keeps the scenery beneath the panels, which were added in the constructor.
  addChildAt(_background, 0);
  auto picture = make<SimpleImg>();
  picture->setSmoothing(true);
  picture->setSource(UI_BG::MAIN_SCENE);
  _background->addChild(picture);
  for (int id : BG_ANT_IDS) {
    auto animation = make<EAnt>();
    _background->addChild(animation);
    // The flag and the listener are set before updateAnt, so that the first update cannot pass
    // unheard.
    animation->setLaunchUpdateEventAble(true);
    animation->on(Ant::EVENT_ANT_UPDATE, &fadeInScenery);
    animation->updateAnt("feature", id);
    animation->setLoop(true);
    animation->play();
  }
}

void MainScene::dropBackground() {
  discard(_background);
}

void MainScene::showTicker() {
  using features::chat::ChatText;
  const ChatLines newest = features::chat::newestWorldLine();
  // No ticker is made until there is a line to show. Once it exists, an empty line is passed on
  // too, so that it does not keep an old one.
  if (newest.empty() && !_chat.find<ChatText>("ticker")) return;
  const Ref<ChatText> ticker = scrollerIn<ChatText>(_chat, "ticker");
  letTouchesThrough(*ticker);
  ticker->update(newest);
}

void MainScene::showLevelTip() {
  const std::string tip = nextFeatureTip();
  _chat.text("lvTips")->setHtmlText(tip);
  _chat.show("lvTipsBorder", !tip.empty());
}

/// Their pages check the level themselves.
void MainScene::showClosedBuildings() {
  // Pairs the name of a button with the constant of its gate; another building with a gate needs
  // its entry here.
  for (const auto& [building, gate] : {std::pair{"abode", ConstantType::DONGFU_OPEN_LV},
                                       {"task", ConstantType::DAILY_TASK_OPEN_ID},
                                       {"rank", ConstantType::RANK_OPEN}})
    _activities.button(building)->setPale(!OpenLevelUtil::isOpened(gate, false));
}

void MainScene::updateData(const Topics& typeStack) {
  using U = UpdateType;
  // Gates and tip both depend on the player's level, so they are renewed together.
  if (typeStack.contains(U::UPDATE_PLAYER_ATTRIBUTES)) {
    showClosedBuildings();
    showLevelTip();
  }
  if (typeStack.containsAny(
          {U::UPDATE_LIST_CHATINFO, U::UPDATE_PUSH_CHAT_MESSAGE, U::UPDATE_SEND_MESSAGE})) {
    showTicker();
  }
}

Ref<Node> MainScene::switchFun(const std::string& key, const std::string&) {
  return key == "LvGiftBtn" ? _activities.part<Node>("giftGroup") : nullptr;
}

}  // namespace home
