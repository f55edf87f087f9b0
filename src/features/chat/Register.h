#pragma once

namespace features::chat {

void registerChat();

}  // namespace features::chat
