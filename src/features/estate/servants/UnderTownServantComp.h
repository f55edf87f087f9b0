#pragma once

#include "game/Words.h"
#include "records/Estate.h"

namespace features::estate {

/// A cell of the town. A tap leads to its servant, or to those who could become one.
class ServantInfoComp : public View {
 public:
  ServantInfoComp();
  void update(const Ref<CellMemberVo>& data);
  const Ref<CellMemberVo>& data() const { return _data; }

 private:
  void open() const;

  const Skin _skin{*this, "Dongfu.ServantInfoComp"};
  Ref<CellMemberVo> _data;
};

/// The player's servants, with the stamina and the conquests left to take more.
class UnderTownServantComp : public View {
 public:
  UnderTownServantComp();
  void updateInfo();
  void updateServantList();

 private:
  const Skin _skin{*this, "Dongfu.ServantComp"};
  std::vector<Ref<ServantInfoComp>> _slots;
};

}  // namespace features::estate
