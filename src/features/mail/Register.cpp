/*
 * Ties the mail page to `MailView`, the scene behind it.
 */
#include "features/mail/Register.h"

#include "features/mail/MailView.h"
#include "game/state/Pages.h"

namespace features::mail {

void registerMail() {
  pages::mail.bind<MailView>();
}

}  // namespace features::mail
