/*
 * On each update, looks straight down from above the object for the first working collider on one
 * of the listed layers, and sets the object on its surface. A walk in fixed steps finds the ground
 * roughly, then halving refines the depth.
 */
#include "map/camera/ground_follower.h"

#include <algorithm>

#include "engine/scene/define_component.h"
#include "engine/scene/scenes.h"
#include "engine/space/collider.h"

DEFINE_COMPONENT(game::GroundFollower)

namespace game {

using namespace engine;

void GroundFollower::OnUpdate() {
    // A collider can only tell whether a point is inside. So the ray is searched in steps, which may miss thin ground.
    constexpr float kStep = 0.05f;
    // Narrows a step of 0.05 to 0.05 / 4096, about 0.00001.
    constexpr int kHalvings = 12;

    std::vector<Collider*> ground;
    for (const Object* root : Owner().Scene().Roots()) root->CollectBelow(ground);
    std::erase_if(ground, [this](const Collider* collider) {
        return !collider->IsWorking() || std::ranges::count(groundLayer, collider->Owner().DrawLayer) == 0;
    });
    Vector3 place = Owner().Position();
    float top = place.Y + upcastDistance;
    auto isInside = [&](float depth) {
        return std::ranges::any_of(ground, [&](const Collider* one) { return one->Contains({place.X, top - depth}); });
    };

    float outside = 0, inside = 0;
    while (!isInside(inside)) {
        // Without ground in range, or with an empty groundLayer, the object stays where it is.
        if (inside >= castRange) return;
        // Keeps the last depth outside and the next one to test, so the surface lies between them
        // when the loop ends.
        outside = std::exchange(inside, std::min(inside + kStep, castRange));
    }
    for (int i = 0; i < kHalvings; ++i) {
        float middle = (outside + inside) / 2;
        (isInside(middle) ? inside : outside) = middle;
    }
    Owner().SetPosition({place.X, top - inside, place.Z});
}

}  // namespace game
