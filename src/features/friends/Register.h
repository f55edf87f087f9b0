#pragma once

namespace features::friends {

void registerFriends();

}  // namespace features::friends
