#pragma once

#include "features/campaign/CampaignRules.h"
#include "game/widgets/goods/ItemBox.h"
#include "game/widgets/lists/ListRow.h"

namespace features::campaign {

/// A small icon of goods in a row. It does not lead away from the guide.
class LevelListRewardItem : public RewardItemBox {
 public:
  void show(const RewardVO& goods);
};

/// What the rows of chapters and of elite stages share.
template <class Config>
class LevelListBaseComp : public ListRow<Ref<Config>> {
 protected:
  /// The frames of the title over the goods.
  enum Title : int { FIRST_WIN = 1, DROPS = 2 };

  struct Look {
    int stars = 0, totalStars = 0;
    bool enabled = true;
    std::string lockText = {};
    Title title = DROPS;
    std::vector<RewardVO> goods = {};
  };

  LevelListBaseComp() : ListRow<Ref<Config>>("Level.LevelListComp") {}

  /// Takes away all that an earlier fill has added.
  void showLook(const Config& config, const Look& look);
  virtual void onClickHandler() = 0;

  Ref<View> _added;  ///< for marks of this fill

 private:
  void build() override;
  void updateHList(const std::vector<RewardVO>& goods);
};

/// A chapter.
class LevelListComp : public LevelListBaseComp<DungeonConfig> {
 public:
  /// Nothing while the chapter is not open.
  Ref<DungeonInfo> vo() const { return row() ? CampaignRules::chapter(row()->id) : nullptr; }

 private:
  void show(const Ref<DungeonConfig>& chapter) override;
  void onClickHandler() override;
};

/// An elite stage.
class LevelEliteListComp : public LevelListBaseComp<EliteDungeonConfig> {
 public:
  int id() const { return row() ? row()->id : 0; }

 private:
  void show(const Ref<EliteDungeonConfig>& stage) override;
  void onClickHandler() override;

  bool isReached() const;
  std::string reachFirstText() const;
  /// The chapter that must be passed first; nothing once it is.
  std::optional<int> chapterInTheWay() const;
};

}  // namespace features::campaign
