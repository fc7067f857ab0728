#pragma once

#include <string>
#include <vector>

#include "engine/binding/binding_path.h"
#include "engine/binding/bound_member.h"

namespace engine {

class Object;
class Template;

// Returns the errors in the bindings of a template, each with file and line. No component runs for this. A template
// without a view model is checked where it is used: in the templates that start from it, and in the lists that show it.
std::vector<std::string> CheckBindings(const Template& source);

// Passed to a binding to check its paths. A call throws a BindingError for a path that leads nowhere. It returns the
// member, or null when the template alone doesn't tell.
class BindingCheck {
public:
    const BoundMember* Readable(const BindingPath& path) const;
    const BoundMember* Writable(const BindingPath& path) const;
    const BoundMember* Callable(const BindingPath& path) const;
    // Checks a template that is shown below the binding's object for each item of the list.
    void Rows(const Template& row, const BoundMember& list);

private:
    friend std::vector<std::string> CheckBindings(const Template& source);

    const BoundMember* Find(const BindingPath& path) const;
    void CheckTemplate(const Template& source, Object* parent, const RecordType* itemClass);

    Object* _object = nullptr;
    std::vector<const Template*> _open;
    std::vector<std::string> _faults;
};

}  // namespace engine
