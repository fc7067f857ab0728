#pragma once

#include <string>

#include "engine/scene/component.h"

namespace game {

class BaseLiveOpsProcessor;
class ILiveOpsesService;
class UiWindowBase;

// Closes a window when its live op's time is up, or it has stopped running. Its owner calls Init at each opening.
class LiveOpsWindowCloser final : public engine::Component {
public:
    void Construct(ILiveOpsesService& liveOpses) { _liveOpses = &liveOpses; }
    void Init(const std::string& id);
    void Init(const BaseLiveOpsProcessor& processor);

    RECORD_FROM(engine::Component, LiveOpsWindowCloser, _window)

private:
    engine::Ref<UiWindowBase> _window;
    const ILiveOpsesService* _liveOpses = nullptr;
};

}  // namespace game
