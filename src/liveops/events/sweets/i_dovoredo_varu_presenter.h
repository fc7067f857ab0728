#pragma once

#include <memory>
#include <string>

#include "simulation/entities/entity_ptr.h"

namespace game {

struct RewardObject;

// The windows and animations that the rules of the sweet machine call.
class IDovoredoVaruPresenter {
public:
    virtual ~IDovoredoVaruPresenter() = default;

    virtual void OpenWindow(const std::string& id) = 0;
    virtual void ShowPoints(const EntityPtr& source, int points) = 0;
    // Shows the items that were claimed for the player at the end: in the window's gift if it is open, else on the
    // board.
    virtual void ShowItems(std::shared_ptr<RewardObject> items) = 0;
    // These two are for lessons.
    virtual void ShowMultiplier() = 0;
    virtual void AllowAutoSpins(bool isAllowed) = 0;
};

}  // namespace game
