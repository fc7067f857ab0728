#include "map/view/scenery/fog_hints.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "map/areas/area.h"
#include "map/grid/level.h"
#include "map/view/areas/level_area_view.h"
#include "map/view/level_view.h"

DEFINE_COMPONENT(game::FogHints)

namespace game {

using namespace engine;

void FogHints::SetVisual() {
    Ref<LevelView> view = Owner().GetAbove<LevelView>();
    for (Object* hint : Owner().Children()) {
        std::optional<Vector2Int> cell = view->GetCellIndexByWorldPosition(hint->Position(), false);
        if (!cell) {
            LogError("The fog hint \"" + hint->Name + "\" stands on no cell");
            continue;
        }
        Area& area = view->Level().GetCell(*cell).Area;
        auto follow = [hint = Ref<Object>(*hint), &area] { hint->SetActive(!area.IsRevealed()); };
        follow();
        if (area.AreaView) area.AreaView->CellsUpdated.Add(*this, follow);
    }
}

}  // namespace game
