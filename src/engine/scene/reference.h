#pragma once

#include "engine/records/define.h"
#include "engine/scene/object.h"

// Lets templates set members that refer to objects and components of the same tree: Ref<Object>, Ref<Image>, …
namespace engine {

class ReferenceType : public ValueType {
public:
    // Sets the reference to the object, or to its component of the declared class. False when it has none.
    virtual bool Set(void* reference, Object& target) const = 0;
    virtual void Clear(void* reference) const = 0;
    // The target object, or the object of the target component. Null when there is none.
    virtual Object* Target(const void* reference) const = 0;

protected:
    ReferenceType() : ValueType(ValueKind::Reference) {}
    ~ReferenceType() = default;
};

template <class T>
struct ReferenceForm<Ref<T>> {
    struct Reference final : detail::Typed<ReferenceType, Ref<T>> {
        bool Set(void* reference, Object& target) const override {
            if constexpr (std::is_same_v<T, Object>) {
                this->At(reference) = &target;
            } else {
                T* component = target.Get<T>();
                if (!component) return false;
                this->At(reference) = component;
            }
            return true;
        }
        void Clear(void* reference) const override { this->At(reference) = nullptr; }
        Object* Target(const void* reference) const override {
            if constexpr (std::is_same_v<T, Object>) {
                return this->At(reference).Get();
            } else {
                auto* component = dynamic_cast<Component*>(this->At(reference).Get());
                return component ? &component->Owner() : nullptr;
            }
        }
    };
    static const ValueType& Type() {
        static const Reference type;
        return type;
    }
};

}  // namespace engine
