#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/math/vector.h"
#include "engine/motion/tween.h"
#include "engine/scene/ref.h"
#include "features/buildings/houses/views/house_part_visual.h"
#include "features/buildings/i_house_view_visual.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/i_item_receiver.h"

namespace engine {
class Animator;
class Object;
class ParticleSystem;
class SpriteRenderer;
}  // namespace engine

namespace game {

class GameEntityView;
class GameState;
class HouseViewUI;
class IConfigManager;
class IEventRouter;

// A house goes from its ghost to four slots, to a building site, to the finished building. Each step is hidden in the
// animation "Switch", which asks for the new look when its dust is thickest.
class HouseViewVisual final : public EntityViewVisual, public IHouseViewVisual, public IItemReceiver {
public:
    engine::Ref<engine::SpriteRenderer> Platform;
    engine::Ref<engine::SpriteRenderer> SecondaryPlatform;  // the yard of the whole house
    std::vector<engine::Ref<HousePartVisual>> Parts;
    engine::Ref<engine::Object> MainObject;
    engine::Ref<engine::Object> Scaffold;  // from the fourth part until it is finished
    engine::Ref<engine::Object> Builders;  // while its timer runs
    engine::Ref<engine::Object> VisualParent;
    engine::Ref<engine::Animator> Animator;
    engine::Ref<engine::ParticleSystem> ManufacturingParticle;
    RECORD_FROM(EntityViewVisual, HouseViewVisual, Platform, SecondaryPlatform, Parts, MainObject, Scaffold, Builders,
                VisualParent, Animator, ManufacturingParticle)

    void Construct(GameState& state, IEventRouter& events, IConfigManager& configs) {
        _state = &state;
        _events = &events;
        _configs = &configs;
    }

    void Init(GameEntityView& view) override;
    void UpdateData() override;
    void SetFront(bool isFront) override;
    using EntityViewVisual::SetMaterial;
    void SetMaterial(engine::SpriteRenderer& renderer) override;

    void SetHighlightState(bool isActive, bool resetScale) override;
    void PlaySwitchAnimation();
    void PlayUpgradeAnimation() override;
    void PlaySpawn() override;
    void ShowRatingChange(int previousRating) override;
    void SetManufacturingState(bool isWorking);
    // Called by the animation.
    void OnSwitched() { UpdateData(); }

    engine::Vector3 ExpectItem() override;
    void OnItemArrived() override;

private:
    void OnCleanup() override { _switchOff.Kill(); }
    // True the first time, when it plays the switch.
    bool Switches(bool& hasPlayed);
    void ShowWhole(bool isShown);
    void SetSlots(HousePartState state);
    void ShowParts();
    void ShowSite();
    void ShowFinished();
    // Then it goes on working, or rests.
    void PlayFor(std::string_view trigger, float seconds);
    int CountReadyParts() const;
    HouseViewUI* HouseUI() const;

    GameState* _state = nullptr;
    IEventRouter* _events = nullptr;
    IConfigManager* _configs = nullptr;
    std::string _partId;
    int _visualElementCount = 0;  // parts that have landed
    int _flyingPartsCount = 0;
    bool _wasPrebuilt = false;
    bool _wasReadyToBuild = false;
    bool _wasBuilt = false;
    bool _isWorking = false;
    engine::Tween _switchOff;
};

}  // namespace game
