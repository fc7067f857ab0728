/*
 * Offers one variant that brings or restarts a generator. Filling picks and resolves it, and
 * derives the energy per day and the days of access from the generator's config; buying then
 * grants that same resolved copy. Leaving asks for confirmation first, except where TryClose
 * passes the decision to the base class. A confirmed refusal is reported to the generator service
 * before the base class handles it.
 */
#include "offers/ui/windows/energy_generator_offer_view_model.h"

#include <string>
#include <utility>
#include <vector>

#include "economy/energy/i_energy_generator_service.h"
#include "economy/energy_generators/energy_generator_yield.h"
#include "economy/energy_generators/ui/energy_generator_help_window.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/skeleton/skeleton.h"
#include "map/levels/map_level_service.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/i_config_manager.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::EnergyGeneratorOfferAnimator)
DEFINE_COMPONENT(game::EnergyGeneratorOfferViewModel)

namespace game {

using namespace engine;

void EnergyGeneratorOfferAnimator::Init(MapLevelType level) {
    _skeleton->SetSkin(level == MapLevelType::LiveOpsIsland ? "energy" : "coffee");
    _skeleton->SetToSetupPose();
    _skeleton->Advance(0);
}

void EnergyGeneratorOfferAnimator::OnOpen() {
    // exchange returns the old state, so a repeated call doesn't restart the animation. OnClose
    // works the same way, and plays nothing if the picture was never opened.
    if (!std::exchange(_isOpen, true)) _skeleton->SetAnimation(0, "animation", false);
}

void EnergyGeneratorOfferAnimator::OnClose() {
    if (std::exchange(_isOpen, false)) _skeleton->SetAnimation(0, "animation_close", false);
}

std::optional<size_t> EnergyGeneratorOfferViewModel::FindDiscount() const {
    const std::vector<std::string>& ids = TargetCommonConfig->ConcreteOfferIds;
    // The index is tested before it is decremented, so the unsigned counter never wraps inside the
    // loop: three ids are visited as 2, 1, 0, and an empty list not at all.
    for (size_t i = ids.size(); i-- > 0;) {
        const auto* variant = _context->Configs.Get<OfferConcreteConfig>(ids[i]);
        if (variant && variant->BestPrice) return i;
    }
    return std::nullopt;
}

void EnergyGeneratorOfferViewModel::FillContent() {
    std::optional<size_t> discount = FindDiscount();
    IsDiscount = discount.has_value();
    // With three variants of which only index 1 has BestPrice, this resolves 1; if none has it,
    // the last one, 2.
    _targetConcreteConfig = Resolve(discount.value_or(TargetCommonConfig->ConcreteOfferIds.size() - 1));

    // An offer of another config class gives null here, and both numbers below then show 0.
    const auto* offer = dynamic_cast<const OfferEnergyGeneratorConfig*>(TargetCommonConfig);
    const auto* generator = offer ? _context->Configs.Get<EnergyGeneratorConfig>(offer->GeneratorId) : nullptr;
    EnergyPerDay = generator ? EnergyPerDayOf(*generator) : 0;
    AccessDays = generator ? AccessDaysOf(*generator) : 0;
    _generatorAnimator->Init(_context->MapLevels.GetLevelType());
    _generatorAnimator->OnOpen();
}

bool EnergyGeneratorOfferViewModel::TryClose() {
    // A timed offer without a discount isn't asked about here. A discount is, even while its timer
    // runs.
    if (IsClosing || !TargetCommonConfig || (IsOnTimer && !IsDiscount)) return BaseOfferWindow::TryClose();
    AskBeforeClose(true);
    return false;
}

void EnergyGeneratorOfferViewModel::OnCloseConfirmed() {
    _generators->OnOfferRejected(ID);
    BaseOfferWindow::OnCloseConfirmed();
}

void EnergyGeneratorOfferViewModel::TryBuy() {
    if (!_targetConcreteConfig || !Take(*_targetConcreteConfig)) return;
    // The order matters: Take has made the counters wait for these flights, and the board items
    // are put down before the window closes.
    FlyCurrenciesOf(*_targetConcreteConfig, _generatorAnimator->Owner());
    DropRewardObject();
    Close();
}

void EnergyGeneratorOfferViewModel::ShowInstructions() {
    if (!IsClosing) _context->UI.ShowWindow<EnergyGeneratorOfferInstructionViewModel>();
}

}  // namespace game
