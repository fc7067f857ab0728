#pragma once

#include "liveops/framework/triggers/base_trigger.h"

namespace game {

class IConfigManager;

// Holds from the launch of the live op that its owner is bound to until the owner itself ends.
class BindedLiveOpsTrigger final : public BaseTrigger {
public:
    BindedLiveOpsTrigger(const TriggerSetup& setup, IConfigManager& configs) : BaseTrigger(setup), _configs(configs) {}
    void Init() override;

private:
    bool Holds() const override { return _isBound; }
    template <class Event>
    void SetBoundOn(bool isBound);

    const IConfigManager& _configs;
    bool _isBound = false;
};

}  // namespace game
