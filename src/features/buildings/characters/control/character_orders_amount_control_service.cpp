#include "features/buildings/characters/control/character_orders_amount_control_service.h"

#include <algorithm>
#include <utility>

#include "features/buildings/characters/control/order_control_setting.h"
#include "features/buildings/characters/order_phase.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_router.h"
#include "framework/utils/random_choice.h"
#include "save/config/entity_type.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"

namespace game {

using namespace engine;

CharacterOrdersAmountControlService::CharacterOrdersAmountControlService(IConfigManager& configs, GameState& state,
                                                                         IEventRouter& events)
    : _configs(configs), _state(state) {
    events.Get<CharacterProductionFinishedEvent>()
        .Subscribe([this](const EntityPtr& character) { OnCharacterOrderFinished(character); })
        .AddTo(_subscriptions);
    events.Get<CharacterProductSelectedEvent>()
        .Subscribe([this](const EntityPtr& character) {
            if (CanAddCharacterToList(*character)) AddToWhiteList(character, false);
        })
        .AddTo(_subscriptions);
}

void CharacterOrdersAmountControlService::LoadConfigs() {
    auto setting = OrderControlSetting::Read(_configs, Constants::kCharacterOrdersAmountControlKey);
    if (!setting) return;
    _isEnable = setting->IsEnabled;
    _maxOrdersAmount = static_cast<int>(std::clamp(setting->Number, 0.f, 1000.f));
}

void CharacterOrdersAmountControlService::Init() {
    for (const EntityPtr& character : std::exchange(_charactersWhiteList, {})) RefreshVisual(*character);
    for (const EntityPtr& character : CharactersOf(_state)) {
        if (PhaseOf(*character) == OrderPhase::InProgress) AddToWhiteList(character, true);
    }
    for (const EntityPtr& character : Shuffled(Waiting())) AddToWhiteList(character, false);
}

bool CharacterOrdersAmountControlService::CanMakeOrder(const GameEntity& character) const {
    return character.Type == EntityType::Character && (!_isEnable || IsListed(character));
}

bool CharacterOrdersAmountControlService::IsListed(const GameEntity& character) const {
    return std::ranges::count(_charactersWhiteList, &character, &EntityPtr::get) > 0;
}

bool CharacterOrdersAmountControlService::CanAddCharacterToList(const GameEntity& character) const {
    return character.Type == EntityType::Character && !IsListed(character) &&
           PhaseOf(character) == OrderPhase::PreOrder;
}

Entities CharacterOrdersAmountControlService::Waiting() const {
    Entities waiting = CharactersOf(_state);
    std::erase_if(waiting, [this](const EntityPtr& character) { return !CanAddCharacterToList(*character); });
    return waiting;
}

void CharacterOrdersAmountControlService::AddToWhiteList(const EntityPtr& character, bool forced) {
    if (IsListed(*character) || (WhiteListFilled() && !forced)) return;
    _charactersWhiteList.push_back(character);
    RefreshVisual(*character);
}

void CharacterOrdersAmountControlService::OnCharacterOrderFinished(const EntityPtr& character) {
    const Entities waiting = Waiting();
    const EntityPtr* next = PickAny(waiting);
    std::erase(_charactersWhiteList, character);
    RefreshVisual(*character);
    if (next) AddToWhiteList(*next, false);
}

}  // namespace game
