#pragma once

#include "features/souls/MuhonTab.h"

namespace features::souls {

/// Every soul that the player has.
class MuhonListView : public MuhonTab {
 public:
  MuhonListView() { MuhonListView::updateMuhon(); }
  void updateMuhon() override;

 private:
  const Skin _skin{*this, "muhon.getMuhonView"};
  bool _isEmpty = false;
};

}  // namespace features::souls
