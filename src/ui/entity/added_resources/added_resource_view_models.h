#pragma once

#include <functional>
#include <string>

#include "ui/view_models/view_model_behaviour.h"

namespace game {

// An icon that rises from the board. The end of its animation calls Hide.
class AddedResourceFlyViewModel : public ViewModelBehaviour {
public:
    engine::Property<std::string> ResourceIcon{this};

    virtual void Hide();

    BOUND(ResourceIcon)
    RECORD_FROM(ViewModelBehaviour, AddedResourceFlyViewModel)
};

// The same with its amount: "+5".
class AddedResourceBubbleViewModel : public AddedResourceFlyViewModel {
public:
    engine::Property<int> ResourceAmount{this};

    void Init(std::function<void()> onHide) { _onHide = std::move(onHide); }
    void Hide() override;

    BOUND(ResourceAmount)
    RECORD_FROM(AddedResourceFlyViewModel, AddedResourceBubbleViewModel)

private:
    std::function<void()> _onHide;
};

}  // namespace game
