/*
 * Stores the parent window before it calls OnInit, so that an override can already use it.
 */
#include "ui/view_models/view_model_behaviour.h"

#include "engine/scene/define_component.h"

DEFINE_RECORD(game::ViewModelBehaviour)

namespace game {

void ViewModelBehaviour::Init(engine::Ref<UIWindow> parentWindow) {
    ParentWindow = std::move(parentWindow);
    OnInit();
}

}  // namespace game
