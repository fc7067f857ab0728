/*
 * Looks for two faults in the buttons of templates: nothing handles their clicks, or they show a
 * cost without a Price component. CheckButtons first collects the templates that serve as bases,
 * then gives each of the others a ButtonsCheck of its own. Walk goes down the tree and passes
 * costs back up to the nearest button. Report must come after the whole walk, because a component
 * anywhere in the template may refer to a button by its name.
 */
#include <algorithm>
#include <array>
#include <set>

#include "content_checks.h"
#include "engine/records/records_named.h"
#include "engine/resources/resources.h"
#include "engine/scene/authored_reader.h"
#include "engine/scene/component_classes.h"
#include "engine/scene/reference.h"
#include "engine/scene/template.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "engine/ui/widgets/button.h"
#include "engine/ui/widgets/dropdown.h"
#include "engine/ui/widgets/price.h"
#include "ui/buttons/hold_button.h"
#include "ui/help/help_button.h"

namespace game {

using namespace engine;

namespace {

// The element of a child object. All others are components.
constexpr std::string_view kObject = "Object";

// Null for texts, comments and child objects, so that callers can skip whatever isn't a component.
const RecordType* ClassOf(const pugi::xml_node& element) {
    if (element.type() != pugi::node_element || element.name() == kObject) return nullptr;
    return FindComponentClass(element.name());
}

bool RefersToButton(const ValueType& type) {
    // A list of references counts like a single one, and its targets are split at ";" in Walk.
    if (type.Kind == ValueKind::List) return RefersToButton(static_cast<const ListType&>(type).Element());
    return &type == &ValueTypeOf<Ref<Button>>() || &type == &ValueTypeOf<Ref<HoldButton>>();
}

// For one template: collects the buttons, what handles their clicks, and which of them cost something.
class ButtonsCheck {
public:
    // Returns true if something below the object shows a price, but no Price component belongs to it.
    bool Walk(const pugi::xml_node& object) {
        // Templates switch off or disable what they don't need of their base.
        if (!object.attribute("active").as_bool(true)) return false;
        const std::string name = object.attribute("name").value();
        const pugi::xml_node* button = nullptr;
        bool answers = false, costs = name == "Coin" || name == "Price", hasPrice = false;
        // The copy keeps the nodes in place while button points to one of them. A pointer to the
        // loop's variable would not outlive its round if the nodes came straight from the
        // iterator.
        std::vector<pugi::xml_node> elements(object.begin(), object.end());
        for (const pugi::xml_node& element : elements) {
            // The operator |= doesn't short-circuit, so each child is walked even when a cost is
            // already known. Otherwise, buttons in later children would be missed.
            if (element.name() == kObject) costs |= Walk(element);
            const RecordType* type = ClassOf(element);
            if (!type) continue;
            if (type->IsOrDerivesFrom(RecordOf<Button>::Get()) && element.attribute("enabled").as_bool(true))
                button = &element;
            hasPrice |= type == &RecordOf<Price>::Get();
            // These two count as answered without any binding.
            answers |= type->IsOrDerivesFrom(RecordOf<Dropdown>::Get()) || type == &RecordOf<HelpButton>::Get();
            for (const char* event : {"Clicked", "Button.Clicked", "HoldButton.Clicked", "onHold"})
                answers |= std::string_view(element.name()) == "Bind" && *element.attribute(event).value() != 0;
            for (const Member& member : type->Members) {
                if (!RefersToButton(member.Type()) || type->Name == "ButtonsSoundBinder") continue;
                for (const std::string& target :
                     Split(element.attribute(std::string(member.Name).c_str()).value(), ';')) {
                    // "." refers to the component's own object. Other targets are kept as written,
                    // with their "#", and compared with the names in Report.
                    answers |= Trimmed(target) == ".";
                    _answered.emplace(Trimmed(target));
                }
            }
        }
        if (button && !answers) _mute.emplace_back("#" + name, PlaceOf(*button));
        if (button && costs && !hasPrice) _unread.emplace_back("#" + name, PlaceOf(*button));
        // A cost goes up until an object has a button or a Price. If "Buy" has a button and
        // contains "Row" with "Coin" in it, "Coin" and "Row" return true and "Buy" is noted.
        return costs && !hasPrice && !button;
    }

    void Report(std::string_view path, Faults& faults) const {
        for (const auto& [name, place] : _mute) {
            if (_answered.contains(name)) continue;
            faults.push_back(Format("{0}: nothing is bound to the button {1} of {2}", place, name, path));
        }
        for (const auto& [name, place] : _unread)
            faults.push_back(Format("{0}: the button {1} of {2} costs, and has no Price", place, name, path));
    }

private:
    // Pairs of a button's name, with "#" in front, and its place. Those in _mute are only
    // candidates until the walk is over.
    std::vector<std::pair<std::string, std::string>> _mute, _unread;
    std::set<std::string, std::less<>> _answered;
};

// Collects the templates named at any depth, not just at the root.
void ListBases(const pugi::xml_node& xml, std::set<std::string>& bases) {
    if (const char* base = xml.attribute("template").value(); *base) bases.insert(base);
    for (const pugi::xml_node& child : xml.children()) ListBases(child, bases);
}

}  // namespace

void CheckButtons(Faults& faults) {
    constexpr std::string_view kFolder = "templates/";
    const std::vector<std::string> files = Resources::Current().List("templates", ".xml");
    // Templates on which others are based are checked with those.
    std::set<std::string> bases{Dropdown().Item.Path()};
    for (const std::string& file : files) {
        pugi::xml_document document;
        ListBases(ParseAuthored(document, file, Resources::Current().Read(file, ".xml").value()), bases);
    }
    // A second pass is needed, since a template may serve as the base of a file that comes later
    // in the list.
    for (const std::string& file : files) {
        const std::string path = file.substr(kFolder.size());
        if (bases.contains(path)) continue;
        ButtonsCheck check;
        check.Walk(Resources::Current().FindTemplate(path)->Xml());
        check.Report(path, faults);
    }
}

}  // namespace game
