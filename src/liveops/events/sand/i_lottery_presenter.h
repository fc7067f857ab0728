#pragma once

#include <string>

#include "simulation/entities/entity_ptr.h"

namespace game {

// The windows and animations that the rules of the shell wheel call.
class ILotteryPresenter {
public:
    virtual ~ILotteryPresenter() = default;

    virtual void OpenWindow(const std::string& id) = 0;
    virtual void ShowPoints(const EntityPtr& source, int points) = 0;
};

}  // namespace game
