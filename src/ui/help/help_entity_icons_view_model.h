/*
 * Holds icon paths for binding, which UpdateData refreshes from the two services given to
 * Construct.
 */
#pragma once

#include <string>

#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IConfigManager;
class ILiveOpsIslandsService;

// The pictures of the running event island's items, for its help.
class HelpEntityIconsViewModel : public ViewModelBehaviour {
public:
    // Plain strings raise nothing when they are assigned, so UpdateData has to announce them by
    // name.
    std::string Object1, Object2, Object3, Object4, Object5;
    std::string Chest1, Chest2, Generator1;

    // Must come before UpdateData, which needs both pointers.
    void Construct(IConfigManager& configManager, ILiveOpsIslandsService& liveOpsIslandsService);
    void UpdateData();

    BOUND(Object1, Object2, Object3, Object4, Object5, Chest1, Chest2, Generator1, UpdateData)
    RECORD_FROM(ViewModelBehaviour, HelpEntityIconsViewModel)

private:
    IConfigManager* _configManager = nullptr;
    ILiveOpsIslandsService* _liveOpsIslandsService = nullptr;
};

}  // namespace game
