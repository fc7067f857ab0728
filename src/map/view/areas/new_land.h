#pragma once

#include <memory>
#include <vector>

#include "framework/disposables/disposable_collection.h"

namespace game {

class Area;
class CameraRoot;
class IEventRouter;
class UIService;

// Land that the player opens goes into view, with all that opens behind it, and its clouds part before any window
// comes.
class NewLand {
public:
    NewLand(UIService& ui, CameraRoot& camera, IEventRouter& events);

private:
    void OnUnlocked(const std::shared_ptr<Area>& area);
    void LookAtIt();

    UIService& _ui;
    CameraRoot& _camera;
    std::vector<std::weak_ptr<Area>> _unseen;  // opened in one frame
    double _unseenSince = 0;
    DisposableCollection _subscriptions;
};

}  // namespace game
