/*
 * Runs layout, drawing and raycasts over the root canvases through one path, ForEachRoot. That
 * refreshes a canvas just before its visit, so the Layout phase passes a visitor that does
 * nothing, and Draw and Raycast still catch changes made after that phase. The constructor loads
 * the styles before it sets the current Ui, so code that runs during loading can't reach this one
 * through Current.
 */
#include "engine/ui/ui.h"

#include <algorithm>
#include <iterator>
#include <stdexcept>

#include "engine/graphics/graphics.h"
#include "engine/loop/frame_loop.h"
#include "engine/math/color_names.h"
#include "engine/records/define.h"
#include "engine/scene/tree_changes.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_tree.h"
#include "engine/ui/ui_styles.h"

DEFINE_RECORD(engine::Reason)

namespace engine {
namespace {

Ui* currentUi = nullptr;

}  // namespace

Ui::Ui() : _styles(UiStyles::Load()) {
    currentUi = this;
    FrameLoop::Current().On(Phase::Layout, [this] { ForEachRoot([](Canvas&) {}); });
    Graphics::Current().Drawing.Add([this](DrawList& list) { Draw(list); });
}

Ui::~Ui() {
    // The colour names refer to a map inside _styles, which is destroyed after this body, so they
    // are withdrawn first.
    NameColors(nullptr);
    currentUi = nullptr;
}

Ui& Ui::Current() {
    if (!currentUi) throw std::logic_error("there is no UI: no engine is running");
    return *currentUi;
}

// Calls `visit` for all root canvases, after refreshing each.
void Ui::ForEachRoot(FunctionRef<void(Canvas&)> visit) {
    if (_rootsAsOf != TreeChanges()) {
        _rootsAsOf = TreeChanges();
        _roots.clear();
        std::ranges::copy_if(_canvases, std::back_inserter(_roots), &Canvas::IsRoot);
    }
    for (Canvas* canvas : _roots) {
        // The list isn't rebuilt during the loop, so a canvas that has ended since it was
        // collected is skipped here.
        if (!canvas->IsAlive()) continue;
        canvas->Refresh();
        visit(*canvas);
    }
}

void Ui::Draw(DrawList& list) {
    ForEachRoot([&list](Canvas& canvas) { canvas._tree->Draw(list, canvas.ToScreen(), canvas.Order()); });
}

void Ui::Raycast(Vector2 point, std::vector<RaycastHit>& hits, const Canvas* leftOut) {
    hits.clear();
    ForEachRoot(
        [&](Canvas& canvas) { canvas._tree->Raycast(point, canvas.ToScreen(), canvas.Order(), leftOut, hits); });
}

}  // namespace engine
