#pragma once

#include <type_traits>

#include "framework/utils/listed_bindings.h"
#include "startup/base_init_service.h"

namespace game {

inline constexpr std::string_view kInitServiceKind = "init service";

// Binds an init service as itself and as the given contracts. It runs in the place of its name in
// startup/installers/init_service_installer.cpp.
template <class T, class... Contracts>
void BindInitService(engine::Container& container, std::string name = ListedName(engine::kTypeKey<T>)) {
    static_assert(std::is_base_of_v<BaseInitService, T>);
    auto bind = [](engine::Container& services) { services.Bind<T>().template As<Contracts...>().Eager(); };
    AnnounceBinding(container, {kInitServiceKind, std::move(name), bind});
}

}  // namespace game
