#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/input/pointer_event.h"
#include "engine/math/color.h"
#include "engine/scene/template.h"
#include "framework/utils/time_info.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
}

namespace game {

class IConfigManager;
class IWallet;
struct GoodsConfig;

// One ingredient: what the player has of it, and what is needed.
class GoodsResourcesBubbleItemViewModel : public ViewModelBehaviour {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<int> CurrentAmount{this};
    engine::Property<int> RequiredAmount{this};
    engine::Property<engine::Color> CurrentAmountColor{this};

    void Init(int current, int required);

    BOUND(Icon, CurrentAmount, RequiredAmount, CurrentAmountColor)
    RECORD_FROM(ViewModelBehaviour, GoodsResourcesBubbleItemViewModel, _currentAmountColorNotEnough,
                _currentAmountColorEnough)

private:
    engine::Color _currentAmountColorNotEnough;
    engine::Color _currentAmountColorEnough;
};

// The recipe, over a goods that is held.
class GoodsResourcesBubbleViewModel : public ViewModelBehaviour {
public:
    bool IsActive = false;
    engine::Property<std::string> Title{this};  // a text's key
    engine::Property<int> InventoryAmount{this};
    engine::Property<TimeInfo> ProductionTime{this};

    void Init(const GoodsConfig& goods, const IConfigManager& configs, const IWallet& wallet);
    void Clear() { _itemsRoot->DestroyChildren(); }
    void SetActive(bool isActive);
    // The bubble's distance from the goods.
    engine::Vector3 Offset() const { return _offset; }

    BOUND(Title, InventoryAmount, ProductionTime)
    RECORD_FROM(ViewModelBehaviour, GoodsResourcesBubbleViewModel, _itemTemplate, _itemsRoot, _offset,
                _playScaleAnimation, _animator)

private:
    engine::TemplateRef _itemTemplate;
    engine::Ref<engine::Object> _itemsRoot;
    engine::Vector3 _offset;
    bool _playScaleAnimation = false;
    engine::Ref<engine::Animator> _animator;
};

// Covers the screen after a tap has opened the bubble. The next press closes the bubble, and goes on to what lies
// below.
class GoodsResourcesBubbleHideView : public engine::Component, public engine::IPointerDownHandler {
public:
    // The listener hides this object.
    engine::Event<> Clicked;

    void OnPointerDown(const engine::PointerEvent& press) override;

    RECORD_FROM(engine::Component, GoodsResourcesBubbleHideView)
};

}  // namespace game
