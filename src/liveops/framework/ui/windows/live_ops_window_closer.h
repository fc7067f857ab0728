#pragma once

#include <string>

#include "engine/scene/component.h"

namespace game {

class BaseLiveOpsProcessor;
class ILiveOpsesService;
class UiWindowBase;

// Closes a window when its live op's time is up, or it has stopped running.
class LiveOpsWindowCloser final : public engine::Component, public engine::IUpdated {
public:
    void Construct(ILiveOpsesService& liveOpses) { _liveOpses = &liveOpses; }
    void Init(const std::string& id);
    void Init(const BaseLiveOpsProcessor& processor) { _processor = &processor; }
    void OnUpdate() override;

    RECORD_FROM(engine::Component, LiveOpsWindowCloser, _window)

private:
    engine::Ref<UiWindowBase> _window;
    const ILiveOpsesService* _liveOpses = nullptr;
    const BaseLiveOpsProcessor* _processor = nullptr;
};

}  // namespace game
