#pragma once

#include <map>
#include <string>

#include "engine/binding/i_open_view_model.h"
#include "engine/binding/observable_list.h"
#include "engine/scene/component.h"

namespace pugi {
class xml_node;
}

namespace game {

// Provides the values for the bindings of a preview. Values that aren't set are empty, 0 or false.
class SampleValues : public engine::Component, public engine::IOpenViewModel {
public:
    // Sets what the object and those below it show as a text or a picture.
    void FillFor(const pugi::xml_node& object);
    // "Level", "Header.Title", "Rewards.0.Icon". The value is written as in a template.
    void Set(std::string_view path, std::string value);
    engine::BoundValue Read(std::string_view name) override;

private:
    std::map<std::string, std::string, std::less<>> _values;
    std::map<std::string, std::unique_ptr<SampleValues>, std::less<>> _children;
    std::map<std::string, engine::ObservableList<SampleValues>, std::less<>> _lists;
};

}  // namespace game
