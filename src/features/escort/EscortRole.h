#pragma once

#include "game/state/escort/EscortUtil.h"

namespace features::escort {

/// One caravan on the map. It steps to the right once a second, as the server's clock says.
class EscortRole : public View {
 public:
  using Arrived = Callback<const Ref<EscortRole>&>;
  EscortRole(double distance, Arrived arrived)
      : _distance(distance), _arrived(std::move(arrived)) {}

  const Ref<EscortPlayer>& data() const { return _data; }
  void setData(const Ref<EscortPlayer>& caravan, const EscortConfig& kind);
  bool isEnemy() const { return _data->flag & EscortFlag::ENEMY; }
  bool isOwn() const;

  /// It can then be given another caravan.
  void clear();

 private:
  void draw();
  void step(double remaining);
  double getCrtPos(double remaining) const;
  void arrive() { _arrived(this); }
  void lookAt();

  const double _distance;
  const Arrived _arrived;
  Ref<EscortPlayer> _data;
  double _tripTime = 0;  // ms
  Countdown _trip;
};

}  // namespace features::escort
