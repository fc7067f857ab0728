#pragma once

#include <string>
#include <vector>

#include "engine/binding/bound.h"
#include "engine/scene/template.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/button.h"
#include "engine/ui/widgets/label.h"

namespace engine {

// A button that opens a list to choose from. The template ui/dropdown has one.
class Dropdown : public Button, public ILateUpdated {
public:
    std::vector<std::string> Options;
    // The chosen option, or -1 for none. If it is written directly, the change is reported in the late update of the
    // same frame.
    int Index = -1;
    // The caption while nothing is chosen.
    std::string Placeholder;
    Ref<Label> Caption;
    // Shown while the list is open: below the button, or above it if there is more room.
    Ref<Frame> List;
    // The parent of the options. Each is a copy of Item, a button with a label.
    Ref<Object> Items;
    TemplateRef Item{"ui/dropdown_item"};
    // Lies behind the open list. A press on it closes the list.
    Ref<Button> Backdrop;
    RECORD_FROM(Button, Dropdown, Options, Index, Placeholder, Caption, List, Items, Item, Backdrop)
    BOUND(Options, Index, IndexChanged)

    Event<int> IndexChanged;

    // Reports a change at once.
    void SetIndex(int index);
    void Unfold();
    void Fold();
    bool IsUnfolded() const { return List && List->Owner().IsSwitchedOn(); }

    void OnLateUpdate() override { SetIndex(Index); }

protected:
    void OnCreated() override;
    void OnDisabled() override;

private:
    int _reported = -1;
};

}  // namespace engine
