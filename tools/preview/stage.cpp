/*
 * Makes a template presentable without the running game. While the template is copied, and before
 * its components are injected, a hook swaps the view models for sample values and then removes the
 * components that need services. PutOnStage afterwards adds a camera if there is none and a canvas
 * where UI lacks one, activates the copy and opens a first tab. The caller has to make the target
 * scene active beforehand.
 */
#include "stage.h"

#include <algorithm>
#include <pugixml.hpp>

#include "engine/binding/bind.h"
#include "engine/binding/data_context.h"
#include "engine/container/container.h"
#include "engine/graphics/camera.h"
#include "engine/records/value_type.h"
#include "engine/scene/component_classes.h"
#include "engine/scene/scenes.h"
#include "engine/scene/template.h"
#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"
#include "engine/ui/layout/layout.h"
#include "sample_values.h"
#include "ui/widgets/tab_group.h"
#include "ui/windows/ui_window_base.h"

using namespace engine;

namespace game {
namespace {

constexpr Color kLawn{0.44f, 0.72f, 0.36f};
// A bubble 100 units wide becomes 1 world unit wide.
constexpr float kBubbleScale = 0.01f;
// What fills its parent or lies at its edge is shown on a place as large as a usual panel.
constexpr Vector2 kPlace{900, 420};

// They look for their service only when they play.
bool MakesSounds(const Component& component) {
    constexpr std::string_view kClasses[] = {"AudioComponent", "PlayCountAudioExtension", "PopupSoundBinder"};
    // Climbs the base classes, so that a class derived from one of these is found too. The pointer
    // ends as null if none matches.
    const RecordType* type = ClassOf(component);
    while (type && std::ranges::count(kClasses, type->Name) == 0) type = type->Base;
    return type;
}

// Finds out by trying: injection from an empty container throws a ContainerError as soon as the
// component asks for something. Other exceptions pass through.
bool CanBeInjected(Component& component) {
    Container nothing;
    try {
        InjectComponent(nothing, component);
        return true;
    } catch (const ContainerError&) {
        return false;
    }
}

void RemoveThoseThatNeedServices(Object& root) {
    for (Component* component : root.AllBelow<Component>(true)) {
        if (MakesSounds(*component) || !CanBeInjected(*component)) component->Owner().Remove(*component);
    }
    // Has to follow the removals, which may have taken away components that a Bind refers to.
    for (Bind* bind : root.AllBelow<Bind>(true)) bind->DropMissing();
}

// Instead of a view model that is the page of a tab.
class Page : public Component, public ITabPanel {
public:
    // Lets a tab group show and hide the page although its view model is gone.
    void SetState(bool isActive) override { Owner().SetActive(isActive); }
};

void ReplaceViewModels(Object& root, const Template& source, const Samples& samples) {
    // Asked before the loop, which may remove the window component itself.
    bool isWindow = root.Get<UiWindowBase>();
    for (Component* component : root.AllBelow<Component>(true)) {
        if (!ComponentCast<PropertyNotifier>(component)) continue;
        Object& owner = component->Owner();
        // The owner and this answer are taken before Remove, after which the component must not be
        // used.
        bool isPage = ComponentCast<ITabPanel>(component);
        owner.Remove(*component);
        if (isPage) owner.Add<Page>();
    }
    auto& values = root.Add<SampleValues>();
    // Placeholders first, then the given samples, which thereby win.
    values.FillFor(source.Xml());
    for (const auto& [path, value] : samples) values.Set(path, value);
    // Some components need a window.
    if (isWindow) root.Add<UiWindowBase>();
}

bool IsUi(const Object& object) { return object.Get<Frame>() || object.Get<Graphic>() || object.Get<Layout>(); }

}  // namespace

Object& PutOnStage(const Template& source, float worldHeight, const Samples& samples) {
    Scene& scene = Scenes::Current().Active();
    // The hook runs before injection, so components that would ask for a missing service are gone
    // by then.
    Object& copy = source.Copy({.BeforeInjection = [&](Object& root) {
        ReplaceViewModels(root, source, samples);
        RemoveThoseThatNeedServices(root);
    }});
    if (!Camera::Main()) {
        Camera& camera = scene.Add("Camera").Add<Camera>();
        // The orthographic size is half the visible height: 10 units give 5 above and 5 below the
        // centre.
        camera.OrthographicSize = worldHeight / 2;
        camera.Layers = {Layer::Default, Layer::Board, Layer::UI};
        camera.Background = kLawn;
    }
    if (const Canvas* canvas = copy.Get<Canvas>()) {
        // The game scales a bubble down when it puts it on the board.
        bool isBubble = canvas->Mode == CanvasMode::World && copy.LocalScale() == kOne3;
        // Only a world canvas still at scale 1 is shrunk; a template that brings its own scale
        // keeps it.
        if (isBubble) copy.SetLocalScale(kOne3 * kBubbleScale);
    } else if (IsUi(copy) || (copy.GetBelow<Frame>(true) && !copy.GetBelow<Canvas>(true))) {
        // For UI that brings no canvas of its own. The place gives it a parent with a definite
        // size to fill or align to.
        Object& place = scene.Add("Canvas").Add<Canvas>().Owner().AddChild("Place");
        place.Add<Frame>().Size = kPlace;
        copy.SetParent(&place, false);
    }
    // Comes after the canvas and the scale are settled, so that the copy becomes active in its
    // final surroundings.
    copy.SetActive(true);
    for (TabGroup* group : copy.AllBelow<TabGroup>()) {
        // Keeps a tab that is already selected, and skips groups without tabs.
        if (!group->SelectedTab() && !group->Tabs().empty()) group->SelectTab(0);
    }
    return copy;
}

}  // namespace game
