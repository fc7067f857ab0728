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

// A house is first a ghost, then has four places for parts, then becomes a building site, and at last the finished
// building. The change from one look to the next is hidden by the dust in the animation "Switch", which calls for the
// new look.
class HouseViewVisual final : public EntityViewVisual, public IHouseViewVisual, public IItemReceiver {
public:
    engine::Ref<engine::SpriteRenderer> Platform;
    engine::Ref<engine::SpriteRenderer> SecondaryPlatform;  // the yard, when the house is complete
    std::vector<engine::Ref<HousePartVisual>> Parts;
    engine::Ref<engine::Object> MainObject;
    engine::Ref<engine::Object> Scaffold;  // shown from the fourth part until the house is finished
    engine::Ref<engine::Object> Builders;  // shown while the timer is running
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
    // Plays the animation, and returns true, if it hasn't been played for this change yet.
    bool Switches(bool& hasPlayed);
    void ShowWhole(bool isShown);
    void SetSlots(HousePartState state);
    void ShowParts();
    void ShowSite();
    void ShowFinished();
    // When the time is over, the house works or rests again.
    void PlayFor(std::string_view trigger, float seconds);
    int CountReadyParts() const;
    HouseViewUI* HouseUI() const;

    GameState* _state = nullptr;
    IEventRouter* _events = nullptr;
    IConfigManager* _configs = nullptr;
    std::string _partId;
    int _visualElementCount = 0;  // the parts that have arrived
    int _flyingPartsCount = 0;
    bool _wasPrebuilt = false;
    bool _wasReadyToBuild = false;
    bool _wasBuilt = false;
    bool _isWorking = false;
    engine::Tween _switchOff;
};

}  // namespace game
