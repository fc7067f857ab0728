#pragma once

#include "simulation/entities/bound_by_type.h"
#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

struct PopupRow {
    std::unique_ptr<EntityPopupUI> (*Create)(engine::Container& services);
};

// Says which popup handles taps on entities of these types. Each type gets its own popup, created at the first tap.
template <class Popup>
void BindPopup(engine::Container& container, std::initializer_list<EntityType> types) {
    auto create = [](engine::Container& services) -> std::unique_ptr<EntityPopupUI> { return services.Build<Popup>(); };
    BindForTypes(container, types, PopupRow{create});
}

}  // namespace game
