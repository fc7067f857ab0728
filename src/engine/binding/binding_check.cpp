/*
 * Walks a template's objects side by side with its XML, lets each MemberBinding check itself and
 * collects what it throws. Find follows a path by classes, not by values; Readable, Writable and
 * Callable then ask whether the member can do what the binding needs. Null from these means that
 * the path can't be judged further, which is no fault. Paths start at _object, which must be the
 * object of the present binding.
 */
#include "engine/binding/binding_check.h"

#include <algorithm>

#include "engine/binding/data_context.h"
#include "engine/binding/member_binding.h"
#include "engine/scene/authored_reader.h"
#include "engine/scene/template.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"

namespace engine {

std::vector<std::string> CheckBindings(const Template& source) {
    BindingCheck check;
    check.CheckTemplate(source, nullptr, nullptr);
    return std::move(check._faults);
}

void BindingCheck::CheckTemplate(const Template& source, Object* parent, const RecordType* itemClass) {
    // A template whose rows use the template itself would recurse for ever. _open holds those
    // being checked now.
    if (std::ranges::count(_open, &source)) return;
    // The tree has components and children in the same order as the file.
    auto checkTree = [this](auto& self, Object& object, pugi::xml_node xml) -> void {
        // An Object element takes the next child, another element the next component, so each
        // counter must advance in step with the file.
        size_t components = 0;
        size_t children = 0;
        for (pugi::xml_node element : xml.children()) {
            if (element.type() != pugi::node_element) continue;
            if (std::string_view(element.name()) == "Object") {
                self(self, *object.Children()[children++], element);
            } else if (auto* binding = ComponentCast<MemberBinding>(object.Components()[components++].get())) {
                try {
                    _object = &object;
                    binding->Check(*this);
                } catch (const std::exception& fault) {
                    // The walk goes on after a fault, but Check() has stopped at its first, so
                    // further faults of this binding show up once that one is gone.
                    _faults.push_back(PlaceOf(element) + ": " + fault.what());
                }
            }
        }
    };
    _open.push_back(&source);
    source.Inspect(parent, [&](Object& root) {
        // A row's paths start at an item of the list, so its root gets the item's class as its
        // context.
        if (itemClass)
            (root.Get<DataContext>() ? *root.Get<DataContext>() : root.Add<DataContext>()).SetModelClass(itemClass);
        checkTree(checkTree, root, source.Xml());
    });
    _open.pop_back();
}

void BindingCheck::Rows(const Template& row, const BoundMember& list) {
    if (!list.IsList) throw BindingError(Format("{0} is no ObservableList", list.Name));
    const RecordType* itemClass = RecordType::Of(*list.Child);
    if (!itemClass) throw BindingError(Format("the items of {0} lack DEFINE_VIEW_MODEL", list.Name));
    // CheckTemplate moves _object into the row, but the caller may have more paths to check from
    // the old one.
    Object* object = _object;
    CheckTemplate(row, object, itemClass);
    _object = object;
}

const BoundMember* BindingCheck::Find(const BindingPath& path) const {
    path.FindAdapter();
    PathStart start = FindPathStart(*_object, path);
    const RecordType* type = start.Class ? start.Class : start.Nearest;
    if (!type && !path->Class.empty()) {
        type = FindBoundClass(path->Class);
        if (!type) throw BindingError("there is no view model class " + path->Class);
    }
    const BoundMember* member = nullptr;
    bool isInList = false;
    // "Rewards.0.Name" finds the list Rewards, passes over 0 as an index while type is already the
    // item's class, and looks Name up there. "Rewards.Count" ends with null, as the Count has no
    // BoundMember.
    for (const std::string& step : path->Steps) {
        if (std::exchange(isInList, false)) {
            if (step == "Count") return nullptr;
            if (!ParseNumber<size_t>(step)) throw BindingError("a list has its Count and its indices, but no " + step);
            continue;
        }
        // Must come before the test of type: a step after a plain value is a fault, while one
        // after a child of unknown class just can't be judged.
        if (member && !member->Child)
            throw BindingError(Format("{0} is no view model, so it has no {1}", member->Name, step));
        if (!type) return nullptr;
        member = FindBoundMember(*type, step);
        if (!member) throw BindingError(Format("{0} binds no {1}; is it in its BOUND line?", type->Name, step));
        type = member->Child ? RecordType::Of(*member->Child) : nullptr;
        isInList = member->IsList;
    }
    return member;
}

const BoundMember* BindingCheck::Readable(const BindingPath& path) const {
    const BoundMember* member = Find(path);
    if (!member) return nullptr;
    if (!member->Get) throw BindingError(Format("{0} is no property; a computed one is a const method", member->Name));
    // A comparison with a name that the enum lacks could never be true. An adapter may turn the
    // value into something else, so with one nothing is tested.
    if (path->Equals && path->AdapterName.empty() && !member->EnumNames.empty() &&
        !std::ranges::count(member->EnumNames, *path->Equals, &EnumName::Name)) {
        throw BindingError(Format("{0} is never {1}", member->Name, *path->Equals));
    }
    return member;
}

const BoundMember* BindingCheck::Writable(const BindingPath& path) const {
    const BoundMember* member = Find(path);
    if (member && !member->Set) throw BindingError(Format("{0} can't be written", member->Name));
    return member;
}

const BoundMember* BindingCheck::Callable(const BindingPath& path) const {
    const BoundMember* member = Find(path);
    if (member && !member->Call) throw BindingError(Format("{0} is no method", member->Name));
    return member;
}

}  // namespace engine
