/*
 * Tests the mailbox against a scripted server: loading by pages, read marks, rewards, the texts
 * made from messages and the height of rows. Most tests replace the answer to LIST_MAIL_INFOS,
 * whose integer 1 is the number of mails to pass over, counted from the newest. The answer is a
 * status of 0 and the page. The page is then driven by script, and the checks look at the rows,
 * the requests or the player's values.
 */
#include <gmock/gmock.h>

#include "features/mail/MailBaseItemComp.h"
#include "game/state/Pages.h"
#include "game/state/player/UserModel.h"
#include "game/state/social/MailModel.h"
#include "net/commands/MailCmd.h"
#include "support/GameTest.h"

namespace features::mail {
namespace {

using Mailbox = support::GameTest;

TEST_F(Mailbox, OffersMoreWhilePagesBringMails) {
  // Nine mails on a first page offer no more, ten do. After ten the next request starts at 10,
  // after four more at 14, and the empty page ends the offer. A fifth request would make at()
  // throw.
  std::vector<int> pages{9, 10, 4, 0}, asked;
  gameServer().answers[MailCmd::LIST_MAIL_INFOS] = [&](server::Request& request) {
    auto page = make<List>();
    for (int i = 0; i < pages.at(asked.size()); ++i) page->push(make<Mail>());  // without a row
    asked.push_back(request.integer(1));
    return list(0, page);
  };
  play("open mail \n rest 1s");
  EXPECT_FALSE(shows("more"));
  play("tap all \n tap more \n tap more \n gone more");
  EXPECT_THAT(asked, testing::ElementsAre(0, 0, 10, 14));
}

/// They move the older ones on by so many places.
TEST_F(Mailbox, ShowsEveryMailOnceHoweverManyComeBetweenItsPages) {
  constexpr int Mails = 25;
  // If LENGTH mails arrive, the second page starts at id 25 again and repeats the first one whole,
  // which costs one more tap.
  for (const auto& [arriving, pagesLeft] : {std::pair{3, 3}, {MailModel::LENGTH, 4}}) {
    int newest = Mails;
    gameServer().answers[MailCmd::LIST_MAIL_INFOS] = [&](server::Request& request) {
      auto page = make<List>();
      const int first = newest - request.integer(1);
      for (int id = first; id > std::max(first - MailModel::LENGTH, 0); --id) {
        const auto mail = make<Mail>();
        mail->id = id;
        mail->templateId = 1;
        page->push(mail);
      }
      return list(0, page);
    };
    play("open mail \n wait MailBaseItemComp");
    newest += arriving;
    for (int i = 0; i < pagesLeft; ++i) play("scroll list to more \n tap more \n rest 500");
    play("gone more");
    // Counts the siblings of the first row: 25 means that no mail came twice and that the later
    // arrivals were left out.
    EXPECT_EQ(sight().find("MailBaseItemComp").at(0)->parent()->children().size(), Mails);
    play("open mainScene");
  }
}

TEST_F(Mailbox, OnlyTheTabOfAllMailsMarksThemRead) {
  pages::mail.visit(pages::MailTab::FRIEND);
  play("wait 好友申请");
  // Still true on the friend tab; opening the tab of all mails clears it.
  EXPECT_TRUE(MailUtil::hanlderMail());
  play("tap all");
  EXPECT_FALSE(MailUtil::hanlderMail());
}

TEST_F(Mailbox, LateAnswerStillBringsItsSilver) {
  const int before = player().value(PlayerAttributeKeys::SILVER);
  play("open mail \n fault HANDLE_MAIL late \n tap congratulate \n rest 30s");
  EXPECT_EQ(UserModel::getIns()->getAttributeValue(PlayerAttributeKeys::SILVER), before + 1000);
}

TEST_F(Mailbox, WhatPlayersTypedMayHoldTheSeparator) {
  gameServer().answers[MailCmd::LIST_MAIL_INFOS] = [](server::Request&) {
    auto page = make<List>();
    // The underscore separates, and the template decides which one counts. Templates 2, 3 and 5
    // split at the last, so 清_风_9 is 清_风 and 9; template 4 splits at the first, so the message
    // keeps its 8_9.
    for (const auto& [id, message] :
         {std::pair{2, "清_风_9"}, {3, "清_风_30"}, {4, "听雪_今晚8_9点见"}, {5, "_清风__霍山"}}) {
      const auto mail = make<Mail>();
      mail->id = mail->templateId = id;
      mail->message = message;
      page->push(mail);
    }
    return list(0, page);
  };
  play("open mail \n wait 清_风在竞技场击败了你，你的排名降到了第9名");
  play("wait 清_风（30级）想 \n wait 听雪给你留言：今晚8_9点见 \n wait _清风_招募到了霍山");
}

TEST_F(Mailbox, RowGrowsWithALongContentButNotWithAHugeFont) {
  const auto heightWith = [](const std::string& words) {
    auto mail = make<Mail>();
    mail->templateId = 4;
    mail->message = "听雪_" + words;
    return MailCompCreateFactory::CreateComp(mail)->height();
  };
  // Markup typed by a player must not add height: font size and line breaks leave the row as tall
  // as an empty message.
  EXPECT_EQ(heightWith("<font size='9999'>好&#10;&#10;&#10;&#10;&#10;好"), heightWith(""));
  EXPECT_GT(heightWith(std::string(200, 'W')), heightWith(""));
  // Growth has a limit, even for 20000 letters.
  EXPECT_LT(heightWith(std::string(20000, 'W')), 960);
}

}  // namespace
}  // namespace features::mail
