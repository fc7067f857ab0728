/*
 * Declares the guide that turns moments of a park event into UI sequences; it holds no state but a
 * reference to the UIService, which must outlive it.
 */
#pragma once

#include "liveops/twisted_park/i_twisted_park_guide.h"

namespace game {

class UIService;

class TwistedParkGuide final : public ITwistedParkGuide {
public:
    explicit TwistedParkGuide(UIService& ui) : _ui(ui) {}

    void ExplainEvent(ParkHealingLiveOpsProcessor& event, EntityPtr source, int priority) override;
    void SayThatItIsOver(const ParkHealingLiveOpsProcessor& event) override;
    void PointToHealingItem(EntityPtr item) override;

private:
    UIService& _ui;
};

}  // namespace game
