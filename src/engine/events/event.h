#pragma once

#include <algorithm>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/scene/ref.h"

namespace engine {

// Identifies a registered listener; 0 is none.
using ListenerId = uint64_t;

// An event. Listeners run inside the raising call, in the order of registration. Changes to the list of listeners take
// effect with the next raise. If a listener throws, the others aren't called, and the exception goes to the caller. An
// event may have no listeners.
template <class... Args>
class Event {
public:
    using Listener = std::function<void(Args...)>;

    ListenerId Add(Listener listener) { return Add(Ref<Tracked>(), false, std::move(listener)); }
    // Adds a listener that is ignored once its owner is destroyed.
    ListenerId Add(const Tracked& owner, Listener listener) {
        return Add(Ref<Tracked>(const_cast<Tracked*>(&owner)), true, std::move(listener));
    }

    bool Remove(ListenerId id) {
        if (!_entries) return false;
        auto found = std::ranges::find(*_entries, id, &Entry::Id);
        if (found == _entries->end()) return false;
        size_t at = found - _entries->begin();
        Own().erase(Own().begin() + at);
        return true;
    }
    // Removes every listener of an owner.
    void RemoveAllOf(const Tracked& owner) {
        if (_entries) std::erase_if(Own(), [&owner](const Entry& e) { return e.Owner.Raw() == &owner; });
    }
    void Clear() { _entries = nullptr; }
    // Replaces all listeners by one.
    ListenerId Set(Listener listener) {
        Clear();
        return Add(std::move(listener));
    }

    bool HasListeners() const { return _entries && !_entries->empty(); }

    void Raise(Args... args) const {
        if (!HasListeners()) return;
        // If a listener is added or removed meanwhile, that changes a copy of the list.
        std::shared_ptr<const std::vector<Entry>> entries = _entries;
        for (const Entry& entry : *entries) {
            if (entry.IsOwned && !entry.Owner) continue;
            entry.Call(args...);
        }
    }
    void operator()(Args... args) const { Raise(args...); }

private:
    struct Entry {
        ListenerId Id;
        Ref<Tracked> Owner;
        bool IsOwned;
        Listener Call;
    };

    ListenerId Add(Ref<Tracked> owner, bool isOwned, Listener listener) {
        if (!_entries) _entries = std::make_shared<std::vector<Entry>>();
        // Without this, the list of a long-lived event would grow for ever.
        std::erase_if(Own(), [](const Entry& entry) { return entry.IsOwned && !entry.Owner; });
        ListenerId id = ++_last;
        Own().push_back({id, std::move(owner), isOwned, std::move(listener)});
        return id;
    }

    std::vector<Entry>& Own() {
        if (_entries.use_count() > 1) _entries = std::make_shared<std::vector<Entry>>(*_entries);
        return *_entries;
    }

    std::shared_ptr<std::vector<Entry>> _entries;
    ListenerId _last = 0;
};

// The two most common types are compiled only once.
extern template class Event<>;
extern template class Event<const std::string&>;

}  // namespace engine
