/*
 * Finds templates by folder and name, and keeps each created copy as a child of its owner, so that
 * showing a page again reuses it.
 */
#include "ui/help/help_folder.h"

#include "engine/log/log.h"
#include "engine/resources/resources.h"
#include "engine/scene/define_component.h"
#include "engine/scene/template.h"

DEFINE_COMPONENT(game::HelpFolder)

namespace game {

using namespace engine;

bool HelpFolder::Has(const std::string& name) const {
    return !name.empty() && Resources::Current().FindTemplate(PathOf(name));
}

Object* HelpFolder::Show(const std::string& name) {
    if (!Has(name)) {
        LogError("Can't find panel for id " + name);
        return nullptr;
    }
    Object* shown = Owner().FindByPath(name);
    if (!shown) {
        shown = &Resources::Current().FindTemplate(PathOf(name))->Copy({.Parent = &Owner(), .Injector = _container});
        // FindByPath above looks for this name, so without it a later call could not find the
        // copy.
        shown->Name = name;
    }
    for (Object* other : Owner().Children()) other->SetActive(other == shown);
    return shown;
}

}  // namespace game
