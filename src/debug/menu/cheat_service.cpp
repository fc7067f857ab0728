/*
 * Builds the pages of the debug menu from the class bindings in the container. For each binding,
 * RegisterClass creates the page object, wraps its methods in references, sorts them and links
 * them by name, then runs the enumerators to generate entries for their values. The registers and
 * groups hold plain pointers into _classes and _methods, which own the pages and entries. The
 * show-on-start setting is separate and lives in the preferences.
 */
#include "debug/menu/cheat_service.h"

#include <algorithm>

#include "engine/files/preferences.h"
#include "engine/strings/format.h"

namespace game {

using namespace engine;

namespace {

constexpr std::string_view kShowOnStartKey = "@cheats_show_on_start";

std::string_view KeyInLog(std::string_view contextKey) { return contextKey.empty() ? "null" : contextKey; }

CheatMethodReferences NamedDependencies(const CheatMethodReference& entry,
                                        std::span<CheatMethodReference* const> group) {
    CheatMethodReferences found;
    for (const std::string& name : entry.Data.Dependencies) {
        for (const CheatMethodReference* other : group) {
            if (other->Data.MethodName == name) found.push_back(other);
        }
    }
    return found;
}

}  // namespace

bool CheatService::ShowOnStart() const { return _preferences.GetInteger(kShowOnStartKey) == 1; }

void CheatService::SetShowOnStart(bool show) {
    _preferences.SetInteger(kShowOnStartKey, show ? 1 : 0);
    // Raised after the value is stored, so a listener that reads ShowOnStart gets the new one.
    OnShowOnStartChanged.Raise();
}

CheatGroups CheatService::RegisterCheats(std::string_view contextKey) {
    if (!_container) throw std::logic_error("the cheat service has no container: call SetInjectionBinder first");
    CheatGroups registered;
    for (const CheatClassBinding& binding : _container->ResolveAll<CheatClassBinding>()) {
        const CheatClassReference* page = &RegisterClass(binding);
        registered[page] = _cheatGroupsRegister.At(page);
    }
    LogInfo(
        Format("{0} cheat classes found, registered {0} by context key: {1}", registered.Size(), KeyInLog(contextKey)));
    return registered;
}

CheatGroups CheatService::UnregisterCheats(std::string_view contextKey) {
    // The groups move out to the caller. Their pointers stay valid, because the pages and entries
    // remain in _classes and _methods.
    CheatGroups removed = std::exchange(_cheatGroupsRegister, {});
    LogInfo(Format("Unregistered {0} cheats by context key: {1}", removed.Size(), KeyInLog(contextKey)));
    return removed;
}

const CheatClassReference& CheatService::RegisterClass(const CheatClassBinding& binding) {
    _classes.push_back({binding.Describe(), binding.Create(*_container)});
    const CheatClassReference& page = _classes.back();
    ClassInstanceHandler(*page.Instance);

    Entries listed;
    for (const CheatMethod& method : page.Data.Methods)
        listed.push_back(Keep(std::make_unique<CheatMethodReference>(*page.Instance, method, page.Data.TypeName)));

    // Each class has one group with the name of its type.
    Entries group = listed;
    // An entry without an order has -1 and comes before those with 0 or more. Equal orders stay as
    // Describe lists them: 5, -1, -1 gives the second entry, the third, then the first.
    std::ranges::stable_sort(group, {}, [](const CheatMethodReference* entry) { return entry->Data.SortingOrder; });
    ResolveDependencies(group);

    _cheatsRegister[&page].assign(listed.begin(), listed.end());
    // This adds the page to the register even when it has no methods, because RegisterCheats looks
    // it up with At.
    std::vector<CheatGroupReference>& groups = _cheatGroupsRegister[&page];
    if (!group.empty()) groups.push_back({page.Data.TypeName, {group.begin(), group.end()}});
    return page;
}

void CheatService::ResolveDependencies(const Entries& group) {
    for (CheatMethodReference* entry : group) entry->Dependencies = NamedDependencies(*entry, group);

    // This comes last, because a generated entry takes its dependencies from the template.
    for (CheatMethodReference* entry : group) {
        if (entry->Data.MethodType != CheatMethodTypes::Enumerator || entry->Data.Dependencies.empty()) continue;
        // The enumerator already runs during registration, and an exception from it ends
        // RegisterCheats.
        CheatValue result = entry->Execute();
        const auto* values = result.GetIf<CheatValue::List>();
        if (!values) throw std::logic_error(Format("the enumerator \"{0}\" must return a list", entry->Data.Name));

        CheatMethodReferences expanded;
        for (int linkId = 0; const CheatValue& value : *values) {
            for (const CheatMethodReference* pattern : entry->Dependencies)
                expanded.push_back(Expand(*pattern, value, linkId));
            ++linkId;
        }
        // The generated entries go before the templates: values a and b with templates X and Y
        // give X(a), Y(a), X(b), Y(b), X, Y.
        entry->Dependencies.insert(entry->Dependencies.begin(), expanded.begin(), expanded.end());
    }
}

// Dependencies are expanded too, so that the getter of a generated toggle gets the same value as
// the toggle. Each of them therefore needs a first parameter for the value. They must not form a
// circle, because the recursion ends only at an entry without dependencies.
const CheatMethodReference* CheatService::Expand(const CheatMethodReference& pattern, const CheatValue& value,
                                                 int linkId) {
    CheatMethodReference* expanded = Keep(std::make_unique<CheatMethodReferenceEnum>(pattern, value, linkId));
    for (const CheatMethodReference* dependency : pattern.Dependencies)
        expanded->Dependencies.push_back(Expand(*dependency, value, linkId));
    return expanded;
}

CheatMethodReference* CheatService::Keep(std::unique_ptr<CheatMethodReference> reference) {
    return _methods.emplace_back(std::move(reference)).get();
}

}  // namespace game
