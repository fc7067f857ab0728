#include "features/animals/feeding/animal_feed_service.h"

#include <algorithm>
#include <limits>
#include <utility>

#include "board/entities/entity_lists.h"
#include "economy/commands/add_rewards_command.h"
#include "engine/log/log.h"
#include "engine/random/random.h"
#include "features/animals/feeding/feed_commands.h"
#include "features/animals/feeding/i_feed_bubbles.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/entity_type.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "save/sections/animals_feed_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "ui/hud/i_ui_animations_manager.h"

namespace game {

using namespace engine;

void AnimalFeedService::Subscribe() {
    auto update = [this] { UpdateAnimals(); };
    _events.Get<MergeEvent>().Subscribe(update).AddTo(_subscriptions);
    _events.Get<LevelFreeCellsChangedEvent>().Subscribe(update).AddTo(_subscriptions);
    _events.Get<LevelLoadedEvent>().Subscribe(update).AddTo(_subscriptions);
    _wallet.OnCurrencyChanged.Add(*this, [this](const std::string& id) {
        if (id == Constants::kZooFoodID) UpdateAnimals();
    });
}

void AnimalFeedService::LoadConfigs() {
    const auto feeds = _configs.Get<AnimalFeedConfig>();
    if (feeds.empty()) LogError("There is no AnimalFeedConfig, so feeding earns no reward.");
    static const AnimalFeedConfig kNoReward = [] {
        AnimalFeedConfig config;
        config.RewardFeedCount = std::numeric_limits<int>::max();
        return config;
    }();
    _activeFeedConfig = feeds.empty() ? &kNoReward : feeds.front();
}

bool AnimalFeedService::IsHungry(const EntityPtr& animal) const {
    return std::ranges::count(ActiveAnimals, animal) > 0;
}

void AnimalFeedService::UpdateAnimals() {
    std::erase_if(ActiveAnimals, [this](const EntityPtr& animal) { return !IsOnBoard(_state, animal); });
    auto spareFood = _wallet.GetCurrencyAmount(Constants::kZooFoodID) - std::ssize(ActiveAnimals);
    if (spareFood < 1) return;

    Entities candidates;
    for (const EntityPtr& entity : _state.Entities) {
        if (entity->Type == EntityType::Animal && entity->IsAvailable() && entity != _lastFed && !IsHungry(entity) &&
            _bubbles.CanShow(*entity))
            candidates.push_back(entity);
    }
    Random::Shared().Shuffle(candidates);
    if (std::ssize(candidates) > spareFood) candidates.resize(spareFood);
    for (const EntityPtr& animal : candidates) {
        ActiveAnimals.push_back(animal);
        _bubbles.SetFeedState(*animal, true);
    }
}

void AnimalFeedService::FeedAnimal(EntityPtr animal) {
    _commands.Execute(FeedAnimalCommand{animal}).Forget();
    _flights->SendAnimalFeedReward(animal).Forget();
    _bubbles.SetFeedState(*animal, false);
    _lastFed = animal;
    std::erase(ActiveAnimals, animal);
    UpdateAnimals();
}

bool AnimalFeedService::GetReward() {
    const AnimalFeedConfig& config = ActiveFeedConfig();
    if (_feed.Data->RewardProgress < config.RewardFeedCount) return false;
    _commands.ExecuteWithoutSave(RecordFeedRewardCommand{config.RewardFeedCount}).Forget();
    _commands.Execute(AddRewardsCommand(config.RewardID, 1, {true, config.RewardID, "animal_feed_rewards", "hud"}))
        .Forget();
    return true;
}

void AnimalFeedService::Clear() {
    for (const EntityPtr& animal : std::exchange(ActiveAnimals, {})) _bubbles.SetFeedState(*animal, false);
    _lastFed = nullptr;
}

}  // namespace game
