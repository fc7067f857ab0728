/*
 * Declares the presenter through which lottery code reaches the UI by an interface. It keeps
 * references to both UI services, so they must outlive it.
 */
#pragma once

#include <string>

#include "liveops/events/sand/i_lottery_presenter.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class UIAnimationsManager;
class UIService;

class LotteryPresenter final : public ILotteryPresenter {
public:
    LotteryPresenter(UIService& ui, UIAnimationsManager& flights) : _ui(ui), _flights(flights) {}

    void OpenWindow(const std::string& id) override;
    void ShowPoints(const EntityPtr& source, int points) override;

private:
    UIService& _ui;
    UIAnimationsManager& _flights;
};

}  // namespace game
