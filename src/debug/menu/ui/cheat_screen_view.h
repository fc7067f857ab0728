#pragma once

#include "debug/menu/cheat_activator.h"
#include "debug/menu/cheat_panel.h"
#include "debug/menu/ui/cheat_pages.h"

namespace game {

class IMainCheatView {
public:
    // Throws for a class that is shown already.
    virtual void DisplayCheats(const CheatGroups& cheats) = 0;
    virtual void HideCheats(const CheatGroups& cheats) = 0;

protected:
    ~IMainCheatView() = default;
};

// The debug menu. Each page is created when it is first opened. The menu opens at the page where it was closed.
class CheatScreenView final : public CheatScreenBase, public IMainCheatView, public ICheatPanelView {
public:
    engine::Event<bool> OnShow;

    // The activator may be null.
    void Initialize(CheatActivator* activator, CheatViewBuilder& viewBuilder, bool show);
    void DisplayCheats(const CheatGroups& cheats) override;
    void HideCheats(const CheatGroups& cheats) override;
    void Show() override { SetShown(true); }
    void Hide() override { SetShown(false); }

private:
    void SetShown(bool show);
    // With null, it opens the main page.
    void SelectPage(const CheatClassReference* classRef);
    CheatPageView& PageOf(const CheatClassReference& classRef);
    void UpdateNavigation();

    engine::Ref<CheatMainPageView> _mainPageView;
    engine::Ref<engine::Button> _backButton;
    engine::Ref<engine::Button> _closeButton;
    RECORD_FROM(CheatScreenBase, CheatScreenView, _mainPageView, _backButton, _closeButton)

    CheatGroups _cheatRegister;
    std::map<const CheatClassReference*, engine::Ref<CheatPageView>> _pages;
    engine::Ref<CheatScreenBase> _activePage;
};

}  // namespace game
