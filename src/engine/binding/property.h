#pragma once

#include <string_view>
#include <utility>

#include "engine/binding/bound.h"
#include "engine/events/event.h"

namespace engine {

// What makes a class a view model: it tells its bindings which property to read again.
class PropertyNotifier {
public:
    PropertyNotifier() = default;
    PropertyNotifier(const PropertyNotifier&) = delete;
    PropertyNotifier& operator=(const PropertyNotifier&) = delete;

    // The sender and the property's name; an empty name stands for all properties.
    Event<PropertyNotifier&, std::string_view> PropertyChanged;

    // Never compares, merges or drops. Several names are told one after another.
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
    // Tells of the property, changed or not. Its name is the one in BOUND; one that isn't listed there tells nobody.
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
    // True when the value was another one.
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
