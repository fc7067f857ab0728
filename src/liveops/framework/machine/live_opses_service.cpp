/*
 * Keeps a processor for each known live op and drives them all through the status machine.
 * Initialize rebuilds processors from the saved records; Activate adds new ones. Map loads,
 * activations, closed windows and a finished lesson all end in Process, which runs one pass at a
 * time. A pass walks the records again and again, one step of LiveOpsSteps for each visit, until
 * nothing changes. Records and processors are separate: a record can lack a processor after a
 * failure, and a processor outlives the record of a finished live op.
 */
#include "liveops/framework/machine/live_opses_service.h"

#include <algorithm>
#include <utility>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/tasks/wait.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/ui_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/live_ops_kinds.h"
#include "liveops/framework/machine/activateable_utils.h"
#include "liveops/framework/machine/i_live_ops_windows.h"
#include "liveops/framework/machine/live_ops_calendar.h"
#include "liveops/framework/machine/status_commands.h"
#include "services/analytics/analytics_service.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"
#include "tutorial/assets/tutorial_info.h"

namespace game {

using namespace engine;

namespace {

// A correct calendar takes about ten walks. A faulty one must not freeze the game.
constexpr int kMostWalksInAPass = 200;
// This lesson pays what the player left unclaimed. A park event can't be completed before it has finished.
constexpr std::string_view kParkLastRewardsTutorial = "TPL";

bool WaitsForLaunch(const BaseLiveOpsData& data) {
    return data.Status == LiveOpsStatus::AwaitingStart || data.Status == LiveOpsStatus::AwaitingTrigger;
}

bool IsClosing(const BaseLiveOpsData& data) {
    return data.Status == LiveOpsStatus::LastShow || data.Status == LiveOpsStatus::WaitingLastShow;
}

}  // namespace

LiveOpsesService::LiveOpsesService(LiveOpsCalendar& calendar, LiveOpsKinds& kinds, LiveOpsSteps& steps,
                                   ILiveOpsWindows& windows, LiveOpsDataProvider& section, ITimeService& time,
                                   ICommandsProcessor& commands, IEventRouter& events, AnalyticsService& analytics,
                                   GameState& state)
    : _calendar(calendar),
      _kinds(kinds),
      _steps(steps),
      _windows(windows),
      _section(section),
      _time(time),
      _commands(commands),
      _events(events),
      _analytics(analytics),
      _state(state) {}

LiveOpsesService::~LiveOpsesService() = default;

void LiveOpsesService::Initialize() {
    // Must come first, because TryRestore reads each record without a test for null.
    std::erase(Records(), nullptr);
    // Backwards, so that an erasure doesn't shift the records still to be visited. Of two records
    // with the same id, the later one in the list is therefore kept.
    for (size_t i = Records().size(); i-- > 0;) {
        if (!TryRestore(Records()[i])) Records().erase(Records().begin() + i);
    }
    _events.Get<WindowClosedEvent>()
        .Subscribe([this](UiWindowBase& window) { OnWindowClosed(window); })
        .AddTo(_subscriptions);
    _events.Get<TutorialFinishedEvent>()
        .Filter([](const TutorialInfo& tutorial) { return tutorial.ID == kParkLastRewardsTutorial; })
        .Subscribe([this] { Process(LiveOpsProcessMode::Default); })
        .AddTo(_subscriptions);
}

// Returns whether the record stays in the save, which isn't the same as whether the live op runs.
bool LiveOpsesService::TryRestore(const std::shared_ptr<BaseLiveOpsData>& record) {
    if (FindProcessor(record->ID)) {
        ReportDuplicate(*record);
        return false;
    }
    const LiveOpsConfig* config = _calendar.Find(record->ID);
    if (!config) {
        LogError("LiveOps config with id " + record->ID + " not found, was removed from list");
        return false;
    }
    try {
        if (InitProcessor(*config, record)) return true;
    } catch (...) {
        // The record is kept although its live op can't run: the progress isn't lost, and the next
        // start of the game tries again. Until then HasRecord stops Activate from creating a
        // second record.
        LetRest(*config);
        return true;
    }
    LogError(Format("LiveOps {0} was saved as another kind than {1}, removed from list.", record->ID, config->Type));
    return false;
}

void LiveOpsesService::ReportDuplicate(const BaseLiveOpsData& record) {
    LogError("LiveOps " + record.ID + " is a duplicate, removed from list.");
    // Negative when the duplicate's time has already run out.
    int secondsLeft = ActivateableUtils::WholeSecondsUntil(record.ExpirationTime, _time.Current());
    _analytics.SendLiveOpsEvent(record.ID, "remove_duplicate", "remove_duplicate", secondsLeft,
                                record.CurrentLaunchTime);
}

// A null record means a new live op with fresh data. Returns null only when a given record doesn't
// suit the processor; a new live op yields a processor or an exception, which is why Activate uses
// the result untested.
BaseLiveOpsProcessor* LiveOpsesService::InitProcessor(const LiveOpsConfig& config,
                                                      std::shared_ptr<BaseLiveOpsData> record) {
    ILiveOpsService& kind = _kinds.Of(config.Type);
    std::unique_ptr<BaseLiveOpsProcessor> made = kind.CreateProcessor(config);
    BaseLiveOpsProcessor& liveOp = *made;
    if (!record) {
        liveOp.CreateData();
    } else if (!liveOp.SetData(std::move(record))) {
        kind.RemoveProcessor(liveOp);
        return nullptr;
    }
    // Stored before Build and Init, so that LetRest can find and remove the processor if one of
    // them throws. The reference stays valid, as only the ownership moves.
    _processors[config.Id] = std::move(made);
    liveOp.Build();
    // Normally Launch calls Init, but a run restored in the middle or at its closing window
    // doesn't pass through Launch again.
    if (liveOp.IsRunning() || IsClosing(liveOp.Data())) liveOp.Init();
    return &liveOp;
}

// Call this only from a catch block, since it logs the exception being handled.
void LiveOpsesService::LetRest(const LiveOpsConfig& config) {
    LogException(std::current_exception(), config.Id + " can't run, and rests");
    const auto* built = _processors.Find(config.Id);
    // The failure came before the processor was stored, so there is nothing to take back.
    if (!built) return;
    // The kind service has to let go of the processor before Remove destroys it.
    _kinds.Of(config.Type).RemoveProcessor(**built);
    _processors.Remove(config.Id);
}

void LiveOpsesService::ProcessMapLoaded(bool isRestart) {
    Process(isRestart ? LiveOpsProcessMode::Restart : LiveOpsProcessMode::MapChange);
}

// After an absence, houses hand over one product in each frame. This waits for them, so that the points are counted
// before events end or begin.
Task<> LiveOpsesService::CountWork(Ref<LiveOpsesService> self) {
    constexpr int kFrames = 90;
    // A counter and not a flag, because a second wait may begin before the first is over; live ops
    // are held back until the last one ends.
    ++self->_catchUps;
    for (int frame = 0; frame < kFrames; ++frame) co_await NextFrame();
    // The service may have been destroyed during the wait.
    if (!self) co_return;
    // Lowered before the pass, which would otherwise still hold back the live ops it is meant to
    // move.
    --self->_catchUps;
    self->Process(LiveOpsProcessMode::Default);
}

void LiveOpsesService::Activate(std::string_view id) {
    const LiveOpsConfig* config = _calendar.Find(id);
    if (!config) return;
    if (BaseLiveOpsProcessor* known = FindProcessor(id)) {
        // A known live op reacts to its triggers only if it repeats by trigger and is waiting for
        // that; otherwise a repeated activation does nothing.
        if (config->RepeatingByTrigger && _steps.TryLaunchAwaitingTrigger(*known)) Process(LiveOpsProcessMode::Default);
        return;
    }
    // A record without a processor belongs to a live op that failed to start, and must not be
    // doubled.
    if (HasRecord(id) || IsGroupTagTaken(*config) || IsCompleted(id)) return;
    try {
        // The record is added only after the processor was built without an exception, so a failed
        // activation leaves nothing in the save.
        Records().push_back(InitProcessor(*config, nullptr)->SharedData());
    } catch (...) {
        return LetRest(*config);
    }
    Process(LiveOpsProcessMode::Default);
}

// Forces a run until the given time. The live op needs a processor already, so for bound ones
// Activate is called first; if that yields none, the nested call returns at once.
void LiveOpsesService::ActivateInternal(std::string_view id, DateTime expiration) {
    BaseLiveOpsProcessor* liveOp = FindProcessor(id);
    if (!liveOp) return;
    // The live op may be marked as finished for good.
    std::erase(_section.Data->CompletedLiveOpses, id);
    // RunPass removes the record of a finished live op but not its processor, so the data may have
    // to be put back into the save.
    if (std::ranges::count(Records(), liveOp->SharedData()) == 0) Records().push_back(liveOp->SharedData());
    // Comes before RunUntil, which doesn't check whether the group is taken.
    EndOthersOfGroup(*liveOp);
    _steps.RunUntil(*liveOp, expiration);
    for (const std::string& bound : liveOp->Config().BindedActivatables) {
        Activate(bound);
        ActivateInternal(bound, expiration);
    }
}

void LiveOpsesService::EndOthersOfGroup(const BaseLiveOpsProcessor& liveOp) {
    const std::string& group = liveOp.Config().LiveOpsGroup;
    if (group.empty()) return;
    // Collected first, because completing a live op raises events, and their handlers may add
    // processors during the loop.
    std::vector<BaseLiveOpsProcessor*> others;
    for (const auto& [id, other] : _processors) {
        if (other.get() != &liveOp && other->IsRunning() && other->Config().LiveOpsGroup == group)
            others.push_back(other.get());
    }
    // Only one step, because a whole pass could start the next live op of the group.
    for (BaseLiveOpsProcessor* other : others) {
        Complete(other->Id());
        _steps.Step(*other, LiveOpsProcessMode::Default, _processors);
    }
}

// Unlike LiveOpsGroup, the tag is taken by any live op that has a processor, running or not.
bool LiveOpsesService::IsGroupTagTaken(const LiveOpsConfig& config) const {
    return !config.GroupTag.empty() && std::ranges::any_of(_processors, [&config](const auto& other) {
        return other.second->Config().GroupTag == config.GroupTag;
    });
}

bool LiveOpsesService::HasRecord(std::string_view id) const {
    return std::ranges::count(Records(), id, &BaseLiveOpsData::ID) > 0;
}

bool LiveOpsesService::IsCompleted(std::string_view id) const {
    return std::ranges::count(_section.Data->CompletedLiveOpses, id) > 0;
}

void LiveOpsesService::MarkDeactivated(std::string_view id) {
    BaseLiveOpsProcessor* liveOp = FindProcessor(id);
    if (!liveOp) return;
    // Doesn't stop the present run. ReadyToFinish reads it, so the live op goes to Finished at the
    // end of that run instead of resting.
    liveOp->Data().IsDeactivated = true;
    _state.IsDirty = true;
}

void LiveOpsesService::Complete(std::string_view id) {
    BaseLiveOpsProcessor* liveOp = FindProcessor(id);
    if (!liveOp || !liveOp->IsRunning()) return;
    _steps.SetStatus(*liveOp, LiveOpsStatus::Rewards);
    // Starts no pass itself. The mark makes Visit report a change in the next one, even if the
    // step from Rewards isn't possible yet.
    liveOp->Data().IsDirty = true;
}

void LiveOpsesService::MarkShouldPlayLastChance(std::string_view id) {
    BaseLiveOpsProcessor* liveOp = FindProcessor(id);
    if (!liveOp || liveOp->Data().ShouldPlayLastChance) return;
    _commands.Execute(MarkLiveOpsForLastChanceCommand{liveOp->SharedData()}).Forget();
}

void LiveOpsesService::SetUntold(std::string_view id, LiveOpsStatus stage) {
    BaseLiveOpsProcessor* liveOp = FindProcessor(id);
    // Setting the same stage again doesn't cause another save.
    if (!liveOp || std::exchange(liveOp->Data().Untold, stage) == stage) return;
    _state.IsDirty = true;
}

BaseLiveOpsProcessor* LiveOpsesService::GetActiveProcessor(LiveOpsType type) const {
    // If several of one type run, the first in the order of the map is returned.
    for (const auto& [id, liveOp] : _processors) {
        if (liveOp->Config().Type == type && liveOp->IsRunning()) return liveOp.get();
    }
    return nullptr;
}

BaseLiveOpsProcessor* LiveOpsesService::FindProcessor(std::string_view id) const {
    const auto* found = _processors.Find(id);
    return found ? found->get() : nullptr;
}

// Steps can call back into this function, for example when a launch activates another live op. If
// Activate asks for a Default pass during a Restart pass, the queue holds both, the inner call
// returns, and the outer loop runs Default afterwards.
void LiveOpsesService::Process(LiveOpsProcessMode mode) {
    _processQueue.push_back(mode);
    if (_processQueue.size() > 1) return;
    // The mode stays in the queue until its pass is over, since that is how a nested call sees
    // that one is under way.
    for (; !_processQueue.empty(); _processQueue.pop_front()) {
        try {
            RunPass(_processQueue.front());
        } catch (...) {
            // Caught here so that the mode is still removed; a leftover would make each later call
            // return without a pass.
            LogException(std::current_exception());
        }
    }
}

void LiveOpsesService::RunPass(LiveOpsProcessMode mode) {
    int walks = 1;
    while (WalkRecords(mode)) {
        // Two hundred walks are allowed; if the last of them still changed something, the pass is
        // given up and the error logged.
        if (++walks <= kMostWalksInAPass) continue;
        LogError("The live ops don't come to rest: check their Duration and Cooldown.");
        break;
    }
    // Done after the walks, which go through the records by index. Being listed as completed is
    // required, so that Activate won't create the live op anew once its record is gone.
    std::erase_if(Records(), [this](const auto& record) {
        return record->Status == LiveOpsStatus::Finished && IsCompleted(record->ID);
    });
}

bool LiveOpsesService::WalkRecords(LiveOpsProcessMode mode) {
    bool hasChanged = false;
    // By index: a launch may activate another live op.
    for (size_t i = 0; i < Records().size(); ++i) {
        if (BaseLiveOpsProcessor* liveOp = FindProcessor(Records()[i]->ID)) hasChanged |= Visit(*liveOp, mode);
    }
    return hasChanged;
}

// Returns true if the live op changed in any way, which makes RunPass walk once more.
bool LiveOpsesService::Visit(BaseLiveOpsProcessor& liveOp, LiveOpsProcessMode mode) {
    if (TryStep(liveOp, mode)) {
        // It can launch at once, unless it has bound live ops: these have to leave their cooldown first.
        if (WaitsForLaunch(liveOp.Data()) && liveOp.Config().BindedActivatables.empty()) Visit(liveOp, mode);
        return true;
    }
    // The mark is cleared as it is read, so the visit below doesn't repeat because of the same
    // mark.
    if (!std::exchange(liveOp.Data().IsDirty, false)) return false;
    _state.IsDirty = true;  // so that IsDirty is saved as false
    Visit(liveOp, mode);
    return true;
}

// A live op that takes a step gets no news of the restart or map in this walk, but in a later one,
// when it stays put. As a pass can have several such walks, OnGameRestart and OnLevelLoaded may be
// called more than once in it.
bool LiveOpsesService::TryStep(BaseLiveOpsProcessor& liveOp, LiveOpsProcessMode mode) {
    try {
        if (!AwaitsWork(liveOp) && _steps.Step(liveOp, mode, _processors)) return true;
        if (mode != LiveOpsProcessMode::Default) _steps.TellAgain(liveOp);
        if (mode == LiveOpsProcessMode::Restart) liveOp.OnGameRestart();
        if (mode == LiveOpsProcessMode::MapChange) liveOp.OnLevelLoaded();
    } catch (...) {
        // Counts as no change, so a live op that keeps failing doesn't keep the pass going or stop
        // the others.
        LogException(std::current_exception(), liveOp.ToText());
    }
    return false;
}

// Holds back steps while CountWork is waiting, for live ops that count work. One that is active
// with time left needn't wait, since its run isn't about to end.
bool LiveOpsesService::AwaitsWork(const BaseLiveOpsProcessor& liveOp) const {
    if (_catchUps == 0 || !liveOp.CountsWork()) return false;
    const bool runsOn = liveOp.Data().Status == LiveOpsStatus::Active && liveOp.GetRemainingTime() > 0;
    // Closing windows, and events that begin only at a start of the game, need the pass of the start itself.
    const bool needsThisPass = IsClosing(liveOp.Data()) || liveOp.HasParam(LiveOpsParams::ShowOnRestart);
    return !runsOn && !needsThisPass;
}

void LiveOpsesService::OnWindowClosed(const UiWindowBase& window) {
    const BaseLiveOpsProcessor* liveOp = FindProcessor(_windows.LiveOpIdOf(window));
    if (!liveOp) return;
    // The order matters: a window closed by a travel must stay awaited, so StopAwaiting isn't
    // called for it.
    const bool hasSeenTheEnd = !_windows.WasLeftBehind(window) && _windows.StopAwaiting(liveOp->Id());
    // StepRewards doesn't go on while a window of the live op is open, so closing that window has
    // to start a new pass.
    if (hasSeenTheEnd || liveOp->Data().Status == LiveOpsStatus::Rewards) Process(LiveOpsProcessMode::Default);
}

}  // namespace game
