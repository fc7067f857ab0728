/*
 * Finds names of pictures, templates and sounds that don't exist, in content records and in
 * authored XML files. In records, the name of a field tells what its texts refer to; in XML files,
 * the type of the member does. AuthoredFilesCheck walks a file's XML side by side with the
 * descriptions of its classes, then lets the engine check or read it, and turns exceptions and
 * logged problems into faults too. One such object serves all files, as it remembers what it has
 * reported. The keys of texts met on the way are returned unchecked, with their places.
 */
#include <algorithm>
#include <set>

#include "content_checks.h"
#include "engine/audio/audio_clip_ref.h"
#include "engine/binding/binding_check.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/records/records_named.h"
#include "engine/render/sprite_library.h"
#include "engine/resources/resources.h"
#include "engine/resources/settings.h"
#include "engine/scene/authored_reader.h"
#include "engine/scene/component_classes.h"
#include "engine/scene/template.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "record_fields.h"
#include "save/config/config_class.h"
#include "services/audio/player/audio_clip_model.h"

namespace game {

using namespace engine;

namespace {

constexpr std::string_view kTemplateFolder = "templates/";

// The fields of templates and settings that hold keys of texts end in this.
constexpr std::string_view kTextFields[] = {
    "LocalizationKey",          "TitleKey",
    "DescriptionKey",           "TabItemViewModel._title",
    "secondaryTitleDictionary", "ExpeditionsBookStatusViewData.Label",
};

// Pictures are looked up in the first folder of the build alone, so there must be at least one.
SpriteLibrary BuiltPictures() { return SpriteLibrary(Resources::FoldersOfBuild().front() / "art"); }

// The path is relative to the template folder and has no extension.
bool HasTemplate(std::string_view path) {
    return Resources::Current().FileOf(std::string(kTemplateFolder).append(path), ".xml").has_value();
}

// Case matters: "ShopIcon" and "IconsByLevel" count as names of pictures, "IconSize" does not.
bool NamesPictures(std::string_view field) {
    return field.ends_with("IconPath") || field.ends_with("IconPaths") || field.ends_with("Icon") ||
           field.starts_with("Icons");
}

// Goes through the members of each record's class and tests the texts of those that isOfKind picks
// by name. An empty name means that no asset is wanted, so it is no fault.
void CheckNamesInRecords(const ContentSources& sources, std::string_view kind,
                         FunctionRef<bool(std::string_view field)> isOfKind,
                         FunctionRef<bool(std::string_view name)> exists, Faults& faults) {
    for (const auto& record : sources.Records) {
        for (const Member& member : ClassOf(*record).Members) {
            if (!isOfKind(member.Name)) continue;
            for (const std::string& name : TextsIn(*record, member.Name)) {
                if (name.empty() || exists(name)) continue;
                faults.push_back(
                    Format("{0}: there is no {1} \"{2}\"", sources.PlaceOf(*record, member.Name), kind, name));
            }
        }
    }
}

// The engine looks up most assets when they are first used, and goes on if one is missing. So this check walks through
// the files by the descriptions of their records, to find each name of an asset and its place.
class AuthoredFilesCheck {
public:
    explicit AuthoredFilesCheck(Faults& faults) : _faults(faults) {}

    // Filled during the walk and moved out by CheckAuthoredFiles after the last file.
    AskedTexts Asked;

    // The path starts with its folder and has no extension. Problems logged while the file is
    // checked are only collected at first, and compared with the missing names once the walk is
    // over.
    void Check(const std::string& path) {
        std::vector<std::string> logged;
        _isInSettings = path.starts_with("settings/");
        try {
            LogHook hook([&logged](const LogEntry& entry) {
                if (entry.Kind != LogKind::Info) logged.push_back(entry.Text);
            });
            // The walk of a template gets the path without "templates/", as other files refer to
            // it. Settings and materials keep their full path.
            path.starts_with(kTemplateFolder) ? CheckTemplate(path.substr(kTemplateFolder.size())) : CheckRecord(path);
        } catch (const std::exception& error) {
            // A message that contains ".xml" already tells its place. Others get the name of the
            // file in front.
            Report(Contains(error.what(), ".xml") ? error.what() : Format("{0}.xml: {1}", path, error.what()));
        }
        for (const std::string& text : logged) {
            // If the walk has reported a missing "coin_big", a logged line that contains
            // "coin_big" would only repeat it, without the exact place. As _missing is kept from
            // file to file, this also holds for names found missing earlier.
            auto isMentioned = [&text](const std::string& name) { return Contains(text, name); };
            if (std::ranges::none_of(_missing, isMentioned)) Report(Format("{0}.xml: {1}", path, text));
        }
    }

private:
    // A fault of a template is found again in all templates that start from it.
    void Report(const std::string& fault) {
        if (_reported.insert(fault).second) _faults.push_back(fault);
    }

    void CheckTemplate(const std::string& path) {
        const Template& tree = *Resources::Current().FindTemplate(path);
        // The walk comes first, so that its faults are reported even if one of the next two steps
        // throws. The steps after a throw are skipped for this template.
        WalkObject(tree.Xml());
        tree.Check();
        for (const std::string& fault : CheckBindings(tree)) Report(fault);
    }

    void CheckRecord(const std::string& path) {
        pugi::xml_document document;
        pugi::xml_node root = ParseAuthored(document, path + ".xml", Resources::Current().Read(path, ".xml").value());
        std::vector<const RecordType*> types = RecordsNamed(root.name());
        // The name of the root element chooses the class. It must be unambiguous, and the class
        // must have a New, because an object of it is made below.
        if (types.size() != 1 || !types[0]->New)
            FailAt(root, Format("{0} is not the name of one record class", root.name()));
        WalkRecord(root, *types[0]);
        // The type is known only at run time, so the class's own Delete is the deleter. It also
        // runs if reading throws.
        std::unique_ptr<void, void (*)(void*)> record(types[0]->New(), types[0]->Delete);
        // The record itself is thrown away. What counts is whether reading it throws or logs
        // something.
        ReadAuthored(path, *types[0], record.get());
    }

    void WalkObject(const pugi::xml_node& xml) {
        for (pugi::xml_node child : xml.children()) {
            if (child.type() != pugi::node_element) continue;
            // Child objects, and elements that name no component class, are searched for further
            // components. A component is walked by the description of its class instead.
            const RecordType* component =
                std::string_view(child.name()) == "Object" ? nullptr : FindComponentClass(child.name());
            component ? WalkRecord(child, *component) : WalkObject(child);
        }
    }

    // Finds the text's key in a binding such as WhyNot="CanSwap|OrSay(zoo_choose_two)".
    void FindReason(const pugi::xml_node& xml, std::string_view binding) {
        constexpr std::string_view kAdapter = "|OrSay(";
        const size_t at = binding.find(kAdapter);
        if (at == std::string_view::npos) return;
        std::string_view key = binding.substr(at + kAdapter.size());
        // Without a closing bracket, find returns npos and the rest of the binding is taken as the
        // key.
        Asked.insert({PlaceOf(xml), std::string(key.substr(0, key.find(')')))});
    }

    void WalkRecord(const pugi::xml_node& xml, const RecordType& type) {
        // This looks at all attributes, not just those named after members, since a binding can
        // stand in one that the class doesn't describe.
        for (const pugi::xml_attribute& attribute : xml.attributes()) FindReason(xml, attribute.value());
        for (const Member& member : type.Members) {
            std::string name(member.Name);
            // The class stands in front so that an entry of kTextFields can mean one class
            // ("TabItemViewModel._title") or any class ("TitleKey").
            std::string field = Format("{0}.{1}", type.Name, name);
            // A missing attribute has an empty value, which WalkText ignores. A member can be
            // written as an attribute or as a child element, so both are looked for.
            WalkText(xml, field, member.Type(), xml.attribute(name.c_str()).value());
            if (pugi::xml_node element = xml.child(name.c_str())) {
                WalkElement(element, field, member.Type());
            } else if (*xml.attribute(name.c_str()).value() == 0) {
                CheckLeftOut(xml, type, member);
            }
        }
    }

    // Called for a member with neither a child element nor a text in its attribute. An attribute
    // that is present but empty therefore counts as left out.
    void CheckLeftOut(const pugi::xml_node& xml, const RecordType& type, const Member& member) {
        if (&type == &RecordOf<AudioClipModel>::Get() && member.Name == "Clips")
            Report(Format("{0}: the sound event {1} has no clip", PlaceOf(xml), xml.attribute("Id").value()));
        // Only settings must name their templates. In templates and materials such a member may
        // stay empty.
        if (!_isInSettings || &member.Type() != &ValueTypeOf<TemplateRef>()) return;
        // The default decides: a member whose class already names a template may be left out.
        if (!*static_cast<const TemplateRef*>(member.In(type.Defaults())))
            Report(Format("{0}: {1}.{2}: the template is missing", PlaceOf(xml), type.Name, member.Name));
    }

    // Follows the description of the type down to single values. Items of lists and maps keep the
    // field of their container, so a fault names the member that holds them. The keys of maps
    // aren't looked at.
    void WalkElement(const pugi::xml_node& xml, const std::string& field, const ValueType& type) {
        auto walkChildren = [&](const ValueType& element) {
            for (pugi::xml_node child : xml.children()) {
                if (child.type() == pugi::node_element) WalkElement(child, field, element);
            }
        };
        switch (type.Kind) {
            case ValueKind::Record: return WalkRecord(xml, static_cast<const RecordValueType&>(type).Type());
            case ValueKind::List: return walkChildren(static_cast<const ListType&>(type).Element());
            case ValueKind::Map: return walkChildren(static_cast<const MapType&>(type).Value());
            case ValueKind::Optional: return WalkElement(xml, field, static_cast<const OptionalType&>(type).Element());
            case ValueKind::Pointer: {
                // The "type" attribute can name a derived class with more members. Several classes
                // can share a name, so only one that fits the declared class is taken; if none
                // does, the declared class is used.
                const RecordType* made = &static_cast<const PointerType&>(type).Declared();
                for (const RecordType* named : RecordsNamed(xml.attribute("type").value())) {
                    if (named->IsOrDerivesFrom(*made)) made = named;
                }
                return WalkRecord(xml, *made);
            }
            default: return WalkText(xml, field, type, xml.text().get());
        }
    }

    void WalkText(const pugi::xml_node& xml, const std::string& field, const ValueType& type, std::string_view text) {
        auto require = [&](bool exists, std::string_view kind) {
            if (exists) return;
            // Remembered so that Check can drop the engine's own message about the same name.
            _missing.emplace(text);
            Report(Format("{0}: {1}: there is no {2} \"{3}\"", PlaceOf(xml), field, kind, text));
        };
        if (text.empty()) return;
        if (type.Kind == ValueKind::Optional) {
            WalkText(xml, field, static_cast<const OptionalType&>(type).Element(), text);
        } else if (type.Kind == ValueKind::List) {
            const ValueType& element = static_cast<const ListType&>(type).Element();
            // "a; b" is checked as "a" and "b". Empty pieces are ignored by the call for the
            // piece.
            for (const std::string& piece : Split(text, ';')) WalkText(xml, field, element, Trimmed(piece));
        } else if (std::ranges::any_of(kTextFields, [&](std::string_view end) { return field.ends_with(end); })) {
            // This comes before the tests of the type, so the name of the field decides. A text
            // with a brace isn't taken as a fixed key.
            if (!Contains(text, "{")) Asked.insert({Format("{0}: {1}", PlaceOf(xml), field), std::string(text)});
        } else if (&type == &ValueTypeOf<SpriteRef>()) {
            // Types are told apart by the address of their description. Values of types not named
            // here need no check.
            require(_pictures.TryFind(text) != nullptr, "picture");
        } else if (&type == &ValueTypeOf<TemplateRef>()) {
            require(HasTemplate(text), "template");
        } else if (&type == &ValueTypeOf<AudioClipRef>()) {
            require(Resources::Current().FileOf(Format("sounds/{0}", text), ".ogg").has_value(), "sound");
        }
    }

    Faults& _faults;
    // Set anew by Check for each file, and read by CheckLeftOut.
    bool _isInSettings = false;
    const SpriteLibrary _pictures = BuiltPictures();
    std::set<std::string> _missing;
    std::set<std::string> _reported;
};

}  // namespace

void CheckRecordPictures(const ContentSources& sources, Faults& faults) {
    SpriteLibrary pictures = BuiltPictures();
    CheckNamesInRecords(
        sources, "picture", [](std::string_view field) { return NamesPictures(field); },
        [&pictures](std::string_view name) { return pictures.TryFind(name) != nullptr; }, faults);
}

void CheckRecordTemplates(const ContentSources& sources, Faults& faults) {
    CheckNamesInRecords(
        sources, "template", [](std::string_view field) { return field.starts_with("VisualPath"); },
        [](std::string_view path) { return HasTemplate(path); }, faults);
}

AskedTexts CheckAuthoredFiles(Faults& faults) {
    AuthoredFilesCheck check(faults);
    // Animators and skeletons aren't listed: they are read with the files that name them.
    for (const char* folder : {"templates", "settings", "materials"}) {
        for (const std::string& path : Resources::Current().List(folder, ".xml")) check.Check(path);
    }
    // Asked is a member, not a local variable, so it would be copied without the move.
    return std::move(check.Asked);
}

}  // namespace game
