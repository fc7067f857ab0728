/*
 * Shows a flag as lowered or raised and animates it going up. Construct must come before Init,
 * which reads the saved record of the active expedition and picks the starting pose; RiseFlag then
 * plays the opening animation and a sound.
 */
#include "liveops/islands/views/flag_view_visual.h"

#include "engine/animation/animator.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "save/config/liveops/island_configs.h"
#include "save/sections/expeditions_data.h"
#include "services/audio/audio_service.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::FlagViewAnimator)
DEFINE_COMPONENT(game::FlagViewVisual)

namespace game {

using namespace engine;

void FlagViewAnimator::Init(bool flagReached) {
    _wasActive = flagReached;
    Play(flagReached ? "idle" : "default");
}

void FlagViewAnimator::PlayRiseFlag() {
    // Set by Init or by an earlier rise, so the opening animation doesn't start again on a flag
    // that is up.
    if (_wasActive) return;
    Play("open");
    _wasActive = true;
}

void FlagViewAnimator::Play(std::string_view state) {
    if (!_animator) return LogError("flag animator is null");
    _animator->Play(state);
}

void FlagViewVisual::Construct(ILiveOpsIslandsService& islands, ExpeditionsDataProvider& expeditions) {
    _liveOpsIslandsService = &islands;
    _expeditionsDataProvider = &expeditions;
}

void FlagViewVisual::Init(GameEntityView& view) {
    EntityViewVisual::Init(view);
    const ExpeditionConfig* island = _liveOpsIslandsService->ActiveExpedition();
    // No active expedition and no record for it both give null, and the flag then starts lowered.
    const ExpeditionData* record = island ? _expeditionsDataProvider->Data->Find(island->Id) : nullptr;
    _animator->Init(record && record->FlagReached);
}

void FlagViewVisual::RiseFlag() {
    _animator->PlayRiseFlag();
    _audio->PlayFlagRise();
}

}  // namespace game
