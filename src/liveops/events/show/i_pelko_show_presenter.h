#pragma once

#include <string>

#include "simulation/entities/entity_ptr.h"

namespace game {

// What the show's rules have to show.
class IPelkoShowPresenter {
public:
    virtual ~IPelkoShowPresenter() = default;

    virtual void OpenWindow(const std::string& id) = 0;
    virtual void ShowPoints(const EntityPtr& source, int points) = 0;
};

}  // namespace game
