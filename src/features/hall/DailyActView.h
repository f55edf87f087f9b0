#pragma once

#include "core/models/ICareData.h"
#include "features/hall/HallTabs.h"
#include "ui/scroll/HList.h"

namespace features::hall {

/// The activities hall: a strip of tabs over the page of the chosen one.
class DailyActView : public Scene, public ICareData {
 public:
  std::vector<int> getMenuProxy(const Value& sceneData) override;
  Paths getPreloads(const Value& sceneData) override;
  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;
  void destroy() override;

  void select(HallTab tab);

 private:
  void listTabs();
  static void askForRanking(int activityId);
  void highlightCurrent();
  /// Scrolls no further than needed.
  void showHighlighted();
  void createPage();
  void showPage();
  void pageLoaded(int serial);

  Skin _skin{*this, "Activity.ActivityView"};
  std::vector<HallTab> _tabs;
  Ref<HList> _strip;
  HallTab _current;
  bool _isChosen = false;  // by a tap; its page then stays when the list is renewed
  Ref<HallPage> _page;     // of the current tab; unbuilt while its files load
  Ref<HallPage> _shown;    // stays until the next one is built
  int _pageSerial = 0;
};

}  // namespace features::hall
