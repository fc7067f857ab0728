#pragma once

#include "simulation/requests/view_destroy_methods.h"

namespace game {

struct MergeSystemSettings;

// Plays how a view disappears. In each case its object is destroyed at the end.
struct ViewDestroyer {
    GameEntityView& View;
    const MergeSystemSettings& MergeSettings;

    void Perform(const InstantDestroyMethod&) const;
    void Perform(const DelayDestroyMethod& method) const;
    void Perform(const DisappearDestroyMethod& method) const;
    void Perform(const MergeDestroyMethod& method) const;
    void Perform(const SuperWorkerDestroyMethod& method) const;
    void Perform(const BuiltHousePartDestroyMethod& method) const;
    void Perform(const UpgradeHouseDestroyMethod& method) const;
    void Perform(const FlyToAviaryDestroyMethod& method) const;
    void Perform(const RandomResourceSourceDestroyMethod& method) const;
};

}  // namespace game
