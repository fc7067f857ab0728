#include "ui/windows/window_bindings.h"

#include <pugixml.hpp>

#include "engine/container/container.h"
#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/resources/resources.h"
#include "engine/resources/settings.h"
#include "engine/scene/component_classes.h"
#include "engine/strings/format.h"
#include "ui/windows/ui_window_manager.h"
#include "ui/windows/window_groups_settings.h"

DEFINE_RECORD(game::WindowList)

namespace game {

using namespace engine;

namespace {

const RecordType* WindowClassOf(const std::string& path) {
    const std::string text = Resources::Current().Read("templates/" + path, ".xml").value_or("");
    pugi::xml_document document;
    document.load_buffer(text.data(), text.size(), pugi::parse_minimal);
    const pugi::xml_node root = document.document_element();
    for (pugi::xml_node element : root.children()) {
        const RecordType* type = FindComponentClass(element.name());
        if (type && type->IsOrDerivesFrom(RecordOf<UiWindowBase>::Get())) return type;
    }
    // The class may be named by the template that this one starts from.
    const pugi::xml_attribute base = root.attribute("template");
    return base ? WindowClassOf(base.value()) : nullptr;
}

}  // namespace

WindowType WindowTypeOf(const TemplateRef& source) {
    const RecordType* type = WindowClassOf(source.Path());
    if (!type) throw TemplateError(source.Path() + ": there is no such template, or no window on its root");
    return type->Class;
}

BindingOf<BoundWindow> BindWindow(Container& container, const TemplateRef& source, std::string_view windowId) {
    auto create = [source](Container& from) {
        Object& parent = from.Resolve<UiWindowManager>().Owner();
        return std::make_unique<BoundWindow>(
            source.LoadOnce()->CopyAs<UiWindowBase>({.Parent = &parent, .Injector = &from, .Hidden = true}));
    };
    return container.Bind<BoundWindow>(create).Id(WindowTypeOf(source).BindingId(windowId));
}

void BindWindows(Container& container) {
    auto groups = std::make_unique<WindowGroupsSettings>();
    for (const auto& file : LoadAllSettings<WindowGroupsSettings>())
        groups->Groups.insert(groups->Groups.end(), file.Groups.begin(), file.Groups.end());
    for (const auto& group : groups->Groups) {
        for (const auto& variant : group.Windows) BindWindow(container, variant.Window, ToText(variant.Map)).Eager();
    }
    container.BindInstance(std::move(groups));

    for (const WindowList& list : LoadAllSettings<WindowList>()) {
        for (size_t i = 0; i < list.Windows.size(); ++i) {
            if (list.Windows[i]) {
                BindWindow(container, list.Windows[i]);
            } else {
                LogError(Format("Null window at index {0}", i));
            }
        }
    }
}

}  // namespace game
