#pragma once

#include <memory>
#include <string>

#include "simulation/entities/entity_ptr.h"

namespace game {

struct RewardObject;

// The windows and animations that the rules of the tour call.
class IPelkoShowPresenter {
public:
    virtual ~IPelkoShowPresenter() = default;

    virtual void OpenWindow(const std::string& id) = 0;
    virtual void ShowPoints(const EntityPtr& source, int points) = 0;
    // "items" is what the last step has paid onto the board, and may be null.
    virtual void ShowFinish(const std::string& stepId, std::shared_ptr<RewardObject> items) = 0;
};

}  // namespace game
