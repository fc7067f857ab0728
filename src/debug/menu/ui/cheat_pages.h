/*
 * Declares the levels of the menu below the screen: pages with a content root, and the groups and
 * buttons placed in them. The main page doesn't open anything itself; it reports the chosen class
 * through OnPageSelected, and the subscriber switches pages. The views need their builder before
 * they can create children, so Initialize has to come before CreateCheatViews.
 */
#pragma once

#include <map>

#include "debug/menu/cheat_references.h"
#include "debug/menu/ui/cheat_view_base.h"
#include "engine/ui/widgets/button.h"
#include "engine/ui/widgets/label.h"

namespace game {

class CheatButtonView final : public CheatViewBase {
public:
    std::string& Text() { return _text->Text; }
    float& FontSize() { return _text->Size; }
    engine::Event<>& OnClick() { return _button->Clicked; }

private:
    engine::Ref<engine::Label> _text;
    engine::Ref<engine::Button> _button;
    RECORD_FROM(CheatViewBase, CheatButtonView, _text, _button)
};

// The screen, or one of its pages.
class CheatScreenBase : public CheatViewBase {
public:
    // The parent of its content.
    engine::Object& Root() const { return *_root; }
    // CheatsRootView asks this to decide whether the activator has to be updated.
    bool IsActive() const { return Owner().IsSwitchedOn(); }
    // CheatScreenView declares a Show without parameters, which hides this one there, so it calls
    // this with the class name in front.
    void Show(bool show) { Owner().SetActive(show); }

private:
    engine::Ref<engine::Object> _root;
    RECORD_FROM(CheatViewBase, CheatScreenBase, _root)
};

// A button for each class.
class CheatMainPageView final : public CheatScreenBase {
public:
    using Classes = std::span<const CheatClassReference* const>;

    engine::Event<const CheatClassReference*> OnPageSelected;

    void CreateCheatViews(Classes classes);
    void DisposeCheatViews(Classes classes);

private:
    // Has no entry for a hidden class. The key is the address of the reference, so removal has to
    // use the same object as creation.
    std::map<const CheatClassReference*, engine::Ref<CheatButtonView>> _cheatViews;
    RECORD_FROM(CheatScreenBase, CheatMainPageView)
};

// The entries of one class.
class CheatPageView final : public CheatScreenBase {
public:
    void Initialize(const CheatClassReference& classRef, std::span<const CheatGroupReference> groups,
                    CheatViewBuilder& viewBuilder);

private:
    engine::Ref<engine::Label> _titleText;
    RECORD_FROM(CheatScreenBase, CheatPageView, _titleText)
};

// Shows a titled list of cheats, choosing the view class by method type and expanding enumerators
// into linked blocks.
class CheatGroupView final : public CheatViewBase {
public:
    void Initialize(const CheatGroupReference& groupRef, CheatViewBuilder& viewBuilder);

private:
    void CreateEntry(const CheatMethodReference& entry);
    void CreateEnumeration(const CheatMethodReference& enumerator);
    // Defined in the source file, which is enough because the member is private and used just
    // there.
    template <class View>
    View& Build(const CheatMethodReference& entry);

    engine::Ref<engine::Label> _titleText;
    // The parent of the entries and splitters, separate from the title.
    engine::Ref<engine::Object> _root;
    RECORD_FROM(CheatViewBase, CheatGroupView, _titleText, _root)
};

}  // namespace game
