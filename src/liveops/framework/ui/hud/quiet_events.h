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

// To save room on the HUD, one button holds the buttons of all events that ask for nothing today; a tap on it shows
// them. An event's button comes out as soon as the event asks for something. If an event begins while the player is
// here, its button stays out, so that he gets to know it.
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
    // Buttons must not move while the player touches the screen, or behind a window.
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
    engine::Ref<FlightTarget> _flightTarget;  // where rewards fly to when their button is inside

    const IGameSequenceService* _sequence = nullptr;
    const PlayerPace* _player = nullptr;
    std::vector<engine::Ref<Button>> _known;  // buttons that have been on the HUD since the level was loaded
    bool _isLevelNew = false;
    float _untilLook = 0;  // seconds until the next look
};

}  // namespace game
