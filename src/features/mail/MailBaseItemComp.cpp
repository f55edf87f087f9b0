/*
 * Turns a mail and its template into a row. `CreateComp` looks up the template and picks the form;
 * the constructor then fills the skin, puts the message's values into the template's text and
 * joins the mail's actions to the form's buttons by position.
 */
#include "features/mail/MailBaseItemComp.h"

#include "core/utilities/Split.h"
#include "game/state/social/ChatUtil.h"
#include "ui/text/ColorStringUtil.h"
#include "ui/utilities/OverTimeUtil.h"

namespace features::mail {
namespace {

/// The last value of a message between players is what one wrote; other mails of players begin with
/// a name.
std::vector<std::string> valuesOf(const Mail& mail, const MailTemplateConfig& pattern) {
  enum Form { FromSystem = 1, Reply = 4 };
  if (pattern.form == FromSystem) return split(mail.message);
  // Counts the template's placeholders: a content with #1, #2 and #3 gives 3. The count starts at
  // 1, so a content with none still gives 1, and a gap in the numbers ends it.
  std::size_t count = 1;
  while (pattern.content.find("#" + std::to_string(count + 1)) != std::string::npos) ++count;
  // The last argument is the place of the value that a player chose: 2 for a reply of three
  // values, otherwise 0.
  return splitAround(mail.message, count, pattern.form == Reply ? count - 1 : 0);
}

std::string contentOf(const Mail& mail, const MailTemplateConfig& pattern) {
  constexpr std::size_t LongestValue = 400;
  std::vector<Value> values;
  for (const std::string& value : valuesOf(mail, pattern))
    values.emplace_back(ChatUtil::tamed(value, LongestValue));
  return ColorStringUtil::setColor(StringUtil::replaceWidthPoundList(pattern.content, values));
}

/// The row grows with a content that is too long for it.
void showContent(const Skin& skin, const std::string& html) {
  const Ref<TextField> field = skin.part<TextField>("desc");
  // Taken before auto-size and the new text can change the height. If the field had 40 and the
  // text needs 65, the ground grows by 25; a shorter text leaves it alone.
  const double room = field->height();
  field->setAutoSize(TextField::AutoSize::Left);
  skin.text("desc")->setHtmlText(html);
  const Ref<Node> ground = skin.part<Node>("ground");
  ground->setHeight(ground->height() + std::max(field->height() - room, 0.0));
}

}  // namespace

MailBaseItemComp::MailBaseItemComp(const Form& form, const Ref<Mail>& mail,
                                   const MailTemplateConfig& pattern) {
  const Skin skin(*this, form.skin);
  skin.text("title")->setText(pattern.title);
  skin.text("day")->setText(OverTimeUtil::handlerTimeTxt(mail->createDate));
  showContent(skin, contentOf(*mail, pattern));
  std::vector<Callback<>> actions = MailUtil::handlerMailCompBtn(mail);
  // Brings the actions to the number of buttons, so that the loop stays within both lists; a
  // missing action becomes an empty callback.
  actions.resize(form.buttons.size());
  for (std::size_t i = 0; i < actions.size(); ++i) skin.button(form.buttons[i], actions[i]);
}

Ref<MailBaseItemComp> MailCompCreateFactory::CreateComp(const Ref<Mail>& mail) {
  static const std::map<int, MailBaseItemComp::Form> forms = {
      {1, {"Mail.sysComp", {}}},
      {2, {"Mail.arenaComp", {"arena"}}},
      {3, {"Mail.friendComp", {"agree", "reject"}}},
      {4, {"Mail.replyComp", {"reply"}}},
      {5, {"Mail.congratulateComp", {"congratulate"}}},
  };
  const auto pattern =
      mail->templateId ? LocalDataMgr::getCfg<MailTemplateConfig>(mail->templateId) : nullptr;
  // Has to come before `forms.at`, which throws for an unknown form.
  if (!pattern || !forms.contains(pattern->form)) return nullptr;
  return make<MailBaseItemComp>(forms.at(pattern->form), mail, *pattern);
}

}  // namespace features::mail
