/*
 * Opens a list of options at a button and reports the chosen one. Unfold builds the items from
 * Options and Fold destroys them, so changed options appear at the next opening. A tap on an item
 * and the late update both go through SetIndex, which limits the index, rewrites the caption and
 * reports a change.
 */
#include "engine/ui/widgets/dropdown.h"

#include "engine/graphics/graphics.h"
#include "engine/scene/define_component.h"
#include "engine/ui/differs.h"

DEFINE_COMPONENT(engine::Dropdown)

namespace engine {

void Dropdown::OnCreated() {
    Button::OnCreated();
    // The index it starts with doesn't count as a change.
    _reported = Index;
    Clicked.Add([this] { Unfold(); });
    if (Backdrop) Backdrop->Clicked.Add(*this, [this] { Fold(); });
}

void Dropdown::OnDisabled() {
    Button::OnDisabled();
    Fold();
}

void Dropdown::SetIndex(int index) {
    Index = std::clamp(index, -1, static_cast<int>(Options.size()) - 1);
    if (Caption) Caption->Text = Index < 0 ? Placeholder : Options[Index];
    if (Differs(_reported, Index)) IndexChanged(Index);
}

void Dropdown::Unfold() {
    if (IsUnfolded() || Options.empty()) return;
    for (int index = 0; index < static_cast<int>(Options.size()); ++index) {
        Button& item = Item->CopyAs<Button>({.Parent = &*Items});
        if (Label* label = item.Owner().GetBelow<Label>(true)) label->Text = Options[index];
        item.Clicked.Add(*this, [this, index] {
            Fold();
            SetIndex(index);
        });
    }
    Rect place = Frame::Of(Owner()).ScreenRect();
    float roomAbove = static_cast<float>(Graphics::Current().ScreenSize().Y) - place.Top();
    // Y grows upwards, so place.Bottom() is the room below. For a button from 200 to 260 on a
    // screen 1000 high, a list of 400 opens upwards: it exceeds 200, and the 740 above are more.
    float side = List->ScreenRect().Height > place.Bottom() && roomAbove > place.Bottom() ? 1 : 0;
    List->Anchor = {{0, side}, {1, side}};
    List->Pivot = {0.5f, 1 - side};
    List->Owner().SetActive(true);
}

void Dropdown::Fold() {
    if (List) List->Owner().SetActive(false);
    if (Items) Items->DestroyChildren();
}

}  // namespace engine
