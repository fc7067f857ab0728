/*
 * Declares the buy buttons of the paid area windows. The base class keeps the config and the
 * window and runs the purchase, and derived classes supply the unlocking. Construct provides the
 * services and Init the area; both must have run before BuyArea.
 */
#pragma once

#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Container;
}

namespace game {

class AnimatedWindowBase;
class IEntityController;
class PaidAreaService;
struct LevelAreaConfig;

// The button that takes the area of a window, and then closes the window.
class BasePaidAreaBuyButtonViewModel : public ViewModelBehaviour {
public:
    // An override has to call this one, or BuyArea finds no window and does nothing.
    virtual void Init(const LevelAreaConfig& config, AnimatedWindowBase& window);
    engine::Task<> BuyArea();

    BOUND(BuyArea)
    RECORD_FROM(ViewModelBehaviour, BasePaidAreaBuyButtonViewModel)

private:
    // Returns whether the window can close.
    virtual engine::Task<bool> Unlock(const LevelAreaConfig*) { return engine::DoneTask(false); }

    // Not owned, so the config has to live as long as the button can be pressed.
    const LevelAreaConfig* _config = nullptr;
    // A Ref and not a plain pointer, because the window can go away while an unlock is running.
    engine::Ref<AnimatedWindowBase> _window;
};

// For an area without a price.
class PaidAreaBuyButtonViewModel final : public BasePaidAreaBuyButtonViewModel {
public:
    void Construct(engine::Container& container) { _container = &container; }

    RECORD_FROM(BasePaidAreaBuyButtonViewModel, PaidAreaBuyButtonViewModel)

private:
    engine::Task<bool> Unlock(const LevelAreaConfig* config) override;

    engine::Container* _container = nullptr;
};

// For an area that costs gems.
class PaidAreaResourcesBuyButtonViewModel final : public BasePaidAreaBuyButtonViewModel {
public:
    // Filled by Init from the hard currency part of the cost.
    engine::Property<int> Price{this};

    void Construct(IEntityController& controller, PaidAreaService& areas);
    void Init(const LevelAreaConfig& config, AnimatedWindowBase& window) override;

    BOUND(Price)
    RECORD_FROM(BasePaidAreaBuyButtonViewModel, PaidAreaResourcesBuyButtonViewModel)

private:
    engine::Task<bool> Unlock(const LevelAreaConfig* config) override;

    IEntityController* _controller = nullptr;
    const PaidAreaService* _areas = nullptr;
};

}  // namespace game
