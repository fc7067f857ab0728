#pragma once

#include <cstddef>
#include <cstdint>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <typeinfo>
#include <utility>

namespace engine {

// Shared by all references to a tracked object. It outlives the object and tells whether that still exists.
struct Anchor {
    uint32_t Holders = 0;
    bool IsAlive = true;
};

// An object that may be destroyed while others refer to it: scene objects, components, windows. Refer to it with Ref.
class Tracked {
public:
    Tracked() = default;
    Tracked(const Tracked&) {}
    Tracked& operator=(const Tracked&) { return *this; }
    virtual ~Tracked() { MarkGone(); }

    // False from the destroy call on, although the memory is freed only at the end of the frame.
    bool IsAlive() const { return !_isGone; }

protected:
    void MarkGone() {
        _isGone = true;
        if (!_anchor) return;
        _anchor->IsAlive = false;
        if (--_anchor->Holders == 0) delete _anchor;
        _anchor = nullptr;
    }

private:
    template <class T>
    friend class Ref;
    Anchor* HoldAnchor() {
        if (_isGone) return nullptr;
        if (!_anchor) _anchor = new Anchor{1, true};
        ++_anchor->Holders;
        return _anchor;
    }
    Anchor* _anchor = nullptr;
    bool _isGone = false;
};

namespace detail {
[[noreturn]] void ThrowNoTarget(const std::type_info& type, bool wasSet);
}

// A reference that becomes null when its target is destroyed. Never keep a raw pointer to a tracked object beyond a
// call.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target) : _anchor(AnchorOf(target)), _target(_anchor ? target : nullptr) {}
    Ref(T& target) : Ref(&target) {}
    Ref(const Ref& other) : _anchor(other._anchor), _target(other._target) {
        if (_anchor) ++_anchor->Holders;
    }
    Ref(Ref&& other) noexcept
        : _anchor(std::exchange(other._anchor, nullptr)), _target(std::exchange(other._target, nullptr)) {}
    template <class U>
    requires std::is_convertible_v<U*, T*>
    Ref(const Ref<U>& other) : Ref(static_cast<T*>(other.Get())) {}
    ~Ref() { Release(); }
    Ref& operator=(Ref other) noexcept {
        std::swap(_anchor, other._anchor);
        std::swap(_target, other._target);
        return *this;
    }

    // The target, or null when it is destroyed.
    T* Get() const { return _anchor && _anchor->IsAlive ? _target : nullptr; }
    explicit operator bool() const { return Get() != nullptr; }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (T* target = Get()) return *target;
        detail::ThrowNoTarget(typeid(T), WasSet());
    }
    // Whether it ever had a target, which may be destroyed now.
    bool WasSet() const { return _anchor != nullptr; }
    // Only for comparisons: the target may be destroyed.
    const void* Raw() const { return _target; }

    template <class U>
    bool operator==(const Ref<U>& other) const {
        return Get() == other.Get();
    }
    bool operator==(const T* other) const { return Get() == other; }
    bool operator==(std::nullptr_t) const { return Get() == nullptr; }

private:
    static Anchor* AnchorOf(T* target) {
        return target ? const_cast<Tracked*>(static_cast<const Tracked*>(target))->HoldAnchor() : nullptr;
    }
    void Release() {
        if (_anchor && --_anchor->Holders == 0) delete _anchor;
        _anchor = nullptr;
    }

    Anchor* _anchor = nullptr;
    T* _target = nullptr;
};

}  // namespace engine
