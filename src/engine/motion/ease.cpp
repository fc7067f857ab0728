/*
 * Turns a fraction of time into a part of the way. Only the Out curves are written out; Eased
 * splits the enum value into a family and a form and derives In and InOut from them. The order of
 * Ease must therefore match the cases in Out, three values to a family.
 */
#include "engine/motion/ease.h"

#include <cmath>
#include <numbers>

namespace engine {
namespace {

constexpr float kPi = std::numbers::pi_v<float>;
// The size of the overshoot of Back: a tenth of the way.
constexpr float kOvershoot = 1.70158f;

// Four parabolas that meet at height 1. At f = 1 / 2.75 the first gives 1, and the second gives
// 0.25 + 0.75.
float Bounce(float f) {
    constexpr float kSpan = 2.75f, kHeight = kSpan * kSpan;
    if (f < 1 / kSpan) return kHeight * f * f;
    if (f < 2 / kSpan) return kHeight * (f - 1.5f / kSpan) * (f - 1.5f / kSpan) + 0.75f;
    if (f < 2.5f / kSpan) return kHeight * (f - 2.25f / kSpan) * (f - 2.25f / kSpan) + 0.9375f;
    return kHeight * (f - 2.625f / kSpan) * (f - 2.625f / kSpan) + 0.984375f;
}

// Each family in its form "Out". The other forms mirror it.
float Out(int family, float f) {
    float left = 1 - f;
    switch (family) {
        case 0: return std::sin(f * kPi / 2);
        case 1: return 1 - left * left;
        case 2: return 1 - left * left * left;
        case 3: return 1 - left * left * left * left;
        case 4: return 1 - left * left * left * left * left;
        case 5: return 1 - std::exp2(-10 * f);
        // Reaches only about 0.999 at f = 1. Eased returns the exact ends itself.
        case 6: return std::sqrt(1 - left * left);
        case 7: return 1 - left * left * ((kOvershoot + 1) * left - kOvershoot);
        case 8: return 1 + std::exp2(-10 * f) * std::sin((f - 0.075f) * 2 * kPi / 0.3f);
        default: return Bounce(f);
    }
}

}  // namespace

float Eased(Ease ease, float fraction) {
    if (fraction <= 0) return 0;
    if (fraction >= 1) return 1;
    if (ease == Ease::Linear) return fraction;
    // OutQuad is 5: (5 - 1) / 3 is family 1, and the remainder 1 is the form Out.
    int family = (static_cast<int>(ease) - 1) / 3;
    switch ((static_cast<int>(ease) - 1) % 3) {
        case 0: return 1 - Out(family, 1 - fraction);
        case 1: return Out(family, fraction);
        default:
            // Two half-sized curves joined at the middle: InOutQuad at 0.25 gives (1 - 0.75) / 2 =
            // 0.125.
            return fraction < 0.5f ? (1 - Out(family, 1 - 2 * fraction)) / 2 : (1 + Out(family, 2 * fraction - 1)) / 2;
    }
}

}  // namespace engine
