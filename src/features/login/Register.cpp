/*
 * Makes the login's windows, scenes and name table known to the program, under the names by which
 * they are looked up. It must run before any of them is opened or loaded.
 */
#include "features/login/Register.h"

#include "features/login/LoginSelectHeroView.h"
#include "features/login/ProloguePage.h"
#include "features/login/RandomNameUtil.h"
#include "features/login/SelectServerWin.h"
#include "features/login/UserEnterWin.h"
#include "game/state/Pages.h"

namespace features::login {

void registerLogin() {
  describe<UserEnterWin>("com.view.login.UserEnterWin");
  describe<SelectServerWin>("com.view.login.SelectServerWin");
  describe<ProloguePage>("com.view.login.ProloguePage");
  // The field names are the keys of the table's data and must match it, whatever the members are
  // called.
  describe<RandomNameCfg>("com.dat.lo.RandomNameCfg")
      .field("surname", &RandomNameCfg::surname)
      .field("maleName", &RandomNameCfg::maleName)
      .field("femaleName", &RandomNameCfg::femaleName);
  // The scene is bound to a page handle instead of a name, so other features can open it without
  // including its header.
  pages::roleCreation.bind<LoginSelectHeroView>();
}

}  // namespace features::login
