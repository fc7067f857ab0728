#include "liveops/islands/ui/hud/list_ops_island_main_chain_button_view_model.h"

#include "board/chains/entity_chain_service.h"
#include "engine/scene/define_component.h"
#include "liveops/framework/ui/windows/live_ops_subjects.h"
#include "liveops/islands/live_ops_islands_service.h"
#include "liveops/islands/ui/main_chain/live_ops_island_main_chain_view_model.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_root.h"
#include "save/config/entities/game_entity_config.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::ListOpsIslandMainChainButtonViewModel)

namespace game {

using namespace engine;

void ListOpsIslandMainChainButtonViewModel::Construct(UIService& ui, CameraRoot& camera, EntityChainService& chains,
                                                      LiveOpsIslandsService& islands) {
    _ui = &ui;
    _camera = &camera;
    _chains = &chains;
    _islands = &islands;
}

void ListOpsIslandMainChainButtonViewModel::Init() {
    const LiveOpsIslandProcessor* island = _islands->GetActiveProcessor();
    _islandId = island ? island->Id() : std::string();
    const EntityChain* chain = island ? _chains->GetChain(island->ExpeditionConfig().MainChainID) : nullptr;
    if (const GameEntityConfig* top = chain ? chain->Top() : nullptr) Icon = top->IconPath;
}

void ListOpsIslandMainChainButtonViewModel::OnUpdate() {
    const LiveOpsIslandProcessor* island = _islands->TryGetProcessor(_islandId);
    if (!island) return;
    switch (island->Data().Status) {
        case LiveOpsStatus::Active:
        case LiveOpsStatus::LastChance: Timer = island->TimeLeft(); break;
        case LiveOpsStatus::Rewards:
        case LiveOpsStatus::Finished: Timer = TimeSpan(); break;
        default: Timer = TimeSpan::FromSeconds(island->Config().Duration);
    }
}

void ListOpsIslandMainChainButtonViewModel::MainChainButtonClick() {
    const LiveOpsIslandProcessor* island = _islands->GetActiveProcessor();
    if (!island || _camera->InputProcessor->IsBlocked()) return;
    _ui->ShowWindow<LiveOpsIslandMainChainViewModel>([island](LiveOpsIslandMainChainViewModel& window) {
        window.Init(island->ExpeditionConfig());
        // The window tells how to find more items, which is only possible until the event ends.
        window.Subject = [map = window.Subject, week = StageOf(*island)] {
            return LookAt(map) == Presence::Here ? week() : Presence::Elsewhere;
        };
    });
}

}  // namespace game
