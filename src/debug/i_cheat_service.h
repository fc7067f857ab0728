#pragma once

#include <typeinfo>
#include <vector>

#include "engine/log/log.h"
#include "framework/assets/service_locator.h"
#include "framework/utils/class_name.h"

namespace game {

// A class whose methods the debug menu offers.
class ICheatSet {
public:
    virtual ~ICheatSet() = default;
};

class ICheatService {
public:
    virtual ~ICheatService() = default;
    // In the order of their registration.
    virtual std::vector<ICheatSet*> CheatSets() const = 0;
};

class NoCheats final : public ICheatService {
public:
    std::vector<ICheatSet*> CheatSets() const override { return {}; }
};

// The first registered cheat set that is a T. Where there is none that is logged, and the answer is null.
template <class T>
T* ResolveCheats() {
    if (auto* service = TryToResolve<ICheatService>()) {
        for (ICheatSet* set : service->CheatSets()) {
            if (auto* found = dynamic_cast<T*>(set)) return found;
        }
    }
    engine::LogError("Can't resolve cheat " + FullClassName(typeid(T)));
    return nullptr;
}

}  // namespace game
