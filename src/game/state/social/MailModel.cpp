/*
 * Collects mails by kind as their pages arrive, and turns the template of a mail into the actions
 * of its buttons. handlerMailCompBtn reads the template's two modules and wraps each in a
 * callback, which runs actOnMail when called. Agreeing, refusing and congratulating become
 * requests to the server, while the arena and a reply only open a view.
 */
#include "game/state/social/MailModel.h"

#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/arena/ArenaMgr.h"
#include "game/state/player/UserModel.h"
#include "net/commands/MailCmd.h"

namespace game {
namespace {

void handleMail(const Mail& mail, int operation) {
  requestWith(MailUtil::Handling{operation, mail.id}, MailCmd::HANDLE_MAIL, mail.id, "", operation);
}

void actOnMail(const Mail& mail, int module) {
  // NONE and unknown numbers match no case and do nothing.
  switch (module) {
    case MailTemplateConfig::ARENA:
      ArenaMgr::instance().openArenaView();
      return;
    case MailTemplateConfig::AGREE:
      return handleMail(mail, MailOperateType::AGREE_FRIEND_APPLY);
    case MailTemplateConfig::REFUSE:
      return handleMail(mail, MailOperateType::REFUSE_FRIEND_APPLY);
    case MailTemplateConfig::CONGRATULATE:
      return handleMail(mail, MailOperateType::CONGRATULATE);
    case MailTemplateConfig::REPLY:
      pages::friendMessage.open(mail.senderId);
  }
}

}  // namespace

void registerMailConfig() {
  describe<MailTemplateConfig>("com.dat.lo.MailTemplateConfig")
      .field("id", &MailTemplateConfig::id)
      .field("type", &MailTemplateConfig::type)
      .field("form", &MailTemplateConfig::form)
      .field("title", &MailTemplateConfig::title)
      .field("content", &MailTemplateConfig::content)
      .field("module1", &MailTemplateConfig::module1)
      .field("module2", &MailTemplateConfig::module2);
}

Ref<MailModel> MailModel::ins() {
  return Managers::models().getInstance<MailModel>();
}

void MailModel::update(int type, const std::vector<Ref<Mail>>& page) {
  _mails[type].insert(_mails[type].end(), page.begin(), page.end());
  updateData({UpdateType::UPDATE_LIST_MAIL_INFOS});
}

void MailModel::delMailByID(double id) {
  // Goes through every kind, so a mail held under TOTAL and under its own kind leaves both lists.
  for (auto& [type, mails] : _mails)
    std::erase_if(mails, [&](const Ref<Mail>& mail) { return mail->id == id; });
  updateData({UpdateType::UPDATE_LIST_MAIL_INFOS});
}

std::vector<Callback<>> MailUtil::handlerMailCompBtn(const Ref<Mail>& mail) {
  const Ref<MailTemplateConfig> form = LocalDataMgr::getCfg<MailTemplateConfig>(mail->templateId);
  // A mail whose template is not found gets no buttons.
  if (!form) return {};
  std::vector<Callback<>> actions;
  // NONE leaves no gap: a template with only module2 set gives one action, at index 0. Each
  // callback holds its own reference to the mail, which therefore outlives its removal from the
  // model.
  for (int module : {form->module1, form->module2}) {
    if (module != MailTemplateConfig::NONE)
      actions.emplace_back([mail, module] { actOnMail(*mail, module); });
  }
  return actions;
}

bool MailUtil::hanlderMail() {
  return std::ranges::any_of(StateType::MailStateArray,
                             [](int kind) { return UserModel::getIns()->getStateByType(kind); });
}

}  // namespace game
