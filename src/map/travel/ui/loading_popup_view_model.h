#pragma once

#include <exception>
#include <string>

#include "engine/container/injected.h"
#include "engine/motion/tween.h"
#include "ui/windows/ui_window_base.h"

namespace game {

class CameraRoot;
class MapLevelService;
struct MapLevelConfig;

// Covers the screen during a travel. The bar fills at a constant speed. When it is full, the window closes as soon as
// the map is loaded.
class LoadingPopupViewModel : public UiWindowBase, public engine::IUpdated {
public:
    engine::Property<float> Progress{this};
    engine::Property<int> Percents{this};
    engine::Property<bool> HasFailed{this};
    engine::Property<std::string> Advice{this};
    engine::Property<std::string> ErrorText{this};
    // Set when the map is being loaded. Some maps have no picture.
    engine::Property<std::string> DestinationIcon{this};
    engine::Property<bool> HasDestination{this};

    void Construct(engine::Optional<CameraRoot> camera, engine::Optional<MapLevelService> levels);
    void Init();
    bool CoversTheLevel() const { return _showTime >= _fadeTime; }
    void ShowFailure(const std::exception_ptr& failure);
    void LoadingFinishedHandler() { _shouldClose = true; }
    // The player can play at once, while the picture still fades.
    void Close() override;
    void OnUpdate() override;

    BOUND(Progress, Percents, HasFailed, Advice, ErrorText, DestinationIcon, HasDestination)
    RECORD_FROM(UiWindowBase, LoadingPopupViewModel, _fadeTime, _leaveTime, _minShowTime, _progressBarFillSpeed)

private:
    void ShowDestination();

    float _fadeTime = 0.2f;   // the length of the opening animation in animators/travel
    float _leaveTime = 0.3f;  // the length of the closing animation there
    float _minShowTime = 1;
    float _progressBarFillSpeed = 1;  // how much of the bar is filled in a second

    engine::Ref<CameraRoot> _camera;
    engine::Optional<MapLevelService> _levels;
    const MapLevelConfig* _levelBefore = nullptr;
    float _showTime = 0;
    bool _shouldClose = false;
    engine::Tween _leave;
};

}  // namespace game
