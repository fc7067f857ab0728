#pragma once

#include <string_view>
#include <utility>

#include "engine/binding/bound.h"
#include "engine/events/event.h"

namespace engine {

// The base of view models: tells bindings which property has changed.
class PropertyNotifier {
public:
    PropertyNotifier() = default;
    PropertyNotifier(const PropertyNotifier&) = delete;
    PropertyNotifier& operator=(const PropertyNotifier&) = delete;

    // The sender and the property's name; an empty name stands for all properties.
    Event<PropertyNotifier&, std::string_view> PropertyChanged;

    // Raises PropertyChanged for each name, without comparing any values.
    template <class... Names>
    void OnPropertyChanged(std::string_view propertyName, const Names&... more) {
        PropertyChanged(*this, propertyName);
        (PropertyChanged(*this, more), ...);
    }
    void OnAllPropertiesChanged() { OnPropertyChanged({}); }

protected:
    virtual ~PropertyNotifier() = default;
};

class PropertyBase {
public:
    PropertyBase(const PropertyBase&) = delete;
    // Notifies listeners of the property even if it hasn't changed. Uses the name from BOUND; a property that isn't
    // listed there notifies nobody.
    void Notify();

protected:
    explicit PropertyBase(PropertyNotifier* owner) : _owner(owner) {}

private:
    PropertyNotifier* _owner;
    std::string_view _name;
};

// A value of a view model that notifies when it changes: Property<int> Level{this}; Property<bool> IsNew{this, true};
template <class T>
class Property : public PropertyBase {
public:
    explicit Property(PropertyNotifier* owner, T value = {}) : PropertyBase(owner), _value(std::move(value)) {}

    operator const T&() const { return _value; }
    const T& operator*() const { return _value; }
    const T* operator->() const { return &_value; }

    Property& operator=(T value) { return Set(std::move(value)), *this; }
    Property& operator=(const Property& other) { return *this = *other; }
    // Returns true when the value has changed.
    bool Set(T value) {
        if constexpr (requires { _value == value; }) {
            if (_value == value) return false;
        }
        SetAndNotify(std::move(value));
        return true;
    }
    void SetAndNotify(T value) {
        _value = std::move(value);
        Notify();
    }
    void SetSilently(T value) { _value = std::move(value); }

private:
    T _value;
};

}  // namespace engine
