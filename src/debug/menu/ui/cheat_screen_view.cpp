/*
 * Runs the menu's screen: it registers cheats, opens and closes the menu, and moves between the
 * main page and the class pages. DisplayCheats stores the groups and creates the buttons; a click
 * on one leads through OnPageSelected to SelectPage, which builds the page from the stored groups
 * if it doesn't exist yet. _activePage is the page that is shown or hidden with the screen.
 * Initialize has to come first, as it sets the builder and the active page.
 */
#include "debug/menu/ui/cheat_screen_view.h"

#include <algorithm>

#include "debug/menu/ui/cheat_view_builder.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"
#include "ui/bindings/needed.h"

DEFINE_COMPONENT(game::CheatScreenView)

namespace game {

using namespace engine;

namespace {

constexpr int kMenuSortingOrder = 15000;

std::vector<const CheatClassReference*> SortedClasses(const CheatGroups& cheats) {
    std::vector<const CheatClassReference*> classes;
    for (const auto& [page, groups] : cheats) classes.push_back(page);
    // A stable sort keeps classes with equal order in their given sequence: orders 5, 0, 5 for A,
    // B, C give B, A, C.
    std::ranges::stable_sort(classes, {}, [](const CheatClassReference* page) { return page->Data.SortingOrder; });
    return classes;
}

}  // namespace

void CheatScreenView::Initialize(CheatActivator* activator, CheatViewBuilder& viewBuilder, bool show) {
    CheatViewBase::Initialize(viewBuilder);
    Needed<Canvas>(*this).SortingOrder = kMenuSortingOrder;
    if (activator) activator->OnActivate.Add(*this, [this] { Show(); });
    // Calls the base version because SetShown needs _activePage, which isn't set yet. OnShow isn't
    // raised for this first state.
    CheatScreenBase::Show(show);

    _mainPageView->OnPageSelected.Add(*this, [this](const CheatClassReference* page) { SelectPage(page); });
    _mainPageView->Initialize(viewBuilder);
    _activePage = _mainPageView.Get();
    _backButton->Clicked.Add(*this, [this] { SelectPage(nullptr); });
    _closeButton->Clicked.Add(*this, [this] { Hide(); });
    UpdateNavigation();
}

void CheatScreenView::DisplayCheats(const CheatGroups& cheats) {
    for (const auto& [page, groups] : cheats) {
        if (!_cheatRegister.TryAdd(page, groups))
            throw std::invalid_argument(page->Data.Name + " is displayed already");
    }
    _mainPageView->CreateCheatViews(SortedClasses(cheats));
}

void CheatScreenView::HideCheats(const CheatGroups& cheats) {
    for (const auto& [page, groups] : cheats) _cheatRegister.Remove(page);
    _mainPageView->DisposeCheatViews(SortedClasses(cheats));
}

void CheatScreenView::SetShown(bool show) {
    CheatScreenBase::Show(show);
    _activePage->Show(show);
    OnShow(show);
}

void CheatScreenView::SelectPage(const CheatClassReference* classRef) {
    // The page is obtained before anything changes, so if building it throws, the current page
    // stays visible and active.
    CheatScreenBase& page = classRef ? static_cast<CheatScreenBase&>(PageOf(*classRef)) : *_mainPageView;
    _activePage->Show(false);
    _activePage = page;
    page.Show(true);
    UpdateNavigation();
}

CheatPageView& CheatScreenView::PageOf(const CheatClassReference& classRef) {
    // Creates an empty entry for a new class. It stays empty if the build fails, so the next
    // selection tries again.
    Ref<CheatPageView>& page = _pages[&classRef];
    if (page) return *page;
    auto& built = _viewBuilder->BuildView<CheatPageView>(Root(), classRef.Data.ColorScheme);
    try {
        built.Initialize(classRef, _cheatRegister.At(&classRef), *_viewBuilder);
    } catch (...) {
        // An incomplete page would stay above the main page for ever.
        built.Owner().Destroy();
        throw;
    }
    page = built;
    return built;
}

// The main page is the top level, so there is nothing to go back to from it.
void CheatScreenView::UpdateNavigation() { _backButton->Owner().SetActive(_activePage.Get() != _mainPageView.Get()); }

}  // namespace game
