/*
 * Moves each active offer through its statuses. ProcessOffers picks a step by the saved status and
 * repeats it for the same offer until nothing changes. The usual path is AwaitingStart, Active,
 * Rewards, perhaps LastShow and WaitingLastShow, then Finished or Cooldown, and from Cooldown back
 * to waiting. Two sets of ids complement the saved status: _shownOnRestartOffers limits repeated
 * windows, and _awaitingLastWindowCloseOffers holds an offer while its last window is open.
 */
#include <algorithm>

#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/offer_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/machine/activateable_utils.h"
#include "map/levels/map_level_service.h"
#include "offers/i_offer_modifier.h"
#include "offers/i_offer_windows.h"
#include "offers/machine/offer_commands.h"
#include "offers/machine/offers_service.h"
#include "offers/processors/base_offer_processor.h"
#include "save/config/liveops/offer_configs.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

void OffersService::ProcessOffers(OfferProcessMode mode) {
    // By index: events of this pass may launch another offer, whose own pass changes the list.
    const auto& records = _section.Data->ActiveOffers;
    // The index moves on only when a step returns false, so one pass can take an expired offer
    // from Active through Rewards to Cooldown. A step must therefore return true only after it has
    // changed the status, or the loop would not end.
    for (size_t i = 0; i < records.size();) {
        BaseOfferProcessor* offer = FindProcessor(records[i]->ID);
        if (!offer || !Step(*offer, mode)) ++i;
    }
    PostProcessOffers();
}

// A finished record goes only once its id is in CompletedOffers, so the save doesn't lose the fact
// that the offer is over.
void OffersService::PostProcessOffers() {
    OffersData& saved = *_section.Data;
    std::erase_if(saved.ActiveOffers, [&saved](const auto& record) {
        return record->Status == OfferStatus::Finished && std::ranges::count(saved.CompletedOffers, record->ID) > 0;
    });
}

// Returns true when the status has changed and the offer should be stepped again in this pass.
bool OffersService::Step(BaseOfferProcessor& offer, OfferProcessMode mode) {
    switch (offer.Data().Status) {
        case OfferStatus::AwaitingStart: return StepAwaitingStart(offer, mode);
        case OfferStatus::AwaitingIsland: return StepAwaitingIsland(offer);
        case OfferStatus::Active: return StepActive(offer, mode);
        case OfferStatus::Rewards: return StepRewards(offer, mode);
        case OfferStatus::Cooldown: return StepCooldown(offer);
        case OfferStatus::LastShow: return StepLastShow(offer);
        case OfferStatus::WaitingLastShow: return StepWaitingLastShow(offer, mode);
        case OfferStatus::Finished: StepFinished(offer); break;
        case OfferStatus::None:
        // No step leads out of these two; the status has to be changed from elsewhere.
        case OfferStatus::AwaitingTrigger: break;
    }
    return false;
}

bool OffersService::StepAwaitingStart(BaseOfferProcessor& offer, OfferProcessMode mode) {
    const OfferCommonConfig& config = offer.Config();
    bool isRestart = mode == OfferProcessMode::Restart;
    // A first launch may happen in any mode unless the config asks for a restart. Each later
    // launch waits for one.
    bool needsRestart = config.ShowOnRestart || offer.Data().LaunchesCount > 0;
    if (needsRestart && !isRestart) return false;
    if (!RunsHere(offer)) {
        if (!needsRestart) return false;
        offer.ClearData();
        // The restart it needed has now come, so it waits for the island alone. StepAwaitingIsland
        // then launches it in any mode.
        SetStatus(offer, OfferStatus::AwaitingIsland);
        return true;
    }
    if (HasActiveOfferWithOfferGroup(config.OfferGroup)) return false;
    if (isRestart && config.OneTime()) {
        // Otherwise it would still count as shown in its last run, and so as declined.
        offer.ClearData();
        SetStatus(offer, OfferStatus::Rewards);
    } else {
        LaunchOrRest(offer, true);
    }
    return true;
}

bool OffersService::StepAwaitingIsland(BaseOfferProcessor& offer) {
    if (!RunsHere(offer) || HasActiveOfferWithOfferGroup(offer.Config().OfferGroup)) return false;
    // An offer that became ready to finish while it waited ends without another launch.
    if (offer.ReadyToFinish()) {
        SetStatus(offer, OfferStatus::Finished);
    } else {
        // The data was already cleared on entering AwaitingIsland.
        LaunchOrRest(offer, false);
    }
    return true;
}

bool OffersService::StepActive(BaseOfferProcessor& offer, OfferProcessMode mode) {
    const OfferCommonConfig& config = offer.Config();
    // Reaching the expiration date exactly already ends the run. A one-time offer ends at a
    // restart whatever its date.
    if ((mode == OfferProcessMode::Restart && config.OneTime()) || _time.Current() >= offer.Data().ExpirationDate) {
        // The player may still take an offer whose window is open: that is its last show.
        const bool isLookedAt = !config.OneTime() && _windows->IsOfferWindowOpened(offer.Id());
        // While the id is in this set, StepWaitingLastShow doesn't move the offer on.
        if (isLookedAt) _awaitingLastWindowCloseOffers.insert(offer.Id());
        SetStatus(offer, isLookedAt ? OfferStatus::WaitingLastShow : OfferStatus::Rewards);
        return true;
    }
    const bool isDue = config.ShowOnEveryStart || !offer.Data().Showed;
    // The insertion must stay last in the condition: it marks the offer as shown, which is right
    // only if the other checks have passed. A Default pass opens no window here.
    if (mode != OfferProcessMode::Default && isDue && RunsHere(offer) &&
        _shownOnRestartOffers.insert(offer.Id()).second)
        Show(offer, OfferPopupShowType::Start);
    return false;
}

// A one-time offer that hasn't been shown gets its window at a restart and stays in this status.
// If it was shown and is still here at a restart, it counts as declined. In other cases the offer
// waits until it can be completed.
bool OffersService::StepRewards(BaseOfferProcessor& offer, OfferProcessMode mode) {
    if (mode == OfferProcessMode::Restart && offer.Config().OneTime()) {
        if (!offer.Data().Showed) {
            if (!_shownOnRestartOffers.contains(offer.Id())) Show(offer, offer.RuntimeData.ShowType);
            return false;
        }
        offer.HandlePurchaseReject();
        offer.RequestStop();
    }
    if (!offer.CanBeCompleted()) return false;
    if (CanBeShowedOnFinish(offer)) {
        SetStatus(offer, OfferStatus::LastShow);
    } else {
        FinishOrRest(offer);
    }
    return true;
}

bool OffersService::StepCooldown(BaseOfferProcessor& offer) {
    // In this status ExpirationDate is the end of the rest, as written by EnterCooldown, and not
    // the end of a run.
    if (_time.Current() < offer.Data().ExpirationDate) return false;
    bool byTrigger = offer.Config().RepeatingByTrigger;
    SetStatus(offer, byTrigger ? OfferStatus::AwaitingTrigger : OfferStatus::AwaitingStart);
    // Sent after the status change, so that listeners find the offer already waiting for its
    // trigger.
    if (byTrigger) _events.Trigger<OfferAwaitingTriggerEvent>(offer.Id());
    return true;
}

bool OffersService::StepLastShow(BaseOfferProcessor& offer) {
    if (!RunsHere(offer)) return false;
    // If the id is already in the set, a last window is being waited for and no second one is
    // queued.
    if (_awaitingLastWindowCloseOffers.insert(offer.Id()).second) Show(offer, OfferPopupShowType::LastShow);
    SetStatus(offer, OfferStatus::WaitingLastShow);
    return true;
}

bool OffersService::StepWaitingLastShow(BaseOfferProcessor& offer, OfferProcessMode mode) {
    if (_awaitingLastWindowCloseOffers.contains(offer.Id())) return false;
    // The game was closed while the window was open. If the offer has a last show, the player still gets it.
    if (mode == OfferProcessMode::Restart && CanBeShowedOnFinish(offer)) {
        SetStatus(offer, OfferStatus::LastShow);
    } else {
        FinishOrRest(offer);
    }
    return true;
}

void OffersService::StepFinished(BaseOfferProcessor& offer) {
    std::vector<std::string>& completed = _section.Data->CompletedOffers;
    // Keeps the list free of duplicates when a finished offer is stepped more than once.
    if (std::ranges::count(completed, offer.Id()) == 0) completed.push_back(offer.Id());
    _state.IsDirty = true;
    _events.Trigger<OfferEndedEvent>(offer.Id());
}

// Starts a run if the schedule allows it now, otherwise sends the offer to Cooldown. Either way
// the status changes, which callers rely on when they return true.
void OffersService::LaunchOrRest(BaseOfferProcessor& offer, bool clearsData) {
    BaseOfferData& record = offer.Data();
    DateTime now = _time.Current();
    // The first launch anchors the schedule, so later launches keep it. DateTime::Least() stands
    // for a time that hasn't been set.
    if (record.LaunchesCount == 0 || record.FirstLaunchTime == DateTime::Least()) record.FirstLaunchTime = now;
    auto [canLaunch, expiration] = ActivateableUtils::CanLaunchNow(offer.Config(), record.FirstLaunchTime, now);
    if (!canLaunch) return EnterCooldown(offer);
    if (clearsData) offer.ClearData();
    ActivateInternal(offer, expiration);
}

// The date and the count are written before the status, so the record is complete once it is
// Active. Away from its island the offer starts without a window and isn't marked as shown, which
// leaves the window to StepActive.
void OffersService::ActivateInternal(BaseOfferProcessor& offer, DateTime expiration) {
    BaseOfferData& record = offer.Data();
    record.ExpirationDate = expiration;
    ++record.LaunchesCount;
    SetStatus(offer, OfferStatus::Active);
    if (RunsHere(offer)) {
        // The count already includes this launch: 1 means the first one, and 2 or more a repeat.
        Show(offer, record.LaunchesCount == 1 ? OfferPopupShowType::Initial : OfferPopupShowType::Start);
        _shownOnRestartOffers.insert(offer.Id());
    }
    _events.Trigger<OfferLaunchedEvent>({offer.Id(), offer.Config().Duration > 0});
    for (IOfferModifier& modifier : _modifiers) modifier.OnActivation(offer.Id());
}

void OffersService::FinishOrRest(BaseOfferProcessor& offer) {
    if (offer.ReadyToFinish()) return SetStatus(offer, OfferStatus::Finished);
    EnterCooldown(offer);
    _events.Trigger<OfferCooldownEvent>(offer.Id());
}

void OffersService::EnterCooldown(BaseOfferProcessor& offer) {
    BaseOfferData& record = offer.Data();
    // The old ExpirationDate, the end of the run, goes into the calculation before the end of the
    // rest replaces it. A second call would start from the wrong date.
    record.ExpirationDate = ActivateableUtils::GetRealCooldownTime(offer.Config(), record.FirstLaunchTime,
                                                                   record.ExpirationDate, _time.Current());
    SetStatus(offer, OfferStatus::Cooldown);
}

void OffersService::SetStatus(BaseOfferProcessor& offer, OfferStatus status) {
    // The result isn't awaited, yet ProcessOffers reads the status again right after the step. The
    // command must therefore have been applied when this returns.
    _commands.Execute(SetOfferStatusCommand{offer.SharedData(), status}).Forget();
}

void OffersService::Show(BaseOfferProcessor& offer, OfferPopupShowType why) {
    // Kept with the offer because StepRewards passes the same reason on when it shows the window
    // again.
    offer.RuntimeData.ShowType = why;
    _windows->ShowOfferPopUp(offer.Id(), offer.Config().Type, true);
}

bool OffersService::RunsHere(const BaseOfferProcessor& offer) const {
    return offer.Config().RunsOn(_mapLevels.GetLevelType());
}

// An empty group never conflicts. If one of two offers in a group is Active, the other can't
// launch until the first reaches Cooldown or Finished, as waiting and resting offers don't occupy
// the group.
bool OffersService::HasActiveOfferWithOfferGroup(const std::string& group) const {
    return !group.empty() && std::ranges::any_of(_processors, [&group](const auto& entry) {
        using enum OfferStatus;
        OfferStatus status = entry.second->Data().Status;
        return entry.second->Config().OfferGroup == group &&
               (status == Active || status == Rewards || status == LastShow || status == WaitingLastShow);
    });
}

// No last show is due during a purchase, or while the offer's window is open anyway.
bool OffersService::CanBeShowedOnFinish(const BaseOfferProcessor& offer) const {
    return !offer.IsPurchaseInProgress && offer.CanBeShowedOnFinish() && offer.Config().ShowOnFinish &&
           !_windows->IsOfferWindowOpened(offer.Id());
}

}  // namespace game
