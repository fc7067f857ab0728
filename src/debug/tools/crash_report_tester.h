#pragma once

#include "engine/scene/component.h"

namespace game {

// While it is active, it throws about once a second, to test the crash reports.
class CrashReportTester final : public engine::Component, public engine::IUpdated {
public:
    bool IsActive = false;
    RECORD_FROM(engine::Component, CrashReportTester)

private:
    void OnUpdate() override;

    int _framesLeft = 0;
};

}  // namespace game
