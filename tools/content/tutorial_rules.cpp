/*
 * Checks the tutorials and the settings that list them against the rest of the content, and adds a
 * line to a shared list for what is wrong. CheckTutorials hands the catalogue to CheckCatalogue,
 * which collects the tutorial files, builds the graph of a listed tutorial once, and passes it to
 * the flow check and to NamesCheck. NamesCheck walks through the fields by their type descriptions
 * and looks up the texts as kNamingFields tells. Map levels and boosters come last. A fault
 * doesn't stop the work, but an exception that reaches CheckTutorials does.
 */
#include <algorithm>
#include <set>

#include "content_checks.h"
#include "engine/log/log.h"
#include "engine/resources/resources.h"
#include "engine/scene/component_classes.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "record_fields.h"
#include "save/config/world/map_configs.h"
#include "tutorial/actions/tutorial_action.h"
#include "tutorial/assets/tutorial_graph.h"
#include "tutorial/assets/tutorial_level_group_settings.h"
#include "tutorial/assets/tutorial_settings.h"
#include "tutorial/running/tutorial_catalogue.h"
#include "tutorial_flow.h"

namespace game {

using namespace engine;

namespace {

constexpr std::string_view kTutorialFolder = "tutorials/";

// What the names in a tutorial's fields refer to: records of a class, or one of the things in NamesSomething. Each
// field that ends in "id" needs a line. If a kind uses a field for something else, "Kind.field" must come before.
struct NamingFields {
    std::string_view Fields, Names;
};
// The first line that fits decides, so the order matters: itemId of CheckWareLeftAction must be a
// ResourcesShopItemConfig, while a kind without a line of its own gets BaseGameConfig from the
// general itemId further down. Names are compared with their case, hence the several spellings. An
// empty second text accepts whatever the field holds.
constexpr NamingFields kNamingFields[] = {
    {"OpenMergeHelpWindowAction.itemId itemName", "help page"},
    {"OpenMergeHelpWindowAction.characterId", "speaker"},
    {"OverrideShopItemPriceAction.itemId ClearOverrideShopItemPriceAction.itemId RenameShopItemElementAction.itemId "
     "CheckWareLeftAction.itemId",
     "ResourcesShopItemConfig"},
    // the name of an object
    {"WaitWindowOpenedAction._windowName WaitActiveLotteryWindowOpenedAction._windowName", ""},
    {"houseId", "HouseConfig"},
    {"aviaryID", "AviaryConfig"},
    {"characterID", "CharacterConfig"},
    {"animalId", "AnimalConfig"},
    {"id entityID _entityID EntityID AviaryID", "GameEntityConfig"},
    {"itemId resourceID ResourceID currencyId cargoId boosterId", "BaseGameConfig"},
    {"dialogID _dialogID DialogueID", "DialogueConfig"},
    {"questId questID QuestID", "QuestConfig"},
    {"step", "PelkoShowStepConfig"},
    {"levelID LevelID mapId", "map level"},
    {"tutorial tutorialID TutorialID InitTutorialID GoalID", "tutorial"},
    {"_windowType windowType _windowName windowName LevelObjectType", "class"},
    {"cycleAction", "step"},
    {"stages", "stage"},
    {"_windowID windowID windowId shopID tabId ID MapID", ""},
};
constexpr std::string_view kHelpFolder = "templates/windows/help/";

// Keeps references only, so the sources, the set of IDs and the list of faults must outlive it.
// Tutorial sets Graph and Kind before it walks through the steps, because Text and NamesSomething
// depend on them.
struct NamesCheck {
    const ContentSources& Sources;
    const std::set<std::string>& Tutorials;
    Faults& Found;
    const TutorialGraph* Graph = nullptr;
    std::string_view Kind = {};

    bool HasRecord(std::string_view className, FunctionRef<bool(const EntityWithId&)> fits) const {
        return std::ranges::any_of(Sources.Records,
                                   [&](const auto& record) { return IsOfClass(*record, className) && fits(*record); });
    }

    // Needs no object, so that CheckBoostersHaveHelp can use it too. The folder must end in a
    // slash, since the parts are simply joined.
    static bool HasTemplate(std::string_view folder, std::string_view name) {
        return Resources::Current().FileOf(Format("{0}{1}{2}", kHelpFolder, folder, name), ".xml").has_value();
    }

    // A word that isn't one of the special ones below is taken as the name of a record class, so a
    // new special word needs its own line here.
    bool NamesSomething(const std::string& text, std::string_view what) const {
        if (what == "tutorial") return Tutorials.contains(text);
        if (what == "class") return FindComponentClass(text) != nullptr;
        if (what == "step") return Graph->Steps.contains(text);
        if (what == "stage") return Graph->StepOfStage(text) != nullptr;
        if (what == "help page") return HasTemplate("pages/", text);
        if (what == "speaker") return HasTemplate("speakers/", text);
        // Levels are found by their LevelId and not by the ID of the record, so the lookup at the
        // end wouldn't do for them.
        if (what == "map level")
            return HasRecord("MapLevelConfig",
                             [&](const EntityWithId& level) { return TextsIn(level, "LevelId") == std::vector{text}; });
        const auto* record = Sources.Find<EntityWithId>(text);
        return what.empty() || (record && IsOfClass(*record, what));
    }

    void Text(const std::string& place, std::string_view field, const std::string& text) const {
        // An empty text counts as a field that isn't set, and is accepted even if the field has no
        // line in the table.
        if (text.empty()) return;
        for (const auto& [fields, what] : kNamingFields) {
            const std::vector<std::string> named = Split(fields, ' ');
            // Looks for both the bare field and "Kind.field", as whole words: "id" doesn't match
            // "itemId".
            if (std::ranges::count(named, field) + std::ranges::count(named, Format("{0}.{1}", Kind, field)) == 0)
                continue;
            if (!NamesSomething(text, what))
                Found.push_back(Format("{0}: {1}: there is no {2} \"{3}\"", place, field, what, text));
            return;
        }
        // The case is ignored here, so aviaryID and houseId both count as IDs. A field with
        // another ending passes unchecked if the table doesn't list it.
        if (Lowered(field).ends_with("id"))
            Found.push_back(Format("{0}: {1} needs a line in tools/content/tutorial_rules.cpp", place, field));
    }

    // Calls Value, which calls this again for a record inside a record, so fields are reached at
    // any depth. An inner field is looked up under its own name, not under that of the outer one.
    void Record(const std::string& place, const RecordType& type, const void* record) const {
        for (const Member& member : type.Members) Value(place, member.Name, member.Type(), member.In(record));
    }

    void Value(const std::string& place, std::string_view field, const ValueType& type, const void* value) const {
        if (type.Kind == ValueKind::Text) Text(place, field, *static_cast<const std::string*>(value));
        if (type.Kind == ValueKind::Record) Record(place, static_cast<const RecordValueType&>(type).Type(), value);
        if (type.Kind != ValueKind::List) return;
        const auto& list = static_cast<const ListType&>(type);
        // Elements keep the name of the list's field. That is why one line for "stages" covers
        // each text in such a list.
        list.ForEach(value, [&](const void* element) { Value(place, field, list.Element(), element); });
    }

    void Tutorial(const TutorialGraph& graph) {
        Graph = &graph;
        for (const auto& trigger : graph.Tutorial->Triggers) {
            // Through the reference, typeid gives the actual class of the trigger. Its members are
            // found from the start of the whole object, which dynamic_cast to void gives; the
            // address of the base part may differ.
            const ITutorialTrigger& held = *trigger;
            Record(Format("tutorials/{0}.xml", graph.Tutorial->ID), *RecordType::Of(typeid(held)),
                   dynamic_cast<const void*>(&held));
        }
        for (const auto& [name, step] : graph.Steps) {
            // Must be set before the fields are examined, or the "Kind.field" lines would be
            // matched against the wrong kind.
            Kind = step.Action->Kind->Name;
            for (const ActionField& field : step.Action->Fields())
                Value(step.Action->Place, field.Name, *field.Type, field.Value);
        }
    }
};

void CheckMapsHaveSettings(const ContentSources& sources, const TutorialCatalogue& catalogue, Faults& faults) {
    for (const auto& record : sources.Records) {
        auto* level = dynamic_cast<const MapLevelConfig*>(record.get());
        if (!level) continue;
        // The try is inside the loop, so a level without settings gives one fault and the next
        // levels are still examined. Islands share one map entry, but each needs a group under its
        // own LevelId.
        try {
            const bool isIsland = level->LevelType == MapLevelType::LiveOpsIsland;
            catalogue.Map(isIsland ? TutorialSettings::kEventIslands : level->LevelId);
            if (isIsland) catalogue.Group(level->LevelId);
        } catch (const std::out_of_range& missing) {
            faults.push_back(Format("{0}: {1}", sources.PlaceOf(*level), missing.what()));
        }
    }
}

void CheckBoostersHaveHelp(const ContentSources& sources, Faults& faults) {
    for (const auto& record : sources.Records) {
        if (IsOfClass(*record, "BoosterConfig") && !NamesCheck::HasTemplate("boosters/", record->Id))
            faults.push_back(Format("{0}: it has no page in {1}boosters", sources.PlaceOf(*record), kHelpFolder));
    }
}

void CheckCatalogue(const ContentSources& sources, const TutorialCatalogue& catalogue, Faults& faults) {
    std::set<std::string> ids;
    // Cuts off the 10 characters of "tutorials/", so that the rest can be compared with the IDs in
    // the settings.
    for (const std::string& path : Resources::Current().List("tutorials", ".xml"))
        ids.insert(path.substr(kTutorialFolder.size()));
    // This copy shrinks as tutorials are met, while `ids` stays complete: NamesCheck needs all of
    // them to look up references between tutorials.
    std::set<std::string> unlisted = ids;
    NamesCheck names{sources, ids, faults};

    for (const auto& map : catalogue.Maps) {
        if (!map->InitTutorialID.empty() && !map->Find(map->InitTutorialID))
            faults.push_back(Format("settings/TutorialSettings: {0} doesn't list its initial tutorial {1}", map->MapID,
                                    map->InitTutorialID));
        for (const TutorialRef& tutorial : map->Tutorials) {
            // A tutorial may be listed by several maps. The second time, erase finds nothing and
            // the tutorial is skipped, so its faults appear once.
            if (unlisted.erase(tutorial.Info->ID) == 0) continue;
            // Errors logged while the graph is built and checked become faults as well. The hook
            // has to exist before ConstructGraph runs, and ends with this turn of the loop.
            LogHook errors([&faults](const LogEntry& entry) {
                if (entry.Kind >= LogKind::Error) faults.push_back(entry.Text);
            });
            const TutorialGraph graph = TutorialGraph::ConstructGraph(*tutorial.Info);
            CheckTutorialFlow(graph, map->MapID == TutorialSettings::kFindTutorials, faults);
            names.Tutorial(graph);
        }
    }
    // What is left here was met in none of the maps.
    for (const std::string& id : unlisted)
        faults.push_back(Format("tutorials/{0}.xml: no file in settings/TutorialSettings lists it", id));
    for (const auto& group : catalogue.Groups)
        names.Record("settings/TutorialLevelGroupSettings: " + group->LevelID,
                     RecordOf<TutorialLevelGroupSettings>::Get(), group.get());
    CheckMapsHaveSettings(sources, catalogue, faults);
    CheckBoostersHaveHelp(sources, faults);
}

}  // namespace

void CheckTutorials(const ContentSources& sources, Faults& faults) {
    try {
        CheckCatalogue(sources, TutorialCatalogue(Optional<WithoutTutorials>()), faults);
    } catch (const std::exception& unreadable) {
        // The same text may already be in the list, because the hook in CheckCatalogue also
        // records logged errors.
        if (std::ranges::count(faults, unreadable.what()) == 0) faults.push_back(unreadable.what());
    }
}

}  // namespace game
