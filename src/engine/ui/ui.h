#pragma once

#include <memory>
#include <vector>

#include "engine/events/event.h"
#include "engine/ui/raycast_hit.h"
#include "engine/ui/reason.h"

namespace engine {

class Canvas;
class DrawList;
struct UiStyles;

// Manages all canvases: lays them out after the late updates, draws them, and finds what lies under a point.
class Ui {
public:
    Ui();
    ~Ui();
    Ui(const Ui&) = delete;
    Ui& operator=(const Ui&) = delete;
    static Ui& Current();

    const UiStyles& Styles() const { return *_styles; }

    // The player has tapped a control that can't be used now, and should be told the reason.
    Event<const Reason&> Refused;

    // Replaces the list's content by everything that takes pointers at a screen point, front to back.
    void Raycast(Vector2 point, std::vector<RaycastHit>& hits, const Canvas* leftOut = nullptr);

private:
    friend class Canvas;

    void ForEachRoot(FunctionRef<void(Canvas&)> visit);
    void Draw(DrawList& list);

    std::unique_ptr<UiStyles> _styles;
    // the enabled ones; of two with the same order, the one that was shown later covers the other
    std::vector<Canvas*> _canvases;
    std::vector<Canvas*> _roots;  // those that aren't below another one, as they were at that many changes of the tree
    uint64_t _rootsAsOf = UINT64_MAX;
};

}  // namespace engine
