#include "server/answers/Answers.h"

namespace server {

std::map<int, Answer> answers() {
  std::map<int, Answer> all;
  for (const Rows& rows : {allianceAnswers(), campaignAnswers(), systemAnswers(), userAnswers()}) {
    for (const Row& row : rows) all[row.cmd] = row.answer;
  }
  return all;
}

}  // namespace server
