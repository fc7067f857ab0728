/*
 * Declares the service that shows a bubble for the result of a merge. It keeps plain references to
 * the UI settings, the camera and the container, so these must outlive it, while it holds its
 * subscriptions as a member.
 */
#pragma once

#include "engine/scene/ref.h"
#include "framework/disposables/disposable_collection.h"

namespace engine {
class Container;
}

namespace game {

class CameraRoot;
class GameEntity;
class IEventRouter;
struct GameUISettings;
struct MergeSystemSettings;

// Celebrates a merge that gives more than one item.
class EntityVisualService final : public engine::Tracked {
public:
    EntityVisualService(IEventRouter& events, const MergeSystemSettings& merging, const GameUISettings& ui,
                        CameraRoot& camera, engine::Container& container);

private:
    void ShowBonusBubble(const GameEntity& result);

    const GameUISettings& _ui;
    const CameraRoot& _camera;
    engine::Container& _container;
    DisposableCollection _subscriptions;
};

}  // namespace game
