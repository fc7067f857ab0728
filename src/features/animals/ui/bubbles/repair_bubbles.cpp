/*
 * Drives the two bubbles of a broken aviary: one that shows the tools owned against those needed,
 * and one that offers the repair. Both take their data in SetData, then recompute on wallet
 * changes. The second also runs the repair, and when resources are short it points the player to
 * help.
 */
#include "features/animals/ui/bubbles/repair_bubbles.h"

#include <functional>

#include "engine/scene/define_component.h"
#include "features/animals/aviaries/aviary_actions.h"
#include "features/animals/aviaries/aviary_service.h"
#include "features/animals/ui/price_list.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/entities/zoo_configs.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "tutorial/i_tutorial_controller.h"
#include "ui/entity/price_sign.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::AviaryBrokenBubbleViewModel)
DEFINE_COMPONENT(game::AviaryRepairBubbleViewModel)

namespace game {

using namespace engine;

void AviaryBrokenBubbleViewModel::SetData(const GameEntity& aviary) {
    _config = &aviary.ConfigAs<AviaryConfig>();
    // The config is stored before this, because the handler reads it. The currency id is ignored,
    // so any change recomputes the sign.
    _wallet->OnCurrencyChanged.Add(*this, [this](const std::string&) { UpdateTools(); });
    UpdateTools();
}

void AviaryBrokenBubbleViewModel::UpdateTools() {
    // The repair may cost several resources but the bubble shows one, so PriceSign reduces the
    // list to a single resource with its amounts.
    const PriceSign sign = PriceSign::Of(CombineResources(_config->RepairResourceIDs, _config->RepairResourceValues),
                                         [this](std::string_view id) { return _wallet->GetCurrencyAmount(id); });
    ToolIcon = IconPathOf(*_configs, sign.ResourceID);
    CurrentToolsCount = sign.Owned;
    RequiredToolsCount = sign.Needed;
    CurrentToolsPercent = sign.Share();
}

void AviaryRepairBubbleViewModel::SetData(EntityPtr aviary, std::function<void()> onRepair) {
    _aviary = std::move(aviary);
    _onRepair = std::move(onRepair);
    // _aviary is set by now, which UpdateAvailability needs as soon as the handler can fire.
    _wallet->OnCurrencyChanged.Add(*this, [this](const std::string&) { UpdateAvailability(); });
    UpdateAvailability();
    const auto& config = _aviary->ConfigAs<AviaryConfig>();
    container->Show(config.RepairResourceIDs, config.RepairResourceValues);
}

void AviaryRepairBubbleViewModel::UpdateAvailability() {
    // CanRepair gives two answers: the result, and through the second argument the id of the
    // resource that is missing.
    RepairAvailable = _aviaries->CanRepair(*_aviary, _missingResourceId);
}

Task<> AviaryRepairBubbleViewModel::RepairAviary() {
    auto onRepair = _onRepair;  // the repair takes this bubble away
    // Past this await the code touches only the local copy and no member. The callback must not be
    // empty, since calling an empty std::function throws; if the repair throws, it is not called.
    co_await _actions->RepairAviary(_aviary->X(), _aviary->Y());
    onRepair();
}

void AviaryRepairBubbleViewModel::ShowNotEnoughUpgradeResourcesHelp() {
    // Names the resource found by the latest UpdateAvailability, so this belongs to the case where
    // RepairAvailable is false.
    _toasts->ShowNotEnoughResourcesBubble(_missingResourceId, true);
    _tutorials->Restart(std::string(resourcesTutorialId));
}

}  // namespace game
