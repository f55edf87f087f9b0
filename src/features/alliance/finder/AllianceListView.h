#pragma once

#include "game/state/alliance/AllianceModel.h"
#include "game/widgets/lists/Lists.h"

namespace features::alliance {

/// What both lists of alliances have: the search box, the rows and the button for more. It shows
/// the results of the search while there is one, and else the plain list.
class AllianceListView {
 public:
  /// Asks for the first page.
  AllianceListView(Skin panel, Ref<VList> list);
  void updateData(const Topics& typeStack);
  void redraw() { _list->updateData(listOf(_shown)); }

 private:
  void updateList();
  void show(AllianceModel::Alliances alliances);

  const Skin _panel;
  const Ref<VList> _list;
  AllianceModel::Alliances _shown;
};

}  // namespace features::alliance
