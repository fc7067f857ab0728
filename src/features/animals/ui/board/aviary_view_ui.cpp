/*
 * Picks the bubble that floats over an aviary and wires its tap. DeriveState reads the aviary, its
 * timer and the aviary service and names one state, and CreateBubbles turns that state into a view
 * model, a template and an action. Wallet changes can trigger a redraw too, since an upgrade may
 * become possible while the aviary itself stays the same. The taps go out to the entity
 * controller, CompleteForFree or the aviary window, so no aviary data is written here.
 */
#include "features/animals/ui/board/aviary_view_ui.h"

#include <algorithm>

#include "controllers/i_entity_controller.h"
#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "features/animals/aviaries/aviary_service.h"
#include "features/animals/ui/bubbles/aviary_pre_build_view_model.h"
#include "features/animals/ui/bubbles/repair_bubbles.h"
#include "features/animals/ui/bubbles/tap_bubbles.h"
#include "features/animals/ui/zoo_windows.h"
#include "save/config/entities/zoo_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/entity_queries.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::AviaryViewUI)
DEFINE_RECORD(game::AviaryViewUI::BubblesData)

namespace game {

using namespace engine;

void AviaryViewUI::OnInit() {
    Services().Wallet.OnCurrencyChanged.Add(*this, [this](const std::string& id) { OnCurrencyChanged(id); });
}

void AviaryViewUI::OnCurrencyChanged(const std::string& currencyId) {
    const auto& aviary = Entity()->Get<AviaryComponent>();
    // At the top level there is no next config to look up, so this return has to stay ahead of the
    // at() call. At level 2 of 5 the costs of level 3 are read; at 5 of 5 nothing is.
    if (HasEnded() || aviary.Level >= aviary.MaxLevel) return;
    const AviaryLevelConfig& next = *aviary.LevelConfigs.at(aviary.Level + 1);
    // Currencies that the next level does not cost are ignored, which spares a redraw for each
    // unrelated change.
    if (std::ranges::count(next.UpgradeResourceIDs, currencyId) > 0) UpdateUI();
}

// The order of the tests is the priority of the bubbles. A broken aviary whose timer has finished
// gives Broken, so its products are offered for collection once it is no longer broken.
AviaryBubbleState AviaryViewUI::DeriveState() const {
    const auto& aviary = Entity()->Get<AviaryComponent>();
    const auto& timer = Entity()->Get<IUpdatableEntity>();
    if (!aviary.IsUnlocked) return State::Locked;
    if (aviary.IsBroken()) return State::Broken;
    // Upgrading and production share one timer, and IsUpgrading tells which of them it measures.
    if (aviary.IsUpgrading && timer.IsActive) return State::Upgrading;
    if (timer.IsFinished) return aviary.IsUpgrading ? State::FinishedUpgrading : State::ItemsProduced;
    // Reached with no finished timer, so a running production lands here as well and shows either
    // the upgrade hint or nothing.
    return _aviaries->CanUpgrade(*Entity()) ? State::ReadyToUpgrade : State::Idle;
}

void AviaryViewUI::CreateBubbles(State state) {
    const GameUISettings& settings = Services().Settings;
    switch (state) {
        case State::None:
        case State::Idle: break;
        case State::Locked:
            ShowBubble<AviaryPreBuildViewModel>(settings.AviaryPreBuildTemplate, Bubbles.Locked).SetEntity(*Entity());
            break;
        case State::Upgrading:
            ShowTimerBubble(Bubbles.Upgrading, [this] { return CompleteForFree(Services(), Entity()); });
            break;
        case State::FinishedUpgrading:
            ShowBubble<AviaryBuildFinishedViewModel>(settings.AviaryUpgradeFinishedTemplate, Bubbles.FinishedUpgrading)
                .SetData(AsTap(AtOwnCell(&IEntityController::FinishUpgradeAviary)));
            break;
        case State::ItemsProduced: {
            const std::string product = FirstWaitingReward(*Entity());
            // With no waiting product the item icon is passed as an empty string, instead of
            // looking up a path for an empty id.
            ShowBubble<AviaryCollectionReadyViewModel>(settings.AviaryProductionReadyTemplate, Bubbles.ItemsProduced)
                .SetData(IconPathOf(Services().Configs, Constants::kZooCurrency),
                         product.empty() ? "" : IconPathOf(Services().Configs, product),
                         AsTap(AtOwnCell(&IEntityController::CollectAviaryProducts)));
            break;
        }
        case State::ReadyToUpgrade:
            // The tap does not start the upgrade; it opens the aviary window with its upgrade
            // panel unfolded.
            ShowBubble<AviaryReadyToUpgradeViewModel>(settings.AviaryReadyForUpgradeTemplate, Bubbles.ReadyToUpgrade)
                .SetData([this] { _windows->ShowAviary(Entity(), ZooWindows::UpgradePanel::Open); });
            break;
        case State::Broken:
            ShowBubble<AviaryBrokenBubbleViewModel>(settings.AviaryBrokenTemplate, Bubbles.Broken).SetData(*Entity());
            break;
    }
}

}  // namespace game
