#pragma once

#include "liveops/twisted_park/i_twisted_park_presenter.h"

namespace game {

class CameraRoot;
class ILiveOpsesService;
class MapVisualController;
class UIService;

class TwistedParkPresenter final : public ITwistedParkPresenter {
public:
    TwistedParkPresenter(UIService& ui, const ILiveOpsesService& liveOpses, MapVisualController& map,
                         CameraRoot& cameraRoot)
        : _ui(ui), _liveOpses(liveOpses), _map(map), _cameraRoot(cameraRoot) {}

    void OpenPark(const std::string& liveOpsId, bool selectMapTab, int priority) override;
    bool IsParkOpen() const override;
    void PlayHealAnimation(int areaIndex) override;

private:
    UIService& _ui;
    const ILiveOpsesService& _liveOpses;
    const MapVisualController& _map;
    const CameraRoot& _cameraRoot;
};

}  // namespace game
