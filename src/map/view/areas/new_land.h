#pragma once

#include <memory>
#include <vector>

#include "framework/disposables/disposable_collection.h"

namespace game {

class Area;
class CameraRoot;
class IEventRouter;
class UIService;

// When the player unlocks an area, this moves the camera to it, and to all areas that are revealed by it. Their clouds
// part before any window opens.
class NewLand {
public:
    NewLand(UIService& ui, CameraRoot& camera, IEventRouter& events);

private:
    void OnUnlocked(const std::shared_ptr<Area>& area);
    void LookAtIt();

    UIService& _ui;
    CameraRoot& _camera;
    std::vector<std::weak_ptr<Area>> _unseen;  // all that were opened in one frame
    double _unseenSince = 0;
    DisposableCollection _subscriptions;
};

}  // namespace game
