#pragma once

#include "ui/entity/hosts/entity_view_ui.h"

namespace game {

class EnergyGeneratorBubbleReadyViewModel;
class IEnergyGeneratorAnimator;
class IEnergyGeneratorInfo;
class IEnergyGeneratorService;
class IEnergyService;
class MapLevelService;
class InfoDotAnimator;

// Over an energy generator: its panel, a dot while it is full, and the bubble that collects. They are also shown while
// its popup is open, but not while a courier delivers the generator.
class EnergyGeneratorViewUI final : public EntityViewUI, public engine::IFixedUpdated {
public:
    struct BubblesData {
        game::BubbleData BubbleData, InfoViewData, InfoDotData, BubbleReadyData;
        RECORD(BubblesData, BubbleData, InfoViewData, InfoDotData, BubbleReadyData)
    };
    struct AnimationInfo {
        float Delay = 0, Duration = 0;  // seconds
        RECORD(AnimationInfo, Delay, Duration)
    };

    void Construct(MapLevelService& levels, IEnergyGeneratorService& generators, IEnergyService& energy);

    void SetActive(bool isActive) override;
    void OnFixedUpdate() override;

private:
    enum class State { Working, Finished, IsDelivering };

    void OnInit() override;
    void UpdateState() override;
    void OnCleanup() override;

    IEnergyGeneratorAnimator& Animator() const;
    IEnergyGeneratorInfo& Info() const;
    void ShowInfoDot();
    void HideInfoDot();
    void UpdateReadyBubble();
    void StartDelivery(float seconds);
    void FinishDelivery();

    engine::Ref<engine::Object> _mainSkeletonRenderer;  // hidden during a delivery
    BubblesData _bubblesData;
    AnimationInfo _infoPanelAnimation, _redDotAnimation;

    MapLevelService* _levels = nullptr;
    IEnergyGeneratorService* _generators = nullptr;
    IEnergyService* _energy = nullptr;
    State _state = State::Working;
    engine::Ref<engine::Component> _infoView;
    engine::Ref<InfoDotAnimator> _infoDot;
    engine::Ref<EnergyGeneratorBubbleReadyViewModel> _bubbleReady;

    RECORD_FROM(EntityViewUI, EnergyGeneratorViewUI, _mainSkeletonRenderer, _bubblesData, _infoPanelAnimation,
                _redDotAnimation)
};

}  // namespace game
