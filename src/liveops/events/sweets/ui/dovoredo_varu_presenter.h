/*
 * Declares the UI side of the event's presenter interface, so that the event's logic can open the
 * window, show winnings and limit auto spins without knowing the view models.
 */
#pragma once

#include <memory>
#include <string>

#include "liveops/events/sweets/i_dovoredo_varu_presenter.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class IUiManager;
class UIAnimationsManager;
class UIService;

class DovoredoVaruPresenter final : public IDovoredoVaruPresenter {
public:
    DovoredoVaruPresenter(UIService& ui, IUiManager& windows, UIAnimationsManager& flights, GameState& state)
        : _ui(ui), _windows(windows), _flights(flights), _state(state) {}

    void OpenWindow(const std::string& id) override;
    void ShowPoints(const EntityPtr& source, int points) override;
    void ShowItems(std::shared_ptr<RewardObject> items) override;
    void ShowMultiplier() override;
    void AllowAutoSpins(bool isAllowed) override;

private:
    // References that the presenter doesn't own: all four objects must outlive it.
    UIService& _ui;
    IUiManager& _windows;
    UIAnimationsManager& _flights;
    GameState& _state;
};

}  // namespace game
