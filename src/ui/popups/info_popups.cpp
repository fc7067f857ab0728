/*
 * Defines the components for popups that add no behaviour to their base windows.
 */
#include "ui/popups/info_popups.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::ComingSoonPopup)
DEFINE_COMPONENT(game::MergeHelpViewModel)
DEFINE_COMPONENT(game::BigMergeHelpViewModel)
DEFINE_COMPONENT(game::FloatingHelpViewModel)
DEFINE_COMPONENT(game::TutorialClickWindowViewModel)
