#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <string>

#include "Sheet.h"

/// Checks what the cells of the tables refer to, as assets/references/README.md tells. These throw
/// with the file and line of every row that names something missing.

void checkReferredRows(const std::filesystem::path& assets,
                       const std::map<std::string, Sheet>& tables);
void checkReferredPictures(const std::filesystem::path& assets,
                           const std::function<bool(const std::string& picture)>& exists);
