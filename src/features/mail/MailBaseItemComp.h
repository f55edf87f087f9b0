#pragma once

#include "game/state/social/MailModel.h"

namespace features::mail {

/// The row of one mail. Its template's form chooses the skin and the buttons.
class MailBaseItemComp : public View {
 public:
  struct Form {
    const char* skin;
    std::vector<const char*> buttons;  ///< in the order of the mail's actions
  };
  MailBaseItemComp(const Form& form, const Ref<Mail>& mail, const MailTemplateConfig& pattern);
};

struct MailCompCreateFactory {
  /// Nothing for a mail whose template or form is not known.
  static Ref<MailBaseItemComp> CreateComp(const Ref<Mail>& mail);
};

}  // namespace features::mail
