#pragma once

#include "game/Words.h"

namespace fight {

/// A row of stars, of which one lights up for each point of anger.
class AngerBar final : public View {
 public:
  void init(int quality, int job, int fullAngers);
  int fullAnger() const { return _fullAnger; }
  int anger() const { return _anger; }
  void setAnger(int anger);
  bool isFull() const { return _anger >= _fullAnger; }

 private:
  struct AngerStar {
    Ref<Picture> trough = make<Picture>(nullptr, true), star = make<Picture>(nullptr, true);
  };
  void addStar();

  std::vector<AngerStar> _stars;
  int _anger = 0, _fullAnger = 0;
};

}  // namespace fight
