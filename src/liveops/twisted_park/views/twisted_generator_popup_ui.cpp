#include "liveops/twisted_park/views/twisted_generator_popup_ui.h"

#include <algorithm>

#include "controllers/i_entity_controller.h"
#include "liveops/twisted_park/views/twisted_generator_view_ui.h"
#include "save/config/entities/source_configs.h"
#include "save/config/i_config_manager.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "ui/hud/toasts/i_toasts.h"

namespace game {

using namespace engine;

void TwistedGeneratorPopupUI::OnShow(const EntityPtr& entity) {
    if (!IsTwistedSourceAwake(_parkHealing, _areas)) {
        Hide();
        return _toasts->ShowKeepPlayingBubble();
    }
    const auto& timer = entity->Get<IUpdatableEntity>();
    const bool isResting = entity->Get<TwistedGeneratorComponent>().IsOnTimeout;
    if (timer.IsFinished) return HideAfter(&IEntityController::FinishSourceGenerator);
    if (timer.IsActive) return isResting ? CompleteTimer(PriceOfReload(*entity)) : CompleteTimer();
    return isResting ? Hide() : ShowPrice(*entity);
}

void TwistedGeneratorPopupUI::ShowPrice(const GameEntity& entity) {
    const auto& source = entity.Get<TwistedGeneratorComponent>();
    Ref<StartPanel> panel = ShowStartPanel(entity, BubblesOf<TwistedGeneratorViewUI>().OnTapIdle);
    panel->Time.SetAndNotify({panel->Time->TotalTime, panel->Time->TotalTime});
    panel->WithResources = !std::ranges::all_of(source.RequiredResources, StartPanel::IsEnergyPrice);
    panel->Init(source.CurrentLevel, source.MaxLevel, source.RequiredResources, BubbleViewType::TwistedGenerator);
    FollowFreeWorkers([panel](int free) {
        if (panel) panel->UpdateData(free, 1, false);
    });
}

RewardEntries TwistedGeneratorPopupUI::PriceOfReload(const GameEntity& entity) const {
    const std::vector<std::string>& reloads = entity.ConfigAs<TwistedGeneratorConfig>().ReloadConfigs;
    const size_t level = entity.Get<TwistedGeneratorComponent>().ReloadLevel;
    const auto* reload =
        level < reloads.size() ? Services().Configs.Get<TwistedGeneratorReloadConfig>(reloads[level]) : nullptr;
    if (!reload) return {};
    return CombineResources(reload->ReloadCurrenciesIds, reload->ReloadCurrenciesAmount);
}

}  // namespace game
