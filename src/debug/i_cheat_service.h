#pragma once

#include <typeinfo>

#include "debug/menu/cheat_references.h"
#include "engine/log/log.h"
#include "framework/assets/service_locator.h"
#include "framework/utils/class_name.h"

namespace game {

// The data of the debug menu: every class that was bound with BindCheats, with its entries.
class ICheatService {
public:
    using Register = engine::OrderedMap<const CheatClassReference*, CheatMethodReferences>;

    virtual ~ICheatService() = default;

    // Raised whenever the value is set, even if it doesn't change.
    CheatCallbacks OnShowOnStartChanged;
    virtual bool ShowOnStart() const = 0;
    virtual void SetShowOnStart(bool show) = 0;

    // The entries are in the order in which they were described. Empty for players.
    virtual const Register& CheatsRegister() const = 0;
    virtual const CheatGroups& CheatGroupsRegister() const = 0;
    // Creates a new object of every class. The key is only used in the log.
    virtual CheatGroups RegisterCheats(std::string_view contextKey) = 0;
    // Removes all groups, whatever the key is, and returns them.
    virtual CheatGroups UnregisterCheats(std::string_view contextKey) = 0;
};

// The first registered cheat set that is a T. If there is none, it logs an error and returns null.
template <class T>
T* ResolveCheats() {
    if (auto* service = TryToResolve<ICheatService>()) {
        for (const auto& [page, entries] : service->CheatsRegister()) {
            if (auto* found = dynamic_cast<T*>(page->Instance.get())) return found;
        }
    }
    engine::LogError("Can't resolve cheat " + FullClassName(typeid(T)));
    return nullptr;
}

}  // namespace game
