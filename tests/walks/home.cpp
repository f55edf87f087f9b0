/*
 * Offers a single opener, which brings up the notice page.
 */
#include "support/walking/Samples.h"

namespace walking {
namespace {

const Samples homeSamples{
    {"notice", [] { pages::notice.open(true); }},
};

}  // namespace
}  // namespace walking
