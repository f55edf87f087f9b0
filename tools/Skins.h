#pragma once

#include <functional>
#include <string>

/// The project's assets/skins, for a program in build/PRESET/tools, wherever it is started.
std::string projectSkins();

/// The skins of a folder as one source, without the files that `leaveOut` names. Throws when one of
/// them is no XML.
std::string joinedSkins(const std::string& folder,
                        const std::function<bool(const std::string& file)>& leaveOut);
