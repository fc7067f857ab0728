#pragma once

#include "engine/container/injected.h"
#include "ui/entity/popups/states/base_entity_popup_state.h"

namespace game {

class AuxiliaryToolsService;
class IEntitySortingServiceAdapter;
class IToasts;
class IUiManager;
enum class SortType;
struct EntityUIServices;
struct SortSettings;

// Offers the two magnets for the item that was tapped. While the player has none, it explains the item.
class ToolboxPopupState final : public BaseEntityPopupState {
public:
    ToolboxPopupState(EntityUIServices& services, IUiManager& windows, IEntitySortingServiceAdapter& sorting,
                      const SortSettings& settings, AuxiliaryToolsService& tools, engine::Lazy<IToasts> toasts)
        : _services(services),
          _windows(windows),
          _sorting(sorting),
          _settings(settings),
          _tools(tools),
          _toasts(toasts) {}

private:
    engine::Object* ShowPanel(const EntityPtr& entity, engine::Object& parent,
                              const IAssignWorkerPlacement* placement) override;
    // False when it was refused or cancelled.
    engine::Task<bool> Sort(EntityPtr entity, SortType type);

    EntityUIServices& _services;
    IUiManager& _windows;
    IEntitySortingServiceAdapter& _sorting;
    const SortSettings& _settings;
    const AuxiliaryToolsService& _tools;
    engine::Lazy<IToasts> _toasts;
};

}  // namespace game
