#pragma once

#include <string>

#include "ui/view_models/view_model_behaviour.h"

namespace game {

class TabAnimator;

// One of the two tabs of the park's window.
class TabItemViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> IsSelected{this};
    engine::Property<bool> IsWithMarker{this};
    engine::Property<bool> IsVisible{this};
    engine::Property<std::string> Title{this};
    engine::Event<> Clicked;

    void ItemClick();

    BOUND(IsSelected, IsWithMarker, IsVisible, Title, ItemClick)
    RECORD_FROM(ViewModelBehaviour, TabItemViewModel, _title, _tabAnimator)

private:
    void OnCreated() override;

    std::string _title;                     // the key of a text
    engine::Ref<TabAnimator> _tabAnimator;  // may be absent
};

}  // namespace game
