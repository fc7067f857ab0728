#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/binding/binding_path.h"
#include "engine/binding/bound_member.h"

namespace engine {

class Component;
class Object;

// The view model that a path begins at, seen from an object.
struct PathStart {
    Component* Holder = nullptr;  // the view model itself, or the DataContext that stands for it; null: there is none
    const RecordType* Class = nullptr;
    const RecordType* Nearest = nullptr;  // the nearest view model, whether or not it has the name
};
PathStart FindPathStart(const Object& from, const BindingPath& path);

// A member of a view model, reached from an object. While a child on the way is missing, it reads as none and takes
// nothing.
class EndPoint {
public:
    // Throws a BindingError when no view model above the object has the name.
    EndPoint(const Object& from, BindingPath path);

    const BindingPath& Path() const { return _path; }
    // Converted as the path says.
    BoundValue Read() const;
    void Write(const BoundValue& value) const;
    // With the path's own argument, where it has one.
    Task<> Call(const BoundValue& argument) const;

private:
    friend class Watcher;
    using Visit = std::function<void(Tracked& owner, std::string_view name)>;

    // What holds the last member, or null. Each step on the way, the last included, is shown to visit.
    Tracked* Walk(const Visit& visit = {}) const;

    Ref<Tracked> _start;
    bool _startsAtContext = false;
    BindingPath _path;
};

// Calls back on each notification of an end point or of a child on its way, for as long as it lives. The callback may
// end it.
class Watcher {
public:
    Watcher(EndPoint watched, std::function<void()> changed);

private:
    struct State;
    std::shared_ptr<State> _state;
};

}  // namespace engine
