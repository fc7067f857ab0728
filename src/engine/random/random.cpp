/*
 * Holds the one shared generator, which is created at the first call of Shared.
 */
#include "engine/random/random.h"

namespace engine {

Random& Random::Shared() {
    static Random random;
    return random;
}

}  // namespace engine
