/*
 * Forwards a tap on a bubble to the UI controller as a click on a cell of the area that the bubble
 * belongs to. The area is found through the view above the component's object in the scene.
 * Construct must run before the first tap.
 */
#include "controllers/i_ui_controller.h"
#include "engine/binding/bound.h"
#include "engine/container/injected.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/view/areas/level_area_view.h"
#include "ui/entity/popups/entities_popups_manager.h"

using namespace engine;

namespace game {

// Makes a tap on an area's bubble a tap on that area, whatever lies behind the bubble.
class AreaBubbleTap : public Component, public PropertyNotifier {
public:
    void Construct(Lazy<IUIController> ui, Lazy<EntitiesPopupsManager> popups) {
        _ui = ui;
        _popups = popups;
    }

    Task<> TapArea() {
        // The first cell stands for the whole area, so the area must have at least one cell, and
        // the bubble must sit below a LevelAreaView.
        Vector2Int cell = Owner().GetAbove<LevelAreaView>()->Area().Cells().front()->Position();
        (*_popups)->HideEntityPopup();
        // The click's own task is returned, so the popup is already hidden when the click starts.
        return (*_ui)->HandleCellClick(cell.X, cell.Y);
    }

    BOUND(TapArea)
    RECORD_FROM(Component, AreaBubbleTap)

private:
    // Both are empty until Construct, and TapArea dereferences them without a check.
    std::optional<Lazy<IUIController>> _ui;
    std::optional<Lazy<EntitiesPopupsManager>> _popups;
};

}  // namespace game

DEFINE_COMPONENT(game::AreaBubbleTap)
