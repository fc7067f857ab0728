/*
 * Sends currencies, energy, experience and boosters flying to their counters. Each sender pairs a
 * Landing, which says what happens to the counter, with a builder for the FlightPlan, which says
 * what flies from where to where, and gives both to Fly. The landings freeze a counter in Hold,
 * roll or bounce it in First, and let it go in Missed. SendCurrencyFromUI is the junction for
 * rewards from windows: it passes energy, experience and live ops currencies to their own senders
 * and handles the rest itself.
 */
#include "board/chains/entity_chain_service.h"
#include "economy/currencies/currency_service.h"
#include "economy/energy/i_energy_service.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "map/levels/map_level_service.h"
#include "save/constants.h"
#include "simulation/entities/game_entity.h"
#include "ui/effects/bounce_effect_controller.h"
#include "ui/flights/flight_settings.h"
#include "ui/flights/flight_target.h"
#include "ui/flights/processors/flight_plan.h"
#include "ui/flights/processors/landing.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/energy/energy_panel_animator.h"
#include "ui/hud/energy/energy_panel_view_model.h"
#include "ui/hud/experience/player_view_model.h"
#include "ui/hud/experience/special_map_level_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/i_hud_counters.h"

namespace game {

using namespace engine;

namespace {

bool IsLiveOpsCurrency(std::string_view id) {
    return id == Constants::kLotteryTickets || id == Constants::kPelkoShowCurrency ||
           id == Constants::kDovoredoVaruCurrency;
}

// The id must equal the name of an enum value exactly, including its case.
bool IsResourceTarget(std::string_view id) {
    return std::ranges::count(DescribeEnum(ResourceTarget{}), id, &EnumName::Name) > 0;
}

// Runs the callbacks of one before those of other. Only these three are joined; Each keeps its
// default in the result, whatever the parts have there.
Landing Both(Landing one, Landing other) {
    return {.Hold =
                [first = one.Hold, then = other.Hold] {
                    first();
                    then();
                },
            .First =
                [first = one.First, then = other.First](float seconds, bool haveAllStarted) {
                    first(seconds, haveAllStarted);
                    then(seconds, haveAllStarted);
                },
            .Missed =
                [first = one.Missed, then = other.Missed] {
                    first();
                    then();
                }};
}

}  // namespace

Task<> UIAnimationsManager::SendCurrencyToUI(const EntityPtr& sourceEntity, std::string_view resourceID) {
    // The builder captures by reference, so Fly has to call it before this method returns and its
    // parameters are gone. The callbacks of a landing run later and therefore hold copies. The
    // other senders follow the same rule.
    return Fly(LandOnCurrency(resourceID), [&] {
        const ResourceAnimationData& data = AnimationDataOf(_settings.FromBoard, resourceID);
        int count = _settings.EntityToUiQuantity.CalculateCount(CalculateItemLevel(sourceEntity));
        return FlightPlan{*data.SplineSettings, Swarm(count, PointOf(sourceEntity), IconOf(resourceID)),
                          _targets.EndOf(resourceID), data.SpawnDelay};
    });
}

Task<> UIAnimationsManager::SendCurrencyFromUI(FlightPoint source, std::string_view resourceID, int amount) {
    // Energy, experience and live ops currencies are sorted out before the ResourceTarget check,
    // so their ids needn't be names in that enum.
    if (CurrencyService::IsEnergy(resourceID)) return SendEnergyUI(source, amount);
    if (resourceID == Constants::kPlayerExperienceId) return SendExperienceUI(source, amount, true);
    if (IsLiveOpsCurrency(resourceID)) return SendLiveOpsCurrencyUI(source, resourceID, amount);
    if (!IsResourceTarget(resourceID)) {
        LogError(Format("Unregistered resource: {0}. Add it to ResourceTarget", resourceID));
        // No landing is created on this path whose First or Missed could let the counter go, so it
        // is released here. The caller gets a finished task, not a failed one.
        _counters.ReleaseCurrency(resourceID);
        return DoneTask();
    }
    return Fly(LandOnCurrency(resourceID), [&] {
        const ResourceAnimationData& data = AnimationDataOf(_settings.FromUI, resourceID);
        int count = _settings.UiToUiQuantity.CalculateCount(amount);
        return FlightPlan{*data.SplineSettings, Swarm(count, source, IconOf(resourceID)),
                          GetResourcePanelPosition(data.Target), data.SpawnDelay};
    });
}

Task<> UIAnimationsManager::SendEnergyUI(FlightPoint source, int energyDelta) {
    if (_energy->IsWithoutEnergy()) return DoneTask();  // the player may have travelled while the window was open
    return Fly(LandOnEnergy(), [&] {
        // The record and the end are those of "Energy" whichever energy is in use; only the icon
        // follows EnergyId().
        const ResourceAnimationData& data = AnimationDataOf(_settings.FromUI, "Energy");
        int count = _settings.UiToUiQuantity.CalculateCount(energyDelta);
        return FlightPlan{*data.SplineSettings, Swarm(count, source, IconOf(_energy->EnergyId())),
                          GetResourcePanelPosition(data.Target), data.SpawnDelay};
    });
}

Task<> UIAnimationsManager::SendExperienceUI(const EntityPtr& sourceEntity, int expDelta) {
    return SendExperienceUI(PointOf(sourceEntity), expDelta, false);
}

Task<> UIAnimationsManager::SendExperienceUI(FlightPoint source, int expDelta, bool isFromUI) {
    MapLevelType level = _mapLevels.GetLevelType();
    bool hasPanel = level == MapLevelType::Main || level == MapLevelType::Zoo;
    Task<> flight = Fly(LandOnExperience(level == MapLevelType::Main), [&] {
        // Thrown inside the builder, this becomes the failure of the flight's task instead of
        // reaching the caller directly.
        if (!hasPanel) throw std::out_of_range(Format("Experience has nowhere to fly on a map of type {0}.", level));
        // From a window the record is "Experience" on either map, and from the board on the zoo
        // map it is "SpecialMapLevel". The landing depends on the map alone, so experience sent
        // from a window in the zoo takes the "Experience" spline, yet updates the special map
        // level panel.
        const char* target = isFromUI || level == MapLevelType::Main ? "Experience" : "SpecialMapLevel";
        const ResourceAnimationData& data = AnimationDataOf(isFromUI ? _settings.FromUI : _settings.FromBoard, target);
        int count = _settings.ExperienceQuantity.CalculateCount(expDelta);
        return FlightPlan{*data.SplineSettings, Swarm(count, source, IconOf(Constants::kPlayerExperienceId)),
                          isFromUI ? GetResourcePanelPosition(data.Target) : _targets.EndOf(target), data.SpawnDelay};
    });
    // On event islands there is often no panel for experience, which is no error. Only a caller who waits for the
    // flight is told.
    if (!hasPanel) flight.Failure();
    return flight;
}

Task<> UIAnimationsManager::SendEnergyBooster(FlightPoint source) {
    Ref<EnergyPanelViewModel> panel = _hud.CurrenciesPanel().CurrentPanel().EnergyPanelViewModel();
    // Free energy is switched to manual activation in Hold, so that it begins with the arrival and
    // not before. The panel is tested again in each callback, because it may be gone by the time
    // the booster lands.
    Landing landing = CallOnFirstArrival([panel] {
        if (!panel) return;
        panel->ActivateFreeEnergy();
        panel->SetManualFreeEnergyActivation(false);
    });
    landing.Hold = [panel] {
        if (panel) panel->SetManualFreeEnergyActivation(true);
    };
    return Fly(std::move(landing), [&] {
        return FlightPlan{.Settings = *_settings.EnergyBooster,
                          .Flyers = {{source}},
                          .To = _targets.EndOf("Energy"),
                          .Template{"Flights/EnergyBoosterSplineObject"}};
    });
}

Task<> UIAnimationsManager::SendProductionBooster(FlightPoint source) {
    return Fly(LandOn(_targets.Find(FlightTarget::kProductionBooster)), [&] {
        return FlightPlan{.Settings = *_settings.ProductionBooster,
                          .Flyers = {{source}},
                          .To = _targets.EndOf(FlightTarget::kProductionBooster),
                          .Template{"Flights/ProductionBoosterSplineObject"}};
    });
}

// Turns the level in the chain into a value that starts at 1 for the quantity table: where LevelOf
// gives 2, the result is 3. A null entity, or one without a chain, counts as 1, like the first
// item of a chain.
int UIAnimationsManager::CalculateItemLevel(const EntityPtr& entity) const {
    const EntityChain* chain = entity ? _chains.GetChainOfEntity(entity->Id()) : nullptr;
    return chain ? chain->LevelOf(entity->Id()) + 1 : 1;
}

FlightPoint UIAnimationsManager::GetResourcePanelPosition(ResourceTarget target) const {
    // A window may show its own resource rows in place of the HUD. Its row is used only when it is
    // listed, still exists and is active; otherwise the flight goes to the HUD's target.
    if (_hud.IsSubstituteResourcePanel) {
        const auto& pairs = _hud.SubstituteResourceTransformData();
        auto pair = std::ranges::find(pairs, target, &GameUIViewModel::TransformData::Target);
        // Another window may be open above it, with rewards that only the HUD's counters show.
        const bool hasPlace = pair != pairs.end() && pair->RectTransform && pair->RectTransform->IsActive();
        // The conversion to FlightPoint measures where the row is seen at this moment, so a row
        // that moves later isn't followed.
        if (hasPlace) return *pair->RectTransform;
    }
    // EndOf has a fallback of its own, the player's portrait, for when the HUD's target is hidden
    // as well.
    return _targets.EndOf(ToText(target));
}

// Ends at a counter of the currencies panels, or at one that a feature has made a target.
Landing UIAnimationsManager::LandOnCurrency(std::string_view currencyId) const {
    // The callbacks outlive this call, and the text behind currencyId may not, so they capture a
    // string of their own.
    std::string id(currencyId);
    Landing counter{.Hold = [this, id] { _counters.HoldCurrency(id); },
                    .First = [this, id](float seconds, bool) { _hud.CurrenciesPanel().Animate(id, seconds, true); },
                    .Missed = [this, id] { _counters.ReleaseCurrency(id); }};
    return Both(std::move(counter), LandOn(_targets.Find(currencyId)));
}

Landing UIAnimationsManager::LandOnEnergy() const {
    // The panel is looked up once and shared by the callbacks. If each asked for the current
    // panel, a change of panel during the flight would leave the first one held and release
    // another.
    Ref<EnergyPanelViewModel> panel = _hud.CurrenciesPanel().CurrentPanel().EnergyPanelViewModel();
    Landing counter{.Hold =
                        [panel] {
                            if (panel) panel->HoldEnergy();
                        },
                    .First =
                        [panel](float seconds, bool) {
                            if (!panel) return;
                            // The hold ends before the bounce starts; Missed ends it too, but
                            // without a bounce.
                            panel->ReleaseEnergy();
                            panel->Animator().BounceEffectController().PlayTime(seconds, 1);
                        },
                    .Missed =
                        [panel] {
                            if (panel) panel->ReleaseEnergy();
                        }};
    return Both(std::move(counter), LandOn(_targets.Find("Energy")));
}

// Unlike the landings for currency and energy, this one isn't joined with a FlightTarget, so no
// target's Held or Arrived is raised through it. isMain chooses between the player's panel and the
// special map level panel.
Landing UIAnimationsManager::LandOnExperience(bool isMain) const {
    auto roll = [this, isMain](float seconds, bool) {
        if (isMain) {
            _hud.PlayerViewModel().UpdateExperienceValue(seconds);
            _hud.PlayerViewModel().BounceEffectController().PlayTime(seconds, 1);
        } else {
            _hud.SpecialMapLevelPanel().UpdateData(true);
            _hud.SpecialMapLevelPanel().BounceEffectController().PlayTime(seconds, 1);
        }
    };
    return {.Hold = [this] { _counters.HoldExperience(); },
            .First = roll,
            .Missed = [this] { _counters.ReleaseExperience(); }};
}

}  // namespace game
