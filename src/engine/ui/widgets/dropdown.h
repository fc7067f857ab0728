#pragma once

#include <string>
#include <vector>

#include "engine/binding/bound.h"
#include "engine/scene/template.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/button.h"
#include "engine/ui/widgets/label.h"

namespace engine {

// A button that unfolds a list to choose from. Ready-made: the template ui/dropdown.
class Dropdown : public Button, public ILateUpdated {
public:
    std::vector<std::string> Options;
    // -1 for none. One that is written here is reported in the same frame's late update.
    int Index = -1;
    // The caption while none is chosen.
    std::string Placeholder;
    Ref<Label> Caption;
    // Shown while it is unfolded: below the button, or above it where there is more room.
    Ref<Frame> List;
    // Gets a copy of Item, a button with a label, for each option.
    Ref<Object> Items;
    TemplateRef Item{"ui/dropdown_item"};
    // Takes the presses beside the list, which fold it.
    Ref<Button> Backdrop;
    RECORD_FROM(Button, Dropdown, Options, Index, Placeholder, Caption, List, Items, Item, Backdrop)
    BOUND(Options, Index, IndexChanged)

    Event<int> IndexChanged;

    // Reports a change inside the call.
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
