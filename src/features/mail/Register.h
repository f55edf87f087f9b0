#pragma once

namespace features::mail {

void registerMail();

}  // namespace features::mail
