#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/tasks/task.h"
#include "map/view/areas/level_area_view.h"

namespace engine {
class ParticleSystem;
}

namespace game {

class AreaAirShips;
class ICommandsProcessor;
class ITwistedAreaServiceAdapter;
class PaidAreaView;
class ParkHealingLiveOpsService;

// The view of the park's area that an airship offers. The offer is there while an event runs, and always once the park
// is healed.
class TwistedPaidLevelAreaView final : public LevelAreaView {
public:
    void Construct(IEventRouter& events, ICommandsProcessor& commands, AreaAirShips& airShips,
                   ParkHealingLiveOpsService& parkEvents, ITwistedAreaServiceAdapter& park);

    // Brings the airship, or sends it away.
    void UpdateLevelViewObjects() override;

private:
    void OnInit() override;
    void OnStarted() override { UpdateLevelViewObjects(); }
    void CreateBubble() override;
    void OnUnlocked() override;
    void OnLiveOps(const std::string& id);
    engine::Task<> UpdateAreaStatus(std::shared_ptr<game::Area> area, bool isEventRunning);

    std::vector<engine::Ref<engine::ParticleSystem>> unlockParticles;

    IEventRouter* _events = nullptr;
    ICommandsProcessor* _commands = nullptr;
    AreaAirShips* _airShips = nullptr;
    const ParkHealingLiveOpsService* _parkEvents = nullptr;
    const ITwistedAreaServiceAdapter* _park = nullptr;
    engine::Ref<PaidAreaView> _purchaseAirShip;

    RECORD_FROM(LevelAreaView, TwistedPaidLevelAreaView, unlockParticles)
};

}  // namespace game
