#pragma once

namespace features::gifts {

void registerGifts();

}  // namespace features::gifts
