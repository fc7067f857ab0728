/*
 * Turns the XML of one tutorial into a TutorialInfo. Load opens the document, takes the flags from
 * the root and hands the rest to a TutorialReader, which works through triggers, preconditions and
 * steps in that order. Steps are all created before they are linked, so a link may lead forward or
 * back. Links are stored as pairs of GUIDs, which is why the reader keeps names unique over the
 * whole tutorial.
 */
#include <algorithm>
#include <pugixml.hpp>

#include "engine/records/define.h"
#include "engine/scene/authored_element.h"
#include "engine/strings/strings.h"
#include "tutorial/actions/action_kinds.h"
#include "tutorial/actions/tutorial_action.h"
#include "tutorial/assets/tutorial_info.h"

DEFINE_RECORD(game::ITutorialTrigger)
DEFINE_RECORD(game::EntityTutorialTrigger)
DEFINE_RECORD(game::AreaTutorialTrigger)
DEFINE_RECORD(game::AnyAreaInListTutorialTrigger)
DEFINE_RECORD(game::PlayerLevelTutorialTrigger)
DEFINE_RECORD(game::QuestTutorialTrigger)
DEFINE_RECORD(game::QuestLessonTrigger)
DEFINE_RECORD(game::GoalLessonTrigger)
DEFINE_RECORD(game::AviaryBrokenTrigger)
DEFINE_RECORD(game::FinishTutorialTrigger)

namespace game {

using namespace engine;

namespace {

// Words that a link may have in place of a step's name.
constexpr std::string_view kNextStep = "next";
constexpr std::string_view kNoStep = "end";

// Its data() goes to pugixml, which expects a terminated string. That holds because this is a view
// of a whole literal.
constexpr std::string_view kSideSteps = "Beside";
// ReadFields passes over these. An attribute that is meant for the step itself and not for a field
// of its action must be listed here, or it is rejected as an unknown field.
constexpr std::string_view kStepAttributes[] = {"name", "stageID", "next", "onFail", kPlaceAttribute};

class TutorialReader {
public:
    explicit TutorialReader(TutorialInfo& info) : _info(info) {}

    void Read(const pugi::xml_node& root) {
        // pugixml gives an empty node for a child that doesn't exist, so without this check a
        // misspelt section would be dropped silently.
        for (pugi::xml_node part : root.children()) {
            std::string_view tag = part.name();
            if (tag != "Triggers" && tag != "Preconditions" && tag != "Steps")
                FailAt(part, "a tutorial holds only Triggers, Preconditions and Steps");
        }
        for (pugi::xml_node trigger : root.child("Triggers").children()) ReadTrigger(trigger);
        for (pugi::xml_node step : root.child("Preconditions").children())
            AddSideStep(step, _info.TutorialPreconditions);
        ReadSteps(root.child("Steps"));
        if (!_info.StartingAction) FailAt(root, "a tutorial needs at least one step");
    }

private:
    // The tag is the record name of a trigger class. A null pointer is added to the list first,
    // then Emplace puts an object of the found type into it, and ReadRecord fills that object from
    // the XML.
    void ReadTrigger(const pugi::xml_node& xml) {
        auto types = RecordType::AllDerivedFrom(RecordOf<ITutorialTrigger>::Get());
        auto type = std::ranges::find(types, std::string_view(xml.name()), &RecordType::Name);
        if (type == types.end()) FailAt(xml, Format("there is no trigger {0}", xml.name()));
        const auto& pointer = static_cast<const PointerType&>(ValueTypeOf<std::shared_ptr<ITutorialTrigger>>());
        _values.ReadRecord(xml, **type, pointer.Emplace(&_info.Triggers.emplace_back(), **type));
    }

    // The first loop creates the linked steps, the second connects them. Side steps are added only
    // in the second, so they come after all linked steps in TutorialActions and never get into
    // _steps. No link can therefore name one.
    void ReadSteps(const pugi::xml_node& list) {
        std::vector<pugi::xml_node> xml(list.begin(), list.end());
        for (const pugi::xml_node& step : xml) _steps.push_back(&Add(step, _info.TutorialActions));
        for (size_t i = 0; i < xml.size(); ++i) {
            // Without the attribute, a step leads to the one after it, and the last step leads
            // nowhere.
            Link(xml[i], i, "next", i + 1 < xml.size() ? kNextStep : kNoStep, TransitionType::Default);
            Link(xml[i], i, "onFail", kNoStep, TransitionType::Fail);
            for (pugi::xml_node side : xml[i].child(kSideSteps.data()).children()) {
                const TutorialAction& action = AddSideStep(side, _info.TutorialActions);
                _info.Transitions.push_back({TransitionType::Precondition, _steps[i]->GUID, action.GUID});
            }
        }
        if (!_steps.empty()) _info.StartingAction = _steps.front();
    }

    // Adds one transition for each name in a list separated by semicolons. For the step at index
    // 0, next="next; bonus" gives two: to the step at index 1 and to the one named bonus. The word
    // for no step adds nothing.
    void Link(const pugi::xml_node& xml, size_t from, const char* attribute, std::string_view usual,
              TransitionType type) {
        pugi::xml_attribute written = xml.attribute(attribute);
        for (const std::string& piece : Split(written ? written.value() : usual, ';')) {
            std::string_view name = Trimmed(piece);
            if (name == kNoStep) continue;
            auto to =
                name == kNextStep ? _steps.begin() + from + 1 : std::ranges::find(_steps, name, &TutorialAction::GUID);
            // This also catches an explicit "next" on the last step: with 3 steps and from = 2,
            // begin() + 3 is end().
            if (to == _steps.end()) FailAt(xml, Format("{0}=\"{1}\" leads to no step", attribute, name));
            _info.Transitions.push_back({type, _steps[from]->GUID, (*to)->GUID});
        }
    }

    TutorialAction& AddSideStep(const pugi::xml_node& xml, TutorialInfo::Actions& list) {
        if (xml.attribute("next") || xml.attribute("onFail") || xml.attribute("stageID") ||
            xml.child(kSideSteps.data()))
            FailAt(xml, "a side step leads nowhere and is no checkpoint");
        return Add(xml, list);
    }

    // The list owns the action through a shared_ptr, so the returned reference and the pointers in
    // _steps stay valid when the list grows.
    TutorialAction& Add(const pugi::xml_node& xml, TutorialInfo::Actions& list) {
        const ActionKind* kind = FindActionKind(xml.name());
        if (!kind) FailAt(xml, Format("there is no action {0}; `content_tool actions` lists them", xml.name()));
        TutorialAction& action = *list.emplace_back(kind->Make());
        action.Place = PlaceOf(xml);
        action.StageID = xml.attribute("stageID").value();
        // Unnamed steps are numbered over all steps created so far, named ones included. After two
        // preconditions, an unnamed first linked step becomes "#3". Adding a step can thus change
        // the GUIDs of unnamed steps created after it.
        action.GUID = xml.attribute("name").as_string(Format("#{0}", _names.size() + 1).c_str());
        // Link reads the two words before it looks for names, so a step called that could never be
        // reached.
        if (action.GUID == kNextStep || action.GUID == kNoStep || std::ranges::count(_names, action.GUID) > 0)
            FailAt(xml, Format("the name \"{0}\" is taken", action.GUID));
        _names.push_back(action.GUID);
        ReadFields(xml, action);
        return action;
    }

    // Attributes and child elements fill the same set of fields; they differ only in how the value
    // is written. A name that the action doesn't have is an error in both cases.
    void ReadFields(const pugi::xml_node& xml, TutorialAction& action) {
        const ActionFields fields = action.Fields();
        auto find = [&](std::string_view name) -> const ActionField& {
            auto field = std::ranges::find(fields, name, &ActionField::Name);
            if (field == fields.end()) FailAt(xml, Format("{0} has no field {1}", xml.name(), name));
            return *field;
        };
        for (pugi::xml_attribute attribute : xml.attributes()) {
            if (std::ranges::count(kStepAttributes, attribute.name()) > 0) continue;
            const ActionField& field = find(attribute.name());
            ReadValue(xml, field.Name, *field.Type, field.Value, attribute.value());
        }
        for (pugi::xml_node child : xml.children()) {
            // ReadSteps handles these; they are steps of their own and not a field.
            if (child.name() == kSideSteps) continue;
            const ActionField& field = find(child.name());
            _values.ReadElement(child, field.Name, *field.Type, field.Value);
        }
    }

    TutorialInfo& _info;
    AuthoredReader _values{nullptr, nullptr};
    std::vector<TutorialAction*> _steps;  // the linked steps, in the file's order
    // The names of preconditions, linked steps and side steps alike; Add checks for duplicates
    // here and takes its numbers from the size.
    std::vector<std::string> _names;
};

}  // namespace

// Each call builds a new object, so two references to the same tutorial can hold different
// pointers. Compare them by ID.
std::shared_ptr<const TutorialInfo> TutorialInfo::Load(std::string_view id) {
    pugi::xml_document document;
    AuthoredElement root = AuthoredElement::Open(document, Format("tutorials/{0}", id), "Tutorial");
    root.Allow({"alwaysEnabled", "completeOnRestart"});
    auto info = std::make_shared<TutorialInfo>();
    info->ID = id;
    info->AlwaysEnabled = root.Get<bool>("alwaysEnabled");
    info->CompleteOnRestart = root.Get<bool>("completeOnRestart");
    TutorialReader(*info).Read(document.document_element());
    return info;
}

}  // namespace game
