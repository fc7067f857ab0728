#pragma once

#include <type_traits>

#include "engine/container/lifecycle.h"
#include "framework/utils/listed_bindings.h"
#include "save/config/i_config_requester.h"
#include "simulation/systems/simulation_system.h"

namespace game {

inline constexpr std::string_view kSystemKind = "system";

// Binds a system as itself, as the given interfaces, and as those of the usual ones that it implements. The order of
// the systems is that of their names in startup/installers/systems_installer.cpp.
template <class T, class... Contracts>
void BindSystem(engine::Container& container) {
    auto bind = [](engine::Container& services) {
        auto binding = services.Bind<T>();
        binding.template As<ISimulationSystem, Contracts...>();
        if constexpr (std::is_base_of_v<IConfigRequester, T>) binding.template As<IConfigRequester>();
        if constexpr (std::is_base_of_v<engine::IInitializable, T>) binding.template As<engine::IInitializable>();
        if constexpr (std::is_base_of_v<engine::IDisposable, T>) binding.template As<engine::IDisposable>();
    };
    AnnounceBinding(container, {kSystemKind, ListedName(engine::kTypeKey<T>), bind});
}

}  // namespace game
