#pragma once

namespace ui {

/// Connects the lower parts of the program to the toolkit.
void registerUi();

}  // namespace ui
