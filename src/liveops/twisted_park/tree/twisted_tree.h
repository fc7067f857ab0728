#pragma once

#include <string>

#include "engine/scene/ref.h"
#include "simulation/views/level_object_view.h"

namespace game {

class AudioService;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class IEventRouter;
class ITwistedAreaServiceAdapter;
class ITwistedParkPresenter;
class IWallet;
class LiveOpsDataProvider;
class TwistedTreeAnimator;
class TwistedTreeUI;

enum class TreeState { None, Charmed, CanHealArea, UnCharmed };

// The willow in the middle of the twisted park: its look says how the park is, and a tap opens the park's window.
class TwistedTree final : public LevelObjectView {
public:
    static constexpr char kId[] = "TwistedTree";

    engine::Ref<TwistedTreeUI> Bubbles;
    engine::Ref<TwistedTreeAnimator> Look;
    RECORD_FROM(LevelObjectView, TwistedTree, Bubbles, Look)

    void Construct(GameState& state, IEventRouter& events, IWallet& wallet, LiveOpsDataProvider& liveOps,
                   ITwistedAreaServiceAdapter& areas, IConfigManager& configs, ICommandsProcessor& commands,
                   ITwistedParkPresenter& presenter, AudioService& audio);

    std::string Id() const override { return kId; }
    TreeState State() const { return _state; }
    void Init() override;
    void UpdateView() override;
    void OnSelect() override;
    void Clear() override;

    // It wakes, once the last area is healed.
    void PlayHeal();

private:
    void OnCleanup() override;
    void UpdateState();
    void OnLiveOps(const std::string& id);
    void OnPlayerLevel(int level);

    TreeState _state = TreeState::None;
};

}  // namespace game
