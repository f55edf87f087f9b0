#pragma once

namespace game {

/// Describes the tables of the rules that all features share.
void registerCommonRules();

}  // namespace game
