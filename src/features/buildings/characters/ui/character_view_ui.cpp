#include "features/buildings/characters/ui/character_view_ui.h"

#include <string>

#include "controllers/i_entity_controller.h"
#include "engine/graphics/sorting_layer.h"
#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "engine/scene/template.h"
#include "engine/tasks/task.h"
#include "features/buildings/characters/control/character_orders_amount_control_service.h"
#include "features/buildings/characters/order_phase.h"
#include "features/buildings/characters/ui/character_windows.h"
#include "map/grid/object_availability.h"
#include "save/config/entities/character_configs.h"
#include "save/config/i_config_manager.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/bubbles/simple_bubbles.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/view_models/icon_path.h"

DEFINE_RECORD(game::CharacterViewUI::BubblesData)
DEFINE_COMPONENT(game::CharacterViewUI)

namespace game {

using namespace engine;

void CharacterViewUI::OnInit() {
    Services().Wallet.OnCurrencyChanged.Add(*this, [this](const std::string&) { RefreshBubbles(); });
}

void CharacterViewUI::OnCleanup() {
    EntityViewUI::OnCleanup();
    Services().Wallet.OnCurrencyChanged.RemoveAllOf(*this);
}

CharacterBubbleState CharacterViewUI::DeriveState() const {
    if (Entity()->Availability() == ObjectAvailability::Obstructed) return State::None;
    switch (PhaseOf(*Entity())) {
        case OrderPhase::Resting: return State::InCooldown;
        case OrderPhase::Ready: return State::Ready;
        case OrderPhase::InProgress: return State::InProgress;
        case OrderPhase::PreOrder: return _amountControl->CanMakeOrder(*Entity()) ? State::PreOrder : State::None;
        case OrderPhase::WithoutOrder: break;
    }
    return State::None;
}

template <class Bubble>
Bubble& CharacterViewUI::ShowOrder(const TemplateRef& source, const BubbleData& placement, Action onTap) {
    Bubble& bubble = ShowBubble<Bubble>(source, placement);
    if (const ProductConfig* order = OrderOf(*Entity(), Services().Configs))
        bubble.ResourceIcon = IconPathOf(Services().Configs, order->ProductID);
    bubble.BubbleClicked.Set(AsTap(std::move(onTap)));
    return bubble;
}

void CharacterViewUI::CreateBubbles(State state) {
    const GameUISettings& settings = Services().Settings;
    const bool isBoosted = Entity()->Get<CharacterComponent>().ProductCount > 1;
    auto openOrders = [this] {
        _windows->OpenOrders(Entity());
        return DoneTask();
    };
    switch (state) {
        case State::None:
        case State::InCooldown: break;
        case State::PreOrder:
            _bubblePreOrder = ShowOrder<CharacterBubblePreOrderViewModel>(settings.CharacterBubblePreOrderTemplate,
                                                                          Bubbles.PreOrder, openOrders);
            RefreshBubbles();
            break;
        case State::InProgress:
            ShowOrder<CharacterBubbleInProgressViewModel>(settings.CharacterBubbleInProgressTemplate,
                                                          Bubbles.InProgress, openOrders)
                .BoostedProduction = isBoosted;
            break;
        case State::Ready:
            ShowOrder<CharacterBubbleReadyViewModel>(settings.CharacterBubbleReadyTemplate, Bubbles.Ready,
                                                     AtOwnCell(&IEntityController::FinishCharacterProducing))
                .BoostedProduction = isBoosted;
            break;
    }
}

void CharacterViewUI::RefreshBubbles() {
    if (!_bubblePreOrder) return;
    const ProductConfig* order = OrderOf(*Entity(), Services().Configs);
    _bubblePreOrder->ShowMarker = order && HoldsIngredients(Services().Wallet, *order);
}

}  // namespace game
