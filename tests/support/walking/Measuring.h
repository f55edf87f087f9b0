#pragma once

#include "support/walking/Walker.h"

/// What the benchmarks of the whole game share.
namespace walking {

/// Logs the veteran in with 300 heroes and 500 pieces of equipment.
void logInHoarder(Walker& walker);

double heapKilobytes();
double residentKilobytes();

}  // namespace walking
