/*
 * Turns the scene into plain data: words, buttons, windows, clocks and pointing hands. Positions
 * come from frames, canvases and the camera, and what lies on top is found by a raycast or by the
 * player's TopPanel. Most functions only look, but FindHand may move the view, because HandOf
 * reaches for markers on the board. The pointers returned belong to the scene.
 */
#include "support/game/screen_reading.h"

#include <algorithm>
#include <cctype>

#include "engine/graphics/camera.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "engine/ui/canvas.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/ui.h"
#include "engine/ui/widgets/button.h"
#include "engine/ui/widgets/image.h"
#include "engine/ui/widgets/label.h"
#include "map/areas/area.h"
#include "map/view/areas/level_area_view.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "support/game/scripted_player.h"
#include "tutorial/helper/hand_demonstration.h"
#include "tutorial/helper/tutorial_marker.h"
#include "ui/dialogues/small_dialogue_view_model.h"
#include "ui/entity/widgets/panel_fitter.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

using namespace engine;
using namespace game;

namespace {

// A greater Y is higher on the screen, so sorting in descending order reads from top to bottom.
// Widgets at the same height keep the order in which they were found, and those without a Frame
// count as height 0.
template <class Widget>
std::vector<Widget*> InReadingOrder(const Object& place) {
    std::vector<Widget*> found = place.AllBelow<Widget>();
    std::ranges::stable_sort(found, std::greater(), [](Widget* widget) {
        Object& owner = widget->Owner();
        return owner.template Get<Frame>() ? Frame::Of(owner).ScreenRect().Center().Y : 0;
    });
    return found;
}

// The gem picture alone isn't enough, since it may also stand beside a gift. With that picture,
// "Open 5" costs gems, but "Open 0" and "+5" don't.
bool CostsGems(const Object& button) {
    const std::vector<std::string> words = Split(WordsOn(button), ' ');
    const bool isFree =
        std::ranges::any_of(words, [](const std::string& word) { return word == "0" || word.starts_with('+'); });
    return !isFree && std::ranges::any_of(button.AllBelow<Image>(),
                                          [](const Image* image) { return image->Sprite.Name() == "icons/Hard"; });
}

// Some buttons show another picture over their own.
bool IsGrey(const Button& button) {
    return button.IsGrey() || std::ranges::any_of(button.Owner().AllBelow<Image>(), [](const Image* face) {
               return face->IsWorking() && face->Look.Name() == "button_grey";
           });
}

SeenButton Read(const Button& button) {
    const auto* face = button.Owner().Get<Image>();
    return {WordsOn(button.Owner()), Frame::Of(button.Owner()).ScreenRect().Center(),
            face && face->Look.Name() == "button_green", CostsGems(button.Owner())};
}

// An item on the board is named by its Id and cell, anything else by its path in the scene. A view
// without an entity also falls back to the path.
std::string NameOfPlace(const Object& target) {
    if (const auto* view = target.GetAbove<GameEntityView>(); view && view->Entity)
        return Format("{0} at {1} {2}", view->Entity->Id(), view->Entity->X(), view->Entity->Y());
    return target.Path();
}

// The marker must have a parent, which FindHand checks first. A marker with a Frame lies on a
// canvas, whose transform gives the screen point. Any other is in the world, and Reach gives the
// point.
SeenHand HandOf(const TutorialMarker& marker, ScriptedPlayer& hands) {
    const Object& target = *marker.Owner().Parent();
    SeenHand hand{.Place = NameOfPlace(target)};
    if (marker.Owner().Get<Frame>()) {
        const Affine toScreen = Canvas::RootOf(marker.Owner())->WorldToScreen();
        hand.From = toScreen.Point(marker.Owner().FindBelow("Tip")->Position().XY());
        return hand;
    }
    hand.IsOnBoard = true;
    hand.From = hands.Reach(marker.Owner().FindBelow("Tip")->Position());
    if (const auto* view = target.GetAbove<GameEntityView>()) hand.Item = view->Entity;
    return hand;
}

// Whether the topmost thing at that point is the target or contains it.
bool IsWithinReach(const SeenHand& hand, const ScriptedPlayer& hands) {
    // On the board it is enough that no panel is open.
    if (hand.IsOnBoard) return hands.TopPanel().empty();
    std::vector<RaycastHit> hits;
    Ui::Current().Raycast(hand.From, hits);
    if (hits.empty()) return false;
    const std::string top = hits.front().Target->Path();
    // Either path may be the longer one: for the place "Orders/Make", a hit on "Orders/Make/Icon"
    // counts, and so does one on "Orders".
    return top.starts_with(hand.Place) || hand.Place.starts_with(top);
}

}  // namespace

std::string WordsOn(const Object& place) {
    std::string words;
    for (const Label* label : InReadingOrder<Label>(place)) {
        // Empty labels are skipped, so they leave no double spaces.
        if (!label->Text.empty()) words += (words.empty() ? "" : " ") + label->Text;
    }
    return words;
}

std::vector<SeenButton> ButtonsOn(const Object& place) {
    std::vector<SeenButton> seen;
    for (const Button* button : InReadingOrder<Button>(place)) {
        // Buttons that are grey are left out even if they are interactable.
        if (button->IsInteractable() && !IsGrey(*button)) seen.push_back(Read(*button));
    }
    return seen;
}

SeenButton ButtonAt(Vector2 point) {
    std::vector<RaycastHit> hits;
    Ui::Current().Raycast(point, hits);
    // Only the topmost hit counts, so a button under something else isn't found. Unlike ButtonsOn,
    // this also returns buttons that are grey or can't be pressed.
    const Button* button = hits.empty() ? nullptr : hits.front().Target->GetAbove<Button>();
    return button ? Read(*button) : SeenButton();
}

bool FloatsSomethingAt(Vector2 point) {
    std::vector<RaycastHit> hits;
    Ui::Current().Raycast(point, hits);
    // The board's own surface is a hit as well, so it has to be excluded by name.
    return !hits.empty() && hits.front().Target->Name != "BoardSurface";
}

const Object* OpenBubble() {
    const auto* fitter = Scenes::Current().FindComponent<PanelFitter>();
    return fitter ? &fitter->Owner() : nullptr;
}

const Object* TopWindow(const ScriptedPlayer& hands) {
    const std::string path = hands.TopPanel();
    if (path.empty()) return nullptr;
    for (const Frame* frame : Scenes::Current().AllComponents<Frame>()) {
        // TopPanel gives only a path, so the object is found again by comparing paths. The name is
        // compared first, which spares building the path of every other frame.
        if (frame->Owner().Name == "Panel" && frame->Owner().Path() == path) return &frame->Owner();
    }
    return nullptr;
}

std::string SpokenWords() {
    const auto* speech = Scenes::Current().FindComponent<SmallDialogueViewModel>();
    return speech ? WordsOn(speech->Owner()) : "";
}

std::string ToastedWords() {
    const auto* toasts = Scenes::Current().FindComponent<GameUIInfoBubblesManager>();
    return toasts ? WordsOn(toasts->Owner()) : "";
}

std::vector<std::string> ToastedPictures() {
    std::vector<std::string> pictures;
    const auto* toasts = Scenes::Current().FindComponent<GameUIInfoBubblesManager>();
    if (!toasts) return pictures;
    for (const Image* image : toasts->Owner().AllBelow<Image>()) {
        // Images that aren't working are left out.
        if (image->IsWorking()) pictures.emplace_back(image->Sprite.Name());
    }
    return pictures;
}

std::optional<float> ClockAmong(std::string_view words) {
    for (const std::string& word : Split(words, ' ')) {
        float seconds = 0;
        const std::vector<std::string> parts = Split(word, ':');
        // Each part is added while it is checked: "1:02:05" becomes 1, then 62, then 3725 seconds.
        // A number without a colon isn't a clock, and the sum of a word that fails is dropped,
        // since each word starts at 0.
        const bool isClock = parts.size() > 1 && std::ranges::all_of(parts, [&seconds](const std::string& part) {
                                 const bool isNumber =
                                     !part.empty() && std::ranges::all_of(part, [](char c) { return std::isdigit(c); });
                                 if (isNumber) seconds = seconds * 60 + static_cast<float>(std::stoi(part));
                                 return isNumber;
                             });
        if (isClock) return seconds;
    }
    return std::nullopt;
}

// The first source that applies wins: a drag over the board, then a drag on a canvas, then the
// markers. The filter isNews is asked only about markers, and an empty one admits all.
std::optional<SeenHand> FindHand(ScriptedPlayer& hands, const std::function<bool(const std::string& place)>& isNews) {
    // An open panel hides this drag, so the search goes on to the others.
    if (const auto* ghost = Scenes::Current().FindComponent<TutorialEntityView>(); ghost && hands.TopPanel().empty()) {
        const Camera& camera = *Camera::Main();
        return SeenHand{.From = camera.WorldToScreen(ghost->DefaultPosition()),
                        .To = camera.WorldToScreen(ghost->TargetPosition()),
                        .PickedUp = ghost->DefaultPosition(),
                        .Dropped = ghost->TargetPosition(),
                        .IsOnBoard = true,
                        .Place = ghost->Owner().Name};
    }
    if (const auto* icon = Scenes::Current().FindComponent<TutorialUIView>()) {
        const Affine toScreen = Canvas::RootOf(icon->Owner())->WorldToScreen();
        return SeenHand{.From = toScreen.Point(icon->DefaultPosition().XY()),
                        .To = toScreen.Point(icon->TargetPosition().XY()),
                        .Place = icon->Owner().Parent()->Path()};
    }
    for (const TutorialMarker* marker : Scenes::Current().AllComponents<TutorialMarker>()) {
        // The filter comes before HandOf, so a marker that isn't wanted doesn't move the view.
        if (!marker->Owner().Parent() || (isNews && !isNews(NameOfPlace(*marker->Owner().Parent())))) continue;
        const SeenHand hand = HandOf(*marker, hands);
        // A covered marker doesn't end the search, as a later one may be within reach.
        if (IsWithinReach(hand, hands)) return hand;
    }
    return std::nullopt;
}
