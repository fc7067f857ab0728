#pragma once

#include <vector>

#include "debug/tools/debug_elements.h"

namespace game {

class IFloatingTiming;
class ITimeService;

// The game's clock, with what cheats have added to it.
class TimeDebugView final : public DebugOverlay, public engine::IUpdated {
public:
    void Construct(ITimeService& timeService) { _timeService = &timeService; }

private:
    void OnEnabled() override;
    void OnUpdate() override;

    std::vector<engine::Ref<TextDebugView>> texts;
    RECORD_FROM(DebugOverlay, TimeDebugView, texts)

    ITimeService* _timeService = nullptr;
};

// When the next floating gifts come.
class FloatingDebugView final : public DebugOverlay, public engine::IUpdated {
public:
    void Construct(ITimeService& timeService, IFloatingTiming& floatingService);

private:
    void OnEnabled() override;
    void OnUpdate() override;

    std::vector<engine::Ref<TextDebugView>> texts;
    RECORD_FROM(DebugOverlay, FloatingDebugView, texts)

    ITimeService* _timeService = nullptr;
    IFloatingTiming* _floatingService = nullptr;
};

}  // namespace game
