#pragma once

#include "game/widgets/lists/ListRow.h"
#include "records/Alliance.h"

namespace features::alliance {

/// An alliance of a list, with the button that applies to it or takes the application back.
class AllianceListComp : public ListRow<Ref<AllianceVO>> {
 public:
  AllianceListComp() : ListRow("Alliance.AllianceListComp") {}

 protected:
  void build() override;
  virtual void updateBtn(const AllianceVO& alliance);

 private:
  void show(const Ref<AllianceVO>& alliance) override;
  void apply();
  void cancel();
};

/// The same for a player who has an alliance already: without buttons.
class AllianceOtherListRender : public AllianceListComp {
 private:
  void build() override;
  void updateBtn(const AllianceVO&) override {}
};

}  // namespace features::alliance
