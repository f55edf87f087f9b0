#pragma once

namespace features::trials {

/// A daily challenge as it is when the player enters it. Its own window calls one of the two steps,
/// which tell what stands in the way, or else enter and close that window.
struct ChallengeEntry {
  int challenge = 0;
  bool isFree = false;

  void enterResource() const;
  void enterTreasure(int mode) const;

 private:
  bool hasAttempt() const;
  bool hasUnlocked(int mode) const;
  bool canPay() const;
};

}  // namespace features::trials
