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

// The willow in the middle of the twisted park. Its look shows the state of the park, and a tap opens the park's
// window.
class TwistedTree final : public LevelObjectView {
public:
    static constexpr char kId[] = "TwistedTree";

    RECORD_FROM(LevelObjectView, TwistedTree, _ui, _animator)

    void Construct(GameState& state, IEventRouter& events, IWallet& wallet, LiveOpsDataProvider& liveOps,
                   ITwistedAreaServiceAdapter& areas, IConfigManager& configs, ICommandsProcessor& commands,
                   ITwistedParkPresenter& presenter, AudioService& audio);

    std::string Id() const override { return kId; }
    TreeState State() const { return _state; }
    void Init() override;
    void UpdateView() override;
    void OnSelect() override;
    void Clear() override;

    // Plays how the tree wakes, when the last area has been healed.
    void PlayHeal();
    void ShowAsleep();

private:
    void OnCleanup() override;
    void OnLiveOps(const std::string& id);
    void OnPlayerLevel(int level);
    TreeState DeriveState() const;

    engine::Ref<TwistedTreeUI> _ui;
    engine::Ref<TwistedTreeAnimator> _animator;
    TreeState _state = TreeState::None;

    GameState* _gameState = nullptr;
    IEventRouter* _events = nullptr;
    IWallet* _wallet = nullptr;
    const LiveOpsDataProvider* _liveOps = nullptr;
    const ITwistedAreaServiceAdapter* _areas = nullptr;
    const IConfigManager* _configs = nullptr;
    ICommandsProcessor* _commands = nullptr;
    ITwistedParkPresenter* _presenter = nullptr;
    AudioService* _audio = nullptr;
};

}  // namespace game
