/*
 * Creates menu views by copying templates. BuildView prefers a custom template if its id is given
 * and its class fits, then falls back to the configured template of the exact class, and applies
 * the colour scheme to the copy. Both lookups are cached: the config maps classes to templates on
 * first use, and the builder remembers the custom ids it has looked up.
 */
#include "debug/menu/ui/cheat_view_builder.h"

#include <pugixml.hpp>

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/resources/resources.h"
#include "engine/resources/settings.h"
#include "engine/scene/component_classes.h"
#include "engine/strings/format.h"

DEFINE_RECORD(game::CheatViewConfig)

namespace game {

using namespace engine;

namespace {

// Null when the template's root has no view for the menu.
const RecordType* ViewClassOf(const Template& source) {
    // The first component that derives from CheatViewBase decides the class; other elements are
    // passed over.
    for (pugi::xml_node element : source.Xml().children()) {
        const RecordType* type = FindComponentClass(element.name());
        if (type && type->IsOrDerivesFrom(RecordOf<CheatViewBase>::Get())) return type;
    }
    return nullptr;
}

}  // namespace

const Template* CheatViewConfig::GetView(const RecordType& viewType) {
    if (!_viewsByType) FillViewsByType();
    // Derived classes don't count: a template of CheatMessageView isn't found for
    // CheatDataGetterView, although it derives from it.
    if (auto found = _viewsByType->find(&viewType); found != _viewsByType->end()) return found->second;
    LogError(Format("The template of {0} is not in the view config", viewType.Name));
    return nullptr;
}

void CheatViewConfig::FillViewsByType() {
    _viewsByType.emplace();
    for (const TemplateRef& view : _views) {
        const RecordType* type = view ? ViewClassOf(*view) : nullptr;
        // Reached for an empty reference and also for a template without a menu view at its root.
        if (!type) {
            LogError("CheatViewConfig: a template is missing");
        } else if (!_viewsByType->emplace(type, &*view).second) {
            LogError(Format("CheatViewConfig: {1} is a second template of {0}", type->Name, view.Path()));
        }
    }
}

CheatViewBuilder::CheatViewBuilder() {
    if (SettingsPaths(RecordOf<CheatViewConfig>::Get()).empty()) {
        throw TemplateError(
            "Cheat view config not found! Cheats will not be available.\n"
            "Make sure you have it under the resources folder in your project.");
    }
    _viewConfig = LoadSettings<CheatViewConfig>();
}

CheatViewBase& CheatViewBuilder::BuildView(const RecordType& viewType, Object& container,
                                           const std::optional<CheatColorScheme>& colors,
                                           const std::string& customViewId) {
    const Template* source = customViewId.empty() ? nullptr : FindCustomView(customViewId);
    // ViewClassOf can't be null here, because FindCustomView returns only templates with a view
    // class. The class test also matters to the public BuildView, which casts the result to View
    // without checking.
    if (!source || !ViewClassOf(*source)->IsOrDerivesFrom(viewType)) source = _viewConfig->GetView(viewType);
    if (!source) throw TemplateError(Format("no {0} can be built", viewType.Name));

    auto& view = source->CopyAs<CheatViewBase>({.Parent = &container});
    if (auto scheme = GetColorScheme(colors)) view.ApplyColors(scheme->PrimaryColor, scheme->SecondaryColor);
    return view;
}

const Template* CheatViewBuilder::FindCustomView(const std::string& id) {
    auto [known, isNew] = _customViews.try_emplace(id);
    // A failed lookup is stored as null too, so an unknown id is searched for and logged once, not
    // for every entry that uses it.
    if (isNew) {
        const Template* source = Resources::Current().FindTemplate(id);
        known->second = source && ViewClassOf(*source) ? source : nullptr;
        if (!known->second) LogError("Couldn't find custom cheat view " + id + "!");
    }
    return known->second;
}

}  // namespace game
