#include "ui/entity/bubbles/resource_source_bubble_idle_view_model.h"

#include "engine/scene/define_component.h"
#include "save/wallet/i_wallet.h"
#include "simulation/game_state.h"
#include "ui/entity/bubble_values.h"
#include "ui/entity/widgets/progress_bar.h"

DEFINE_COMPONENT(game::ResourceSourceBubbleIdleViewModel)

using namespace engine;

namespace game {

void ResourceSourceBubbleIdleViewModel::Construct(IWallet& wallet, GameState& state) {
    _wallet = &wallet;
    _state = &state;
}

void ResourceSourceBubbleIdleViewModel::Init(int maxLevel) { _progressBar->Init(maxLevel); }

void ResourceSourceBubbleIdleViewModel::UpdateProgress(int currentLevel, int maxLevel) {
    IsWithProgress = currentLevel > 0;
    UsageProgressCurrent = UsesLeft(currentLevel, maxLevel);
    UsageProgressNext = UsesSpentNext(currentLevel, maxLevel);
}

void ResourceSourceBubbleIdleViewModel::UpdateResources(const RewardEntries& required) {
    int available = 0, sum = 0;
    for (const RewardEntry& entry : required) {
        available += std::min(entry.Amount, OwnedAmount(*_wallet, *_state, entry.ResourceID));
        sum += entry.Amount;
    }
    IsWithResources = IsToolsCollection(required);
    AvailableResources = available;
    RequiredResources = sum;
    IsNotEnoughResources = available < sum;
    IsEnoughResources = available >= sum;
}

}  // namespace game
