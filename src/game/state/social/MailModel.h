#pragma once

#include "game/Words.h"
#include "records/Social.h"

namespace game {

struct MailType {
  enum : int { TOTAL = 0, COMBAT = 1, FRIEND = 2, SYSTEM = 3 };
};

struct MailOperateType {
  enum : int {
    DEFAULT_OPERATE = 0,
    AGREE_FRIEND_APPLY = 1,
    REFUSE_FRIEND_APPLY = 2,
    REPLY_MESSAGE = 3,
    CONGRATULATE = 4
  };
};

/// What a mail says and offers.
struct MailTemplateConfig : Counted {
  enum Module : int { NONE, ARENA, AGREE, REFUSE, REPLY, CONGRATULATE };

  int id = 0;
  int type = 0;
  int form = 0;  ///< the layout of its row, 1 to 5
  std::string title;
  std::string content;  ///< with marks #1 for the mail's values, and colours as $3$ … $0$
  int module1 = 0;
  int module2 = 0;
};

void registerMailConfig();

/// The mails of each kind, as far as their pages were asked for.
class MailModel : public Model {
 public:
  static constexpr int LENGTH = 10;  ///< of a page
  static Ref<MailModel> ins();

  void initHash() { _mails.clear(); }
  /// A page may begin with mails that are held already: newer ones have moved them on.
  void update(int type, const std::vector<Ref<Mail>>& page);
  const std::vector<Ref<Mail>>& getMailArr(int type) { return _mails[type]; }
  void delMailByID(double id);

 private:
  std::map<int, std::vector<Ref<Mail>>> _mails;
};

struct MailUtil {
  /// What its buttons do, in their order.
  static std::vector<Callback<>> handlerMailCompBtn(const Ref<Mail>& mail);
  /// Whether any mail is unread.
  static bool hanlderMail();

  /// What the request of such a button carries along.
  struct Handling {
    int operation;
    double mailId;
  };
};

}  // namespace game
