/*
 * Supplies the definitions that binding needs for the ViewModel base class.
 */
#include "ui/view_models/view_model.h"

#include "engine/binding/define_bound.h"

DEFINE_VIEW_MODEL(game::ViewModel)
