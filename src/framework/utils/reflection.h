#pragma once

#include <string_view>
#include <typeinfo>

#include "engine/binding/bound_member.h"
#include "engine/binding/bound_value.h"
#include "engine/container/container.h"
#include "engine/records/define.h"
#include "engine/scene/component_classes.h"
#include "engine/strings/format.h"

// Classes and members by name, for tutorial steps and cheats. For source files only.
namespace game::ReflectionUtils {

// The component class of that name, also of a window or view model. Null when there is none.
inline const engine::RecordType* GetType(std::string_view name) { return engine::FindComponentClass(name); }

namespace detail {
// Logs an error and returns null when the record has no such member. Throws when that has another type.
void* FindField(void* record, const engine::RecordType& type, std::string_view fieldName,
                const engine::ValueType& valueType, const std::type_info& declared);

template <class V, class T>
V* FindField(const T& item, std::string_view fieldName) {
    const void* record = &item;
    const engine::RecordType* type = &engine::RecordOf<T>::Get();
    if constexpr (std::is_polymorphic_v<T>) {
        if (const engine::RecordType* exact = engine::RecordType::Of(typeid(item))) {
            record = dynamic_cast<const void*>(&item);
            type = exact;
        }
    }
    return static_cast<V*>(FindField(const_cast<void*>(record), *type, fieldName, engine::ValueTypeOf<V>(), typeid(T)));
}
}  // namespace detail

// Accesses a member from the item's RECORD line, public or not. For a missing one this logs an error, reads V() and
// ignores a new value.
template <class V, class T>
V GetField(const T& item, std::string_view fieldName) {
    const V* field = detail::FindField<V>(item, fieldName);
    return field ? *field : V();
}
template <class V, class T>
void SetField(T& item, std::string_view fieldName, V newValue) {
    if (V* field = detail::FindField<V>(item, fieldName)) *field = std::move(newValue);
}

namespace detail {
// Logs an error and gives null when the class binds no such property.
const engine::BoundMember* FindProperty(const engine::Tracked& item, std::string_view propertyName,
                                        const std::type_info& declared);
}  // namespace detail

// The same for the members of the item's BOUND line. Throws when a read-only one is set.
template <class V, class T>
V GetProperty(T& item, std::string_view propertyName) {
    const engine::BoundMember* property = detail::FindProperty(item, propertyName, typeid(T));
    return property ? property->Get(item).template As<V>() : V();
}
template <class V, class T>
void SetProperty(T& item, std::string_view propertyName, const V& newValue) {
    const engine::BoundMember* property = detail::FindProperty(item, propertyName, typeid(T));
    if (!property) return;
    if (!property->Set) throw std::invalid_argument(engine::Format("the property {0} can't be set", propertyName));
    property->Set(item, newValue);
}

// Whether a class overrides a method of its base: IsMethodOverriden(&Base::Run, &Derived::Run).
template <class Method, class Base, class Declaring>
constexpr bool IsMethodOverriden(Method Base::*, Method Declaring::*) {
    static_assert(std::is_base_of_v<Base, Declaring>);
    return !std::is_same_v<Base, Declaring>;
}

}  // namespace game::ReflectionUtils

namespace game {

// Finds a window or view model by the name of its class, and by its id if it has one. Null when that class isn't a T.
// Throws when nothing of that name is bound.
template <class T>
T* ResolveWindow(engine::Container& container, std::string_view windowType, std::string_view windowId = {}) {
    if (T* window = container.TryResolveClass<T>(windowType, windowId)) return window;
    const engine::RecordType* type = ReflectionUtils::GetType(windowType);
    if (type && !type->IsOrDerivesFrom(engine::RecordOf<T>::Get())) return nullptr;
    throw engine::ContainerError(engine::Format("no {0} is bound with the id \"{1}\"", windowType, windowId));
}

}  // namespace game
