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

// The component class of that name, windows and view models among them; null when there is none.
inline const engine::RecordType* GetType(std::string_view name) { return engine::FindComponentClass(name); }

namespace detail {
// Logs an error and gives null when the record has no such member; throws when that has another type.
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

// A member that the item's class lists in its RECORD, public or not. A missing one is logged, reads as V() and can't be
// set.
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

// The same for what the item's class lists in its BOUND. One that can only be read throws when it is set.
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

// Whether a class has its own form of a method of its base: IsMethodOverriden(&Base::Run, &Derived::Run).
template <class Method, class Base, class Declaring>
constexpr bool IsMethodOverriden(Method Base::*, Method Declaring::*) {
    static_assert(std::is_base_of_v<Base, Declaring>);
    return !std::is_same_v<Base, Declaring>;
}

}  // namespace game::ReflectionUtils

namespace game {

// A window or view model by the name of its class, and by its id where it has one. Null when that class is no T; throws
// when nothing of that name is bound.
template <class T>
T* ResolveWindow(engine::Container& container, std::string_view windowType, std::string_view windowId = {}) {
    if (T* window = container.TryResolveClass<T>(windowType, windowId)) return window;
    const engine::RecordType* type = ReflectionUtils::GetType(windowType);
    if (type && !type->IsOrDerivesFrom(engine::RecordOf<T>::Get())) return nullptr;
    throw engine::ContainerError(engine::Format("no {0} is bound with the id \"{1}\"", windowType, windowId));
}

}  // namespace game
