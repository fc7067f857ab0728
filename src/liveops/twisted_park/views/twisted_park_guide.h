#pragma once

#include "liveops/twisted_park/i_twisted_park_guide.h"

namespace game {

class UIService;

class TwistedParkGuide final : public ITwistedParkGuide {
public:
    explicit TwistedParkGuide(UIService& ui) : _ui(ui) {}

    void ExplainEvent(const BaseLiveOpsProcessor& event, EntityPtr source, std::function<void()> onExplained,
                      int priority) override;
    void PointToHealingItem(EntityPtr item) override;

private:
    UIService& _ui;
};

}  // namespace game
