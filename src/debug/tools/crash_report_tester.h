#pragma once

#include "engine/scene/component.h"

namespace game {

// Throws about once a second while it is active, for the crash reports to catch.
class CrashReportTester final : public engine::Component, public engine::IUpdated {
public:
    bool IsActive = false;
    RECORD_FROM(engine::Component, CrashReportTester)

private:
    void OnUpdate() override;

    int _framesLeft = 0;
};

}  // namespace game
