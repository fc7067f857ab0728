#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/binding/bound_value.h"
#include "engine/records/text_form.h"

namespace engine {

class Adapter;

// Which member of which view model a binding means, as authored. It is read once; copies share it.
//
//     Level                  of the nearest view model upwards that has this name
//     Header.Title           through a child view model; Rewards.0.Icon and Rewards.Count through a list
//     @ShopWindow.Close      of the nearest component of that class upwards
//     !IsMax, State==Free    turned into a truth value
//     Time|Adapter(Options)  through an adapter
//     Select(2)              a method with its argument
class BindingPath {
public:
    struct Parts {
        std::string Text;
        std::string Class;
        std::vector<std::string> Steps;
        bool IsNegated = false;
        std::optional<std::string> Equals;
        std::optional<std::string> Argument;
        std::string AdapterName;
    };

    BindingPath() = default;
    // Throws a BindingError for a text that isn't a path.
    explicit BindingPath(std::string_view text);

    explicit operator bool() const { return _shared != nullptr; }
    const Parts* operator->() const;
    std::string_view Text() const;

    // Created on first use. Null when the path names no adapter.
    const Adapter* FindAdapter() const;
    // The member's value after adapter, comparison and negation.
    BoundValue Convert(BoundValue value) const;

private:
    struct Shared;
    std::shared_ptr<Shared> _shared;
};

template <>
struct TextForm<BindingPath> {
    static std::string_view Write(const BindingPath& path) { return path.Text(); }
    static bool Read(BindingPath& path, std::string_view text);
};

}  // namespace engine
