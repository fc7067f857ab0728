#pragma once

#include <vector>

#include "engine/collections/function_ref.h"
#include "ui/hud/game_ui_initializer.h"
#include "ui/hud/i_hud_drawer.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class BaseLiveOpsButtonViewModel;
class EntitiesPopupsManager;
class FlightTarget;
class IGameSequenceService;
class LiveOpsPanelViewModel;
class PlayerPace;

// One button of the HUD holds those of all events that ask for nothing today; a tap on it shows them. Any of them comes
// out as soon as it asks for something. What begins while the player is here stays out, so that he gets to know it.
class QuietEvents final : public ViewModelBehaviour,
                          public engine::IUpdated,
                          public IGameUIInitializable,
                          public IHudDrawer {
public:
    engine::Property<int> Count{this};
    engine::Property<bool> HasAny{this};
    engine::Property<bool> IsOpen{this};

    void Construct(const IGameSequenceService& sequence, const PlayerPace& player, EntitiesPopupsManager& popups);
    void Init() override;
    void OnUpdate() override;
    void Toggle() { IsOpen = !*IsOpen; }
    void TakeOut(engine::Object& element) override;

    BOUND(Count, HasAny, IsOpen, Toggle)
    RECORD_FROM(ViewModelBehaviour, QuietEvents, _panels, _list, _flightTarget)

private:
    using Button = BaseLiveOpsButtonViewModel;
    using Panel = LiveOpsPanelViewModel;

    bool AsksForSomething(const Button& button) const;
    bool IsQuiet(const Button& button) const;
    // Nothing may move under a finger, nor behind a window.
    bool IsPlayerStill() const;
    void Look();
    void ForEachButton(engine::FunctionRef<void(const Panel& panel, Button& button)> visit) const;

    bool IsInside(const Button& button) const;
    void PutBelow(engine::Object& parent, Button& button) const;
    void PutIn(Button& button);
    void SlideIn(Button& button);
    void SlideOut(const Panel& panel, Button& button);

    std::vector<engine::Ref<Panel>> _panels;
    engine::Ref<engine::Object> _list;
    engine::Ref<FlightTarget> _flightTarget;  // for whatever is inside

    const IGameSequenceService* _sequence = nullptr;
    const PlayerPace* _player = nullptr;
    std::vector<engine::Ref<Button>> _known;  // those that may be put away
    bool _isLevelNew = false;
    float _untilLook = 0;  // seconds
};

}  // namespace game
