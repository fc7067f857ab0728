#pragma once

namespace engine {

// Whether a value differs from the one that was seen last, which is replaced by it. Join several with |, not ||, so
// that all are compared.
template <class T>
bool Differs(T& seen, const T& value) {
    if (seen == value) return false;
    seen = value;
    return true;
}

}  // namespace engine
