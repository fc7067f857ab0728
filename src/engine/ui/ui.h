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

// All canvases: lays them out after the late updates, draws them, and says what lies under a point.
class Ui {
public:
    Ui();
    ~Ui();
    Ui(const Ui&) = delete;
    Ui& operator=(const Ui&) = delete;
    static Ui& Current();

    const UiStyles& Styles() const { return *_styles; }

    // The player has tapped a control that can't be used now: to be told why.
    Event<const Reason&> Refused;

    // Replaces the list's content by all that takes pointers at a screen point, front to back.
    void Raycast(Vector2 point, std::vector<RaycastHit>& hits, const Canvas* leftOut = nullptr);

private:
    friend class Canvas;

    void ForEachRoot(FunctionRef<void(Canvas&)> visit);
    void Draw(DrawList& list);

    std::unique_ptr<UiStyles> _styles;
    std::vector<Canvas*> _canvases;  // the working ones; of equal order, the one shown later covers the other
    std::vector<Canvas*> _roots;     // those below no other, as of that many tree changes
    uint64_t _rootsAsOf = UINT64_MAX;
};

}  // namespace engine
