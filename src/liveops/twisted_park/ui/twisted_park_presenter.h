#pragma once

#include <memory>

#include "liveops/twisted_park/i_twisted_park_presenter.h"

namespace game {

class CameraRoot;
class GameAction;
class ILiveOpsesService;
class ITwistedAreaService;
class MapVisualController;
class News;
class UIService;

class TwistedParkPresenter final : public ITwistedParkPresenter {
public:
    TwistedParkPresenter(UIService& ui, const ILiveOpsesService& liveOpses, MapVisualController& map,
                         const ITwistedAreaService& areas, CameraRoot& cameraRoot, News& news);

    void OpenPark(const std::string& liveOpsId, bool selectMapTab, int priority) override;
    bool IsParkOpen() const override;
    void PlayHealAnimation(int areaIndex) override;
    void ShowRegrowth() override;

private:
    std::shared_ptr<GameAction> ShowHealed(int areaIndex);
    std::shared_ptr<GameAction> ShowGrown();
    // Both return how many seconds it takes; 0 when the map has no park.
    float Heal(int areaIndex) const;
    float GrowOver() const;

    UIService& _ui;
    const ILiveOpsesService& _liveOpses;
    const MapVisualController& _map;
    const ITwistedAreaService& _areas;
    const CameraRoot& _cameraRoot;
    News& _news;
};

}  // namespace game
