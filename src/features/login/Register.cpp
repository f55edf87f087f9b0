#include "features/login/Register.h"

#include "features/login/SelectServerWin.h"
#include "features/login/UserEnterWin.h"

namespace features::login {

using runtime::describe;

void registerLogin() {
  describe<UserEnterWin>("com.view.login.UserEnterWin");
  describe<SelectServerWin>("com.view.login.SelectServerWin");
}

}  // namespace features::login
