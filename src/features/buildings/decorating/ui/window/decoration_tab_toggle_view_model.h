/*
 * Holds the state from which a tab's button is drawn, and the scene references through which it
 * reaches the window. The tab's view model writes the state, while a tap goes the other way,
 * through SelectTab.
 */
#pragma once

#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "save/config/world/player_configs.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Image;
}

namespace game {

class DecorationWindowAnimator;
class DecorationWindowViewModel;

// The button of a tab.
class DecorationTabToggleViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> HasContent{this};
    engine::Property<bool> HasNewContent{this};

    bool IsSelected() const { return _isSelected; }
    void SetIsSelected(bool isSelected);

    void SelectTab();

    BOUND(HasContent, IsSelected, HasNewContent, SelectTab)
    RECORD_FROM(ViewModelBehaviour, DecorationTabToggleViewModel, _tag, _window, _animator, _tabImage)

private:
    // The tab that a tap asks the window to open.
    DecorationTag _tag{};
    engine::Ref<DecorationWindowViewModel> _window;
    engine::Ref<DecorationWindowAnimator> _animator;
    engine::Ref<engine::Image> _tabImage;

    bool _isSelected = false;
};

}  // namespace game
