#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <span>
#include <vector>

#include "engine/container/type_key.h"
#include "simulation/components/component_keys.h"
#include "simulation/components/entity_component.h"

namespace game {

// The components of one entity. A component is found quickly, by its class or by one of its interfaces.
class EntityComponents {
public:
    explicit EntityComponents(GameEntity& entity) : _entity(entity) {}
    EntityComponents(const EntityComponents&) = delete;

    // Throws when there is another component with the same class, or with one of its interfaces.
    template <class T>
    T& Add() {
        auto owned = std::make_unique<T>();
        T& component = *owned;
        component.Entity = &_entity;
        component.ClassKey = ComponentKeyOf<T>();
        _list.push_back(std::move(owned));
        RegisterAs<T>(component);
        RegisterInterfaces(component, ComponentInterfaces());
        return component;
    }

    template <class T>
    bool Has() const {
        return _slots[ComponentKeyOf<T>()] != 0;
    }
    template <class T>
    T* Find() const {
        uint8_t slot = _slots[ComponentKeyOf<T>()];
        return slot ? static_cast<T*>(_registered[slot - 1]) : nullptr;
    }
    // Throws std::out_of_range when there is none.
    template <class T>
    T& Get() const {
        if (T* found = Find<T>()) return *found;
        ThrowMissing(engine::kTypeKey<T>);
    }

    // In the order in which they were added.
    std::span<const std::unique_ptr<EntityComponent>> RawList() const { return _list; }

private:
    template <class T, class... Interfaces>
    void RegisterInterfaces(T& component, ComponentList<Interfaces...>) {
        (RegisterAs<Interfaces>(component), ...);
    }
    template <class Key, class T>
    void RegisterAs(T& component) {
        if constexpr (std::is_base_of_v<Key, T>) {
            Register(ComponentKeyOf<Key>(), static_cast<Key*>(&component), engine::kTypeKey<Key>);
        }
    }
    void Register(size_t key, void* component, const engine::TypeKey& keyType);
    [[noreturn]] void ThrowMissing(const engine::TypeKey& keyType) const;

    // for each key, the component's place in _registered, counted from 1; 0 for none
    std::array<uint8_t, kComponentKeyCount> _slots{};
    std::vector<void*> _registered;
    std::vector<std::unique_ptr<EntityComponent>> _list;
    GameEntity& _entity;
};

}  // namespace game
