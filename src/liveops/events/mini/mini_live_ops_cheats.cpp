#include "liveops/events/mini/mini_live_ops_cheats.h"

#include "engine/log/log.h"
#include "engine/strings/strings.h"
#include "liveops/events/mini/mini_live_ops_service.h"

namespace game {

using namespace engine;

namespace {

std::vector<MiniLiveOpsProcessor*> ActiveEvents(const MiniLiveOpsService& service) {
    std::vector<MiniLiveOpsProcessor*> active = service.Processors();
    std::erase_if(active, [&service](const auto* event) { return !service.IsActive(event->Id()); });
    return active;
}

std::string IdsOf(const std::vector<MiniLiveOpsProcessor*>& events) {
    std::vector<std::string> ids;
    for (const MiniLiveOpsProcessor* event : events) ids.push_back(event->Id());
    return Join(ids, "\n");
}

}  // namespace

void MiniLiveOpsCheats::Describe(CheatPage<MiniLiveOpsCheats>& page) {
    page.Operation("Add Score To All Active", &MiniLiveOpsCheats::AddScoreToAllActive, {{"score"}});
    page.Operation("Add Score", &MiniLiveOpsCheats::AddScore, {{"miniLiveOpsId"}, {"score"}});
}

void MiniLiveOpsCheats::AddScoreToAllActive(int score) {
    const std::vector<MiniLiveOpsProcessor*> active = ActiveEvents(Service<MiniLiveOpsService>());
    if (active.empty()) return LogInfo("No one MiniLiveOpses is started now.");
    for (MiniLiveOpsProcessor* event : active) event->ProgressCalculator.AddProgress(score);
    LogInfo("Added scores to active MiniLiveOpses: \n" + IdsOf(active));
}

void MiniLiveOpsCheats::AddScore(const std::string& miniLiveOpsId, int score) {
    const MiniLiveOpsService& service = Service<MiniLiveOpsService>();
    MiniLiveOpsProcessor* event = service.TryGetProcessor(miniLiveOpsId);
    if (!event) return LogError("Can't fiend MiniLiveOps with " + miniLiveOpsId + " id!");
    if (service.IsActive(miniLiveOpsId)) {
        event->ProgressCalculator.AddProgress(score);
        return;
    }
    const std::vector<MiniLiveOpsProcessor*> active = ActiveEvents(service);
    LogError("MiniLiveOps with " + miniLiveOpsId + " id is inactive! " +
             (active.empty() ? "No one MiniLiveOpses is started now." : "Now is active: \n" + IdsOf(active)));
}

}  // namespace game
