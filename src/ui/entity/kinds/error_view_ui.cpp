/*
 * Labels an entity with its id by means of a view model that has one bound text. The first update
 * creates the label, and later updates leave it as it is.
 */
#include "engine/scene/define_component.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class ErrorVisualViewModel : public ViewModelBehaviour {
public:
    engine::Property<std::string> ErrorText{this};

    BOUND(ErrorText)
    RECORD_FROM(ViewModelBehaviour, ErrorVisualViewModel)
};

// Shows the name of an entity whose own template is missing.
class ErrorViewUI : public EntityViewUI {
    RECORD_FROM(EntityViewUI, ErrorViewUI)

private:
    // Replaces the base update without calling it, so no live ops badge is created here. Init must
    // come first, because the text is read from the entity.
    void UpdateState() override {
        if (_errorVisual) return;
        _errorVisual =
            Services().Factory.Create<ErrorVisualViewModel>(Services().Settings.ErrorVisualTemplate, UIParent());
        // An id of "rock_2" is shown as "ID: rock_2".
        _errorVisual->ErrorText.SetAndNotify("ID: " + Entity()->Id());
    }

    engine::Ref<ErrorVisualViewModel> _errorVisual;
};

}  // namespace game

DEFINE_COMPONENT(game::ErrorVisualViewModel)
DEFINE_COMPONENT(game::ErrorViewUI)
