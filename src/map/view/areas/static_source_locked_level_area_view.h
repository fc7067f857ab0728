#pragma once

#include "map/view/areas/level_area_view.h"

namespace game {

class AreaUnlockHelp;

// The view of an area that is unlocked when a rock or stump is removed. It has no bubble.
class StaticSourceLockedLevelAreaView final : public LevelAreaView {
public:
    void Construct(AreaUnlockHelp& help) { _help = &help; }
    void ShowUnlockHelp() override;

private:
    AreaUnlockHelp* _help = nullptr;

    RECORD_FROM(LevelAreaView, StaticSourceLockedLevelAreaView)
};

}  // namespace game
