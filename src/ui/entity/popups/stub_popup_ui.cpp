/*
 * Decides what a tap on a stub leads to. OnShow tests the cases in a fixed order: an obsolete
 * entity is replaced, an inactive one goes to its timer or to the assignment of workers, a house
 * part goes into a house, and whatever is left gets the toolbox. The two states are built once
 * with the popup and entered again for each stub that needs them.
 */
#include "ui/entity/popups/stub_popup_ui.h"

#include <algorithm>

#include "board/entities/entity_lists.h"
#include "board/sorting/ui/toolbox_popup_state.h"
#include "controllers/i_entity_controller.h"
#include "engine/container/container.h"
#include "engine/scene/ref.h"
#include "features/buildings/houses/house_rank.h"
#include "framework/disposables/action_disposable.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "save/config/entities/building_configs.h"
#include "save/config/i_config_manager.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/popups/states/assign_workers_popup_state.h"
#include "ui/hud/toasts/i_toasts.h"

namespace game {

using namespace engine;

StubPopupUI::StubPopupUI(Container& container, IConfigManager& configs, Lazy<IToasts> toasts)
    : _toasts(toasts),
      _toolbox(container.Build<ToolboxPopupState>()),
      _assignWorkers(container.Build<AssignWorkersPopupState>()) {
    // Gathered once, so that OnShow can tell a house part by its id alone.
    for (const HouseConfig* house : configs.Get<HouseConfig>()) _housePartIds.push_back(house->PartID);
}

StubPopupUI::~StubPopupUI() = default;

void StubPopupUI::OnShow(const EntityPtr& stub) {
    if (Services().ObsoleteEntities.IsEntityObsolete(*stub))
        return HideAfter(&IEntityController::ReplaceObsoleteEntity);
    if (!stub->IsActive)
        return stub->Get<IUpdatableEntity>().IsActive ? CompleteTimer() : Enter(*_assignWorkers, *stub);
    if (std::ranges::count(_housePartIds, stub->Id()) > 0) return PutIntoHouse(stub);
    Enter(*_toolbox, *stub);
}

void StubPopupUI::PutIntoHouse(const EntityPtr& part) {
    // Looks for a full house that is built from this same part. With a MaxElementCount of 4, a
    // house with 3 elements doesn't match, and if no other does, the part is simply added by
    // AddPartToHouse.
    EntityPtr full = FirstWhere(Services().State, [&part](const GameEntity& entity) {
        const auto* house = entity.Find<HouseComponent>();
        return house && entity.IsAvailable() && house->ElementCount >= house->MaxElementCount &&
               entity.ConfigAs<HouseConfig>().PartID == part->Id();
    });
    if (!full) return HideAfter(&IEntityController::AddPartToHouse);
    if (IsSparePartFor(*full, *part)) {
        // The action holds its own copies of both pointers, so it doesn't depend on the reference
        // that this method was given.
        return HideAfter([this, part, full] {
            return Services().EntityController.UpgradeHouse(part->X(), part->Y(), full->X(), full->Y());
        });
    }
    Hide();
    _toasts->ShowHouseNeedsNothingBubble();
}

void StubPopupUI::Enter(BaseEntityPopupState& state, const GameEntity& stub) {
    // The exit is registered before the state is entered, so it is already in place if the state
    // calls Hide at once. The state is tested first because the members of this class are
    // destroyed before those of its base, which holds _subscriptions.
    _subscriptions.Add(std::make_shared<ActionDisposable>([state = Ref<BaseEntityPopupState>(state)] {
        if (state) state->Exit();
    }));
    state.Enter(*stub.View, [this] { Hide(); });
}

}  // namespace game
