#pragma once

#include <string>

#include "engine/time/time_span.h"
#include "ui/hud/game_ui_initializer.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class CameraRoot;
class EntityChainService;
class LiveOpsIslandProcessor;
class LiveOpsIslandsService;
class UIService;

// On the island: the last item of its main chain, and the time that is left to make it.
class ListOpsIslandMainChainButtonViewModel final : public ViewModelBehaviour,
                                                    public IGameUIInitializable,
                                                    public engine::IUpdated {
public:
    engine::Property<engine::TimeSpan> Timer{this};
    engine::Property<std::string> Icon{this};

    void Construct(UIService& ui, CameraRoot& camera, EntityChainService& chains, LiveOpsIslandsService& islands);
    void Init() override;
    void MainChainButtonClick();

    BOUND(Timer, Icon, MainChainButtonClick)
    RECORD_FROM(ViewModelBehaviour, ListOpsIslandMainChainButtonViewModel)

private:
    void OnUpdate() override;

    UIService* _ui = nullptr;
    CameraRoot* _camera = nullptr;
    EntityChainService* _chains = nullptr;
    LiveOpsIslandsService* _islands = nullptr;
    std::string _islandId;
};

}  // namespace game
