#pragma once

#include "game/Words.h"
#include "game/state/rules/UIModelIDType.h"

namespace game {

/// Jumps to a page by its `UIModelIDType`.
struct UIModelIDUtil {
  /// `data` is the `GainConfig` of the goods that the player is after, whose button the page then
  /// marks; or a text that names a slot of the lineup. The page may have a gate of its own too.
  static void openViewById(int id, const Value& data = {}, bool checkLevel = true);
  /// False, and 0, for an id that the table lacks.
  static bool isOpen(int id);
  static int openLevel(int id);

  /// The goods whose button is to be marked.
  struct Sought {
    std::vector<int> kinds;  ///< of `ItemType`
    int id = 0;
    bool matches(int kind, int baseId) const;
  };
  /// Reads a text like "1_6|305"; an empty one has no kinds.
  static Sought getUiParamsArr(const std::string& value);
};

/// A fixed parameter for the mark on a page.
struct UIModelGuideData : Counted {
  static Ref<UIModelGuideData> createData(int type, std::string params);

  int type = 0;  ///< of `UIModelIDType`
  std::string params;
};

struct UIModelParamUtil {
  /// What a page is to mark, from a `GainConfig` or a `UIModelGuideData`; empty for nothing.
  static std::string getParamsFromData(const Value& data);
  /// A slot from 0. The text is its number from 1; or 7 for the hero of the lowest rank, 8 for that
  /// of the lowest level.
  static int getBattleSelectIndex(const std::string& params);
};

}  // namespace game
