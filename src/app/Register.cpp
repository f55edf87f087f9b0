/*
 * Joins the modules by calling their registration functions in a fixed order, then fills the table
 * of links with functions of the app layer. The links turn the dependency round: code that
 * includes only game/state/Links.h can restart, pay or enter the game without knowing GameUtil or
 * LoginMgr. The restart offered by the Preloader's alert, for one, comes back through this table
 * to GameUtil::restart.
 */
#include "app/Register.h"

#include "app/GameUtil.h"
#include "app/LoginMgr.h"
#include "data/Register.h"
#include "features/alliance/Register.h"
#include "features/arena/Register.h"
#include "features/bag/Register.h"
#include "features/bloodwar/Register.h"
#include "features/campaign/Register.h"
#include "features/challenges/Register.h"
#include "features/chat/Register.h"
#include "features/destiny/Register.h"
#include "features/equipment/Register.h"
#include "features/escort/Register.h"
#include "features/estate/Register.h"
#include "features/friends/Register.h"
#include "features/furnace/Register.h"
#include "features/gifts/Register.h"
#include "features/hall/Register.h"
#include "features/heroes/Register.h"
#include "features/history/Register.h"
#include "features/lineup/Register.h"
#include "features/login/Register.h"
#include "features/mail/Register.h"
#include "features/plunder/Register.h"
#include "features/power/Register.h"
#include "features/ranks/Register.h"
#include "features/recharge/Register.h"
#include "features/shop/Register.h"
#include "features/souls/Register.h"
#include "features/tasks/Register.h"
#include "features/tower/Register.h"
#include "features/trials/Register.h"
#include "fight/Register.h"
#include "game/dialogs/Register.h"
#include "game/guide/Register.h"
#include "game/state/Links.h"
#include "game/state/Pages.h"
#include "game/state/Register.h"
#include "game/widgets/LoadingStyles.h"
#include "game/widgets/Register.h"
#include "home/Register.h"
#include "net/Register.h"
#include "records/Register.h"
#include "ui/Register.h"

namespace app {

void registerApp() {
  // The shared layers register first: records, net, data and ui, then the game's state, widgets,
  // guide and dialogs, then the fights. The features and the home screen follow. Nothing here
  // finds a module by itself, so a new one needs both its include above and its call in this list.
  records::registerRecords();
  net::registerNet();
  data::registerData();
  ui::registerUi();
  game::registerState();
  game::registerLoadingStyles();
  game::registerWidgets();
  game::registerGuide();
  game::registerDialogs();
  fight::registerFight();
  features::login::registerLogin();
  features::bag::registerBag();
  home::registerHome();
  features::campaign::registerCampaign();
  features::shop::registerShop();
  features::alliance::registerAlliance();
  features::recharge::registerRecharge();
  features::challenges::registerChallenges();
  features::escort::registerEscort();
  features::estate::registerEstate();
  features::tower::registerTower();
  features::bloodwar::registerBloodWar();
  features::trials::registerTrials();
  features::arena::registerArenaScreens();
  features::ranks::registerRanks();
  features::plunder::registerPlunder();
  features::power::registerPower();
  features::souls::registerSouls();
  features::chat::registerChat();
  features::friends::registerFriends();
  features::mail::registerMail();
  features::equipment::registerEquipment();
  features::furnace::registerFurnace();
  features::hall::registerHall();
  features::tasks::registerTasks();
  features::gifts::registerGifts();
  features::heroes::registerHeroes();
  features::destiny::registerDestinyScreens();
  features::lineup::registerLineup();
  features::history::registerHistory();

  // The entries are plain function pointers to static functions, so they hold no object and need
  // no release. They must be set before the first screen runs, since NewPlayerScene and the
  // Preloader call links().restart() without testing it.
  game::Links& links = game::links();
  links.restart = &GameUtil::restart;
  links.userEnterGame = &GameUtil::userEnterGame;
  links.openUserLogin = &GameUtil::openUserLogin;
  links.manageAccount = &GameUtil::manageAccount;
  links.pay = &GameUtil::pay;
  links.payResultsNotify = &GameUtil::payResultsNotify;
  // These three lead into LoginMgr, which takes over once the login is accepted; the six above
  // lead to GameUtil.
  links.requestPreData = &LoginMgr::requestPreData;
  links.handlerAtkPointHandler = &LoginMgr::handlerAtkPointHandler;
  links.initGameMgrs = &LoginMgr::initGameMgrs;
}

}  // namespace app
