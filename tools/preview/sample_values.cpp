/*
 * Keeps a tree of sample values that stands in for view models. FillFor walks a template's XML and
 * gives its bound texts and pictures a placeholder, Set files a value under a dotted path, and
 * Read answers for one name at a time, returning a nested node or list where the path goes on.
 * Setting a path again replaces its value, so specific samples have to be set after FillFor.
 */
#include "sample_values.h"

#include <pugixml.hpp>

#include "engine/binding/binding_expression.h"
#include "engine/strings/strings.h"

using namespace engine;

namespace game {

void SampleValues::FillFor(const pugi::xml_node& object) {
    auto fill = [this](const BindingPath& path, const char* sample) {
        // Paths with an adapter or a last step ending in "Color" get no placeholder, since a text
        // would not suit them; they read as unset.
        const bool isForText = path->AdapterName.empty() && !path->Steps.back().ends_with("Color");
        if (isForText) Set(Join(path->Steps, "."), sample);
    };
    for (const pugi::xml_node& element : object.children()) {
        const std::string_view kind = element.name();
        if (kind == "Object") {
            FillFor(element);
        } else if (kind == "ImageSpriteBinding") {
            fill(BindingPath(element.attribute("ViewModelPropertyName").value()), "items/bush_berry_1_1");
        } else if (kind == "LocalizationTextBinding") {
            // Without a fixed key the bound value is itself the key, so it must name an existing
            // text. With one, the values only fill in that text.
            const bool isKey = !element.attribute("LocalizationKey");
            for (const std::string& path : Split(element.attribute("ViewModelProperties").value(), ';'))
                fill(BindingPath(path), isKey ? "item_bush_berry_1_1" : "12");
        } else if (pugi::xml_attribute text = element.attribute("Text"); kind == "Bind" && text) {
            for (const BindingPath& path : BindingExpression(text.value()).Paths) fill(path, "12");
        }
    }
}

// Takes off the first step and passes on the rest: "Rewards.0.Icon" goes to element 0 of the list
// Rewards, which sets "Icon", while "Header.Title" goes to the child Header.
void SampleValues::Set(std::string_view path, std::string value) {
    size_t dot = path.find('.');
    std::string name(path.substr(0, dot));
    if (dot == std::string_view::npos) {
        _values[name] = std::move(value);
        return;
    }
    std::string_view rest = path.substr(dot + 1);
    size_t next = rest.find('.');
    // A number that fits uint8_t, so 255 at most, means a list element, and the list grows until
    // it has that index.
    if (auto index = ParseNumber<uint8_t>(rest.substr(0, next))) {
        while (_lists[name].Count() <= *index) _lists[name].Add();
        return _lists[name][*index].Set(rest.substr(next + 1), std::move(value));
    }
    if (!_children[name]) _children[name] = std::make_unique<SampleValues>();
    _children[name]->Set(rest, std::move(value));
}

// Lists go before children and children before plain values. An unknown name gives an empty value.
BoundValue SampleValues::Read(std::string_view name) {
    if (auto list = _lists.find(name); list != _lists.end()) return list->second;
    if (auto child = _children.find(name); child != _children.end()) return *child->second;
    auto value = _values.find(name);
    if (value == _values.end()) return {};
    // Numbers are returned as such, so that a pattern can format them.
    if (auto integer = ParseNumber<int64_t>(value->second)) return *integer;
    if (auto number = ParseNumber<double>(value->second)) return *number;
    return value->second;
}

}  // namespace game
