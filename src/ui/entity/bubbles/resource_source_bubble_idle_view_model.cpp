/*
 * Turns a source's level and the price of its next use into values that the bubble can bind to.
 * Construct supplies the services, Init sets up the progress bar, and the two update methods can
 * then be called independently whenever level or price changes.
 */
#include "ui/entity/bubbles/resource_source_bubble_idle_view_model.h"

#include "engine/scene/define_component.h"
#include "save/wallet/i_wallet.h"
#include "simulation/game_state.h"
#include "ui/entity/bubble_values.h"
#include "ui/entity/price_sign.h"
#include "ui/entity/widgets/progress_bar.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::ResourceSourceBubbleIdleViewModel)

using namespace engine;

namespace game {

void ResourceSourceBubbleIdleViewModel::Construct(IWallet& wallet, GameState& state, const IConfigManager& configs) {
    _wallet = &wallet;
    _state = &state;
    _configs = &configs;
}

void ResourceSourceBubbleIdleViewModel::Init(int maxLevel) { _progressBar->Init(maxLevel); }

void ResourceSourceBubbleIdleViewModel::UpdateProgress(int currentLevel, int maxLevel) {
    // A source that hasn't been used yet shows no progress.
    IsWithProgress = currentLevel > 0;
    // At level 1 of 5 this is 0.8.
    UsageProgressCurrent = UsesLeft(currentLevel, maxLevel);
    UsageProgressNext = UsesSpentNext(currentLevel, maxLevel);
}

void ResourceSourceBubbleIdleViewModel::UpdateResources(const RewardEntries& required) {
    // Owned amounts include what lies on the board as well as the wallet.
    const PriceSign sign =
        PriceSign::Of(required, [this](std::string_view id) { return OwnedAmount(*_wallet, *_state, id); });
    // Only this flag depends on the price being in tools; the icon and amounts below are written
    // either way.
    IsWithResources = IsToolsCollection(required);
    ResourceIcon = IconPathOf(*_configs, sign.ResourceID);
    AvailableResources = sign.Owned;
    RequiredResources = sign.Needed;
    IsNotEnoughResources = !sign.IsPaid();
    IsEnoughResources = sign.IsPaid();
}

}  // namespace game
