#pragma once

#include "engine/container/injected.h"
#include "ui/windows/ui_window_base.h"

namespace game {

class CameraRoot;

// Covers the travel to another map. The bar fills at its own pace; loading only decides when the full bar may close it.
class LoadingPopupViewModel : public UiWindowBase, public engine::IUpdated {
public:
    engine::Property<float> Progress{this};
    engine::Property<int> Percents{this};

    void Construct(engine::Optional<CameraRoot> camera);
    void Init();
    void LoadingFinishedHandler() { _shouldClose = true; }
    void Close() override;
    void OnUpdate() override;

    BOUND(Progress, Percents)
    RECORD_FROM(UiWindowBase, LoadingPopupViewModel, _minShowTime, _progressBarFillSpeed)

private:
    float _minShowTime = 1;
    float _progressBarFillSpeed = 1;  // of the bar, a second

    engine::Ref<CameraRoot> _camera;
    float _showTime = 0;
    bool _shouldClose = false;
};

}  // namespace game
