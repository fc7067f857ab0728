#pragma once

namespace engine {

// Whether a value differs from what was seen last; it is what was seen from then on. Join several with |, not ||.
template <class T>
bool Differs(T& seen, const T& value) {
    if (seen == value) return false;
    seen = value;
    return true;
}

}  // namespace engine
