/*
 * Debug operations that start an event, report its state and add progress to the shows. Describe
 * registers them with their default arguments, and each operation gets its services through
 * Service<T>() when it is called. GetLiveOpsInfo joins what the save and the triggers hold into
 * one note.
 */
#include "liveops/framework/live_ops_cheats.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "liveops/events/tour/pelko_show_service.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/machine/live_opses_service.h"
#include "liveops/framework/triggers/composite_trigger.h"
#include "liveops/framework/triggers/triggers_processor.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/live_ops_configs.h"
#include "save/sections/live_ops_data.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

void LiveOpsCheats::Describe(CheatPage<LiveOpsCheats>& page) {
    page.Operation("Start Live Ops", &LiveOpsCheats::StartLiveOps, {{"id"}, {"duration", 0}});
    page.Operation("Get LiveOps Info", &LiveOpsCheats::GetLiveOpsInfo, {{"id"}});
    page.Operation("Add Pelko Show Fuel", &LiveOpsCheats::AddPelkoShowFuel, {{"count", 10}});
}

void LiveOpsCheats::StartLiveOps(const std::string& id, int duration) {
    LiveOpsesService& liveOpses = Service<LiveOpsesService>();
    // Comes first because TryGetProcessor returns null until the live op is activated. An unknown
    // id is ignored here, so the null check below reports it.
    liveOpses.Activate(id);
    const BaseLiveOpsProcessor* liveOp = liveOpses.TryGetProcessor(id);
    if (!liveOp) return LogError("Failed to activate live ops service.");
    // With a Duration of 3600 in the config, an argument of 0 gives 3600 seconds and one of 60
    // gives 60.
    TimeSpan time = TimeSpan::FromSeconds(duration == 0 ? liveOp->Config().Duration : duration);
    liveOpses.ActivateInternal(id, Service<ITimeService>().Current() + time);
}

void LiveOpsCheats::GetLiveOpsInfo(const std::string& id) {
    // A missing config ends the report; a missing record or trigger below only adds a line to it.
    if (!Service<IConfigManager>().Get<LiveOpsConfig>(id))
        return LogError("LiveOps config " + id + " could not be found.");

    const LiveOpsData& saved = *Service<LiveOpsDataProvider>().Data;
    std::string report;
    if (std::ranges::count(saved.CompletedLiveOpses, id) > 0) report += "LiveOps " + id + " is completed.\n";
    auto found = std::ranges::find(saved.LiveOpsesData, id, &BaseLiveOpsData::ID);
    if (found != saved.LiveOpsesData.end()) {
        const BaseLiveOpsData& data = **found;
        // Here active means only that the save has a record; the stage is in Status, which may
        // also be Cooldown.
        report +=
            Format("LiveOps {0} is active. Status = {1}, ExpirationDate = {2}, ", id, data.Status, data.ExpirationTime);
        report += Format("LaunchesCount = {0}, FirstLaunchTime = {1}, ", data.LaunchesCount, data.FirstLaunchTime);
        report +=
            Format("Deactivated = {0}, ShouldPlayLastChance = {1}, ", data.IsDeactivated, data.ShouldPlayLastChance);
        report += Format("LastChanceUsed = {0}, FinishReminderShowed = {1}\n", data.LastChanceUsed,
                         data.FinishReminderShowed);
    } else {
        report += "LiveOps " + id + " is not found in list of live ops.\n";
    }
    const CompositeTrigger* trigger = Service<TriggersProcessor>().GetActivateableTrigger(id);
    report += trigger ? trigger->CollectTriggersInfo() : "Trigger for LiveOps " + id + " is not found!";
    Note(report + "\n");
}

void LiveOpsCheats::AddPelkoShowFuel(int count) {
    // Each playable show gets the whole count: two shows and a count of 10 make 10 for each.
    for (PelkoShowProcessor* show : Service<PelkoShowService>().PlayableProcessors()) show->AddProgress(count);
}

}  // namespace game
