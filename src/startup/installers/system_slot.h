#pragma once

#include <string>
#include <type_traits>

#include "engine/container/container.h"
#include "engine/container/lifecycle.h"
#include "save/config/i_config_requester.h"
#include "simulation/systems/simulation_system.h"

namespace game {

// One place in the list of systems.
struct SystemSlot {
    std::string Name;
    void (*Bind)(engine::Container&) = nullptr;  // null: the system doesn't exist yet
    int Order = 0;
    bool RealtimeOnly = false;
    bool IsInit = false;
    bool IsCleanup = false;
    bool IsFallback = false;
};

// Binds a system as itself, as the given contracts, and as whichever of the usual ones it has.
template <class T, class... Contracts>
SystemSlot System() {
    std::string name = engine::kTypeKey<T>.Name();
    return {
        .Name = name.substr(name.rfind(':') + 1),
        .Bind =
            [](engine::Container& container) {
                auto binding = container.Bind<T>();
                binding.template As<ISimulationSystem, Contracts...>();
                if constexpr (std::is_base_of_v<IConfigRequester, T>) binding.template As<IConfigRequester>();
                if constexpr (std::is_base_of_v<engine::IInitializable, T>)
                    binding.template As<engine::IInitializable>();
                if constexpr (std::is_base_of_v<engine::IDisposable, T>) binding.template As<engine::IDisposable>();
            },
        .Order = T::kOrder,
        .RealtimeOnly = T::kRealtimeOnly,
        .IsInit = std::is_base_of_v<IInitSystem, T>,
        .IsCleanup = std::is_base_of_v<ICleanupSystem, T>,
        .IsFallback = std::is_base_of_v<IFallbackSystem, T>,
    };
}

// Keeps the place of a system whose feature doesn't exist yet.
inline SystemSlot Gap(std::string name) { return {std::move(name)}; }

}  // namespace game
