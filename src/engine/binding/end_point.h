#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/binding/binding_path.h"
#include "engine/binding/bound_member.h"

namespace engine {

class Component;
class Object;

// The view model at which a path begins, as seen from an object.
struct PathStart {
    Component* Holder = nullptr;  // the view model, or the DataContext that represents it; null when there is none
    const RecordType* Class = nullptr;
    const RecordType* Nearest = nullptr;  // the nearest view model, whether or not it has the name
};
PathStart FindPathStart(const Object& from, const BindingPath& path);

// A member of a view model, found from an object. While a view model on the path is missing, the value is empty and
// writing does nothing.
class EndPoint {
public:
    // Throws a BindingError when no view model above the object has the name.
    EndPoint(const Object& from, BindingPath path);

    const BindingPath& Path() const { return _path; }
    // Returns the value, converted as the path says.
    BoundValue Read() const;
    void Write(const BoundValue& value) const;
    // Calls the method, with the path's own argument if there is one.
    Task<> Call(const BoundValue& argument) const;

private:
    friend class Watcher;
    using Visit = std::function<void(Tracked& owner, std::string_view name)>;

    // Returns the object with the last member, or null. Calls visit for each step of the path, also for the last.
    Tracked* Walk(const Visit& visit = {}) const;

    Ref<Tracked> _start;
    bool _startsAtContext = false;
    BindingPath _path;
};

// Calls back, for as long as it exists, whenever the end point or a view model on its path reports a change. The
// callback may destroy it.
class Watcher {
public:
    Watcher(EndPoint watched, std::function<void()> changed);

private:
    struct State;
    std::shared_ptr<State> _state;
};

}  // namespace engine
