/*
 * Builds the menu's content from the top down: the main page makes a button for each visible
 * class, a class page makes its groups, and a group turns each cheat into the view that fits its
 * method type. Each view is built into its container first and initialized afterwards. Since
 * building appends to the container, the order of the loops is the order of the children.
 */
#include "debug/menu/ui/cheat_pages.h"

#include "debug/menu/ui/cheat_entry_views.h"
#include "debug/menu/ui/cheat_operation_view.h"
#include "debug/menu/ui/cheat_view_builder.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::CheatButtonView)
DEFINE_COMPONENT(game::CheatScreenBase)
DEFINE_COMPONENT(game::CheatMainPageView)
DEFINE_COMPONENT(game::CheatPageView)
DEFINE_COMPONENT(game::CheatGroupView)

namespace game {

using namespace engine;

void CheatMainPageView::CreateCheatViews(Classes classes) {
    for (const CheatClassReference* page : classes) {
        if (page->Data.IsHidden) continue;
        auto& button = _viewBuilder->BuildView<CheatButtonView>(Root(), page->Data.ColorScheme);
        button.Text() = page->Data.Name;
        button.Owner().Name = "Cheat Page Button: " + page->Data.Name;
        // The button keeps the pointer, so the class reference has to stay alive as long as the
        // button.
        button.OnClick().Add(*this, [this, page] { OnPageSelected(page); });
        _cheatViews[page] = button;
    }
}

void CheatMainPageView::DisposeCheatViews(Classes classes) {
    for (const CheatClassReference* page : classes) {
        // extract removes the entry and returns it in one step. The result is empty for hidden
        // classes, which never got a button, and the second test skips a button that no longer
        // exists.
        if (auto button = _cheatViews.extract(page); button && button.mapped()) button.mapped()->Owner().Destroy();
    }
}

void CheatPageView::Initialize(const CheatClassReference& classRef, std::span<const CheatGroupReference> groups,
                               CheatViewBuilder& viewBuilder) {
    CheatViewBase::Initialize(viewBuilder);
    _titleText->Text = classRef.Data.Name;
    Owner().Name = "Cheat Page View: " + classRef.Data.Name;
    for (const CheatGroupReference& group : groups) {
        viewBuilder.BuildView<CheatGroupView>(Root()).Initialize(group, viewBuilder);
        // Every group is followed by a splitter, including the last one.
        viewBuilder.BuildView<CheatSplitterView>(Root());
    }
}

void CheatGroupView::Initialize(const CheatGroupReference& groupRef, CheatViewBuilder& viewBuilder) {
    CheatViewBase::Initialize(viewBuilder);
    _titleText->Text = groupRef.Name;
    Owner().Name = "Cheat Group View: " + groupRef.Name;
    for (const CheatMethodReference* entry : groupRef.CheatReferences) CreateEntry(*entry);
}

template <class View>
View& CheatGroupView::Build(const CheatMethodReference& entry) {
    // Passes on the entry's own colours and custom template, which the builder uses if its class
    // fits View.
    return _viewBuilder->BuildView<View>(*_root, entry.Data.ColorScheme, entry.Data.CustomViewId);
}

void CheatGroupView::CreateEntry(const CheatMethodReference& entry) {
    // Also applies to the entries of an enumeration, as they come through here too.
    if (entry.Data.IsHidden) return;
    using enum CheatMethodTypes;
    switch (entry.Data.MethodType) {
        case Operation: return Build<CheatOperationView>(entry).Initialize(entry, *_viewBuilder);
        case DataGetter: return Build<CheatDataGetterView>(entry).Initialize(entry, *_viewBuilder);
        case ImageGetter: return Build<CheatImageGetterView>(entry).Initialize(entry, *_viewBuilder);
        case Toggle: return Build<CheatToggleView>(entry).Initialize(entry, *_viewBuilder);
        case Range: return Build<CheatSliderView>(entry).Initialize(entry, *_viewBuilder);
        case Message: return Build<CheatMessageView>(entry).Initialize(entry, *_viewBuilder);
        case Enumerator: return CreateEnumeration(entry);
        // Listeners have no view of their own; entry views that depend on them subscribe to them.
        case Listener:
        case None: return;
    }
}

void CheatGroupView::CreateEnumeration(const CheatMethodReference& enumerator) {
    // Collects entries that share a link id, so that they are shown together. With ids 2, 1, 2 for
    // A, B and C, A and C form one block and B another. Entries without a link share the id of a
    // default LinkedCheat.
    OrderedMap<int, CheatMethodReferences> byLink;
    for (const CheatMethodReference* entry : enumerator.Dependencies)
        byLink[entry->Data.Link.value_or(LinkedCheat()).LinkId].push_back(entry);

    // Two splitters open the enumeration and one closes each block, so two blocks give four
    // splitters in all.
    Build<CheatSplitterView>(enumerator);
    Build<CheatSplitterView>(enumerator);
    for (const auto& [linkId, entries] : byLink) {
        // An enumerator among the entries is expanded in the same way, by recursion.
        for (const CheatMethodReference* entry : entries) CreateEntry(*entry);
        Build<CheatSplitterView>(enumerator);
    }
}

}  // namespace game
