#pragma once

#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/ref.h"

namespace engine {
class Object;
}

namespace game {

// The place on the map that shows a group's look.
class IMapDecoration {
public:
    virtual const std::string& GroupId() const = 0;
    virtual engine::Object& Transform() const = 0;

protected:
    ~IMapDecoration() = default;
};

// Knows where the looks are on the map, so that the camera can move there.
class DecoratingMapService : public engine::Tracked {
public:
    void Track(IMapDecoration& view) { _views.push_back(&view); }
    void Remove(IMapDecoration& view) { std::erase(_views, &view); }
    // Null when the group isn't shown on the map.
    IMapDecoration* TryGetDecoration(std::string_view groupId) const {
        auto found = std::ranges::find(_views, groupId, &IMapDecoration::GroupId);
        return found == _views.end() ? nullptr : *found;
    }

private:
    std::vector<IMapDecoration*> _views;
};

}  // namespace game
