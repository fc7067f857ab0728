#pragma once

#include <string>

#include "engine/binding/bound.h"
#include "ui/switchers/text_color_state.h"
#include "ui/view_models/view_model.h"

namespace game {

// One item that a source asks for, and how many of it the player has.
class ResourceSourceItemViewModel : public ViewModel {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<std::string> CurrentResources{this};
    engine::Property<std::string> RequiredResources{this};
    engine::Property<TextColorState> TextColor{this};
    std::string ResourceId;
    engine::Event<const std::string&> Clicked;

    void Init(std::string icon, int owned, int required);
    void OnClick() { Clicked(ResourceId); }

    BOUND(Icon, CurrentResources, RequiredResources, TextColor, OnClick)
    RECORD_FROM(ViewModel, ResourceSourceItemViewModel)
};

}  // namespace game
