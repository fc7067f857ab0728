#pragma once

#include <cstddef>
#include <initializer_list>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/container/type_key.h"

// What a service may take in its constructor besides plain references. All of these are taken by value:
//
//     MergeService(IMap& map, Lazy<IQuestService> quests, All<IMergeLimiter> limiters, Named<ILogger, "CMD"> logger);
//
// Each can also be made from plain objects, for tests.
namespace engine {

class Container;

namespace detail {
void* Resolve(Container& container, const TypeKey& type, std::string_view id = {});
void* ResolveInScenes(const TypeKey& type, std::string_view id = {});
}  // namespace detail

// Resolved on first use. Needed when two services depend on each other: at least one of them must take the other like
// this.
template <class T>
class Lazy {
public:
    Lazy(T& object) : _object(&object) {}
    explicit Lazy(Container& container) : _container(&container) {}

    T& operator*() const {
        if (!_object) _object = static_cast<T*>(detail::Resolve(*_container, kTypeKey<T>));
        return *_object;
    }
    T* operator->() const { return &**this; }

private:
    Container* _container = nullptr;
    mutable T* _object = nullptr;
};

// For services that outlive the scenes: finds what a loaded scene binds as T at the moment, or null. Ask again each
// time.
template <class T>
class InScene {
public:
    InScene() = default;
    InScene(T& object) : _object(&object) {}

    T* Get() const { return _object ? _object : static_cast<T*>(detail::ResolveInScenes(kTypeKey<T>)); }

private:
    T* _object = nullptr;
};

// Everything bound as T, in the order of binding.
template <class T>
class All {
public:
    class Iterator {
    public:
        using value_type = T;
        using difference_type = std::ptrdiff_t;
        Iterator() = default;
        explicit Iterator(void* const* at) : _at(at) {}
        T& operator*() const { return *static_cast<T*>(*_at); }
        T* operator->() const { return static_cast<T*>(*_at); }
        Iterator& operator++() { return ++_at, *this; }
        Iterator operator++(int) { return Iterator(_at++); }
        bool operator==(const Iterator&) const = default;

    private:
        void* const* _at = nullptr;
    };

    All() = default;
    All(std::initializer_list<T*> objects) : _objects(objects.begin(), objects.end()) {}
    explicit All(std::vector<void*> objects) : _objects(std::move(objects)) {}

    Iterator begin() const { return Iterator(_objects.data()); }
    Iterator end() const { return Iterator(_objects.data() + _objects.size()); }
    size_t size() const { return _objects.size(); }
    bool empty() const { return _objects.empty(); }
    T& operator[](size_t index) const { return *static_cast<T*>(_objects[index]); }

private:
    std::vector<void*> _objects;
};

// A text as a template argument.
template <size_t N>
struct TextLiteral {
    constexpr TextLiteral(const char (&text)[N]) {
        for (size_t i = 0; i < N; ++i) Text[i] = text[i];
    }
    constexpr operator std::string_view() const { return {Text, N - 1}; }
    char Text[N];
};

// What is bound as T under a text id.
template <class T, TextLiteral Id>
class Named {
public:
    Named(T& object) : _object(&object) {}

    operator T&() const { return *_object; }
    T& operator*() const { return *_object; }
    T* operator->() const { return _object; }

private:
    T* _object;
};

// For a service that may be missing.
template <class T>
class Optional {
public:
    Optional() = default;
    Optional(T& object) : _object(&object) {}
    explicit Optional(T* object) : _object(object) {}

    explicit operator bool() const { return _object; }
    T& operator*() const { return *_object; }
    T* operator->() const { return _object; }

private:
    T* _object = nullptr;
};

}  // namespace engine
