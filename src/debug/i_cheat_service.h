#pragma once

#include <typeinfo>

#include "debug/menu/cheat_references.h"
#include "engine/log/log.h"
#include "framework/assets/service_locator.h"
#include "framework/utils/class_name.h"

namespace game {

// The model of the debug menu: every class that BindCheats has announced, with its entries.
class ICheatService {
public:
    using Register = engine::OrderedMap<const CheatClassReference*, CheatMethodReferences>;

    virtual ~ICheatService() = default;

    // At every write, also of the same value.
    CheatCallbacks OnShowOnStartChanged;
    virtual bool ShowOnStart() const = 0;
    virtual void SetShowOnStart(bool show) = 0;

    // Entries in the order of their description; empty for players.
    virtual const Register& CheatsRegister() const = 0;
    virtual const CheatGroups& CheatGroupsRegister() const = 0;
    // Makes an object of every class, anew at each call. The key only goes into the log.
    virtual CheatGroups RegisterCheats(std::string_view contextKey) = 0;
    // Empties the register of groups, whatever the key, and gives what it held.
    virtual CheatGroups UnregisterCheats(std::string_view contextKey) = 0;
};

// The first registered cheat set that is a T. Where there is none that is logged, and the answer is null.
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
