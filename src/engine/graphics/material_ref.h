#pragma once

#include <memory>
#include <string_view>

#include "engine/records/text_form.h"
#include "engine/render/material.h"
#include "engine/render/paint.h"

namespace engine {

// For members that name a material of content/materials or hold a copy of one. Copies of the reference share the
// material. An unknown name is logged and has no effect.
class MaterialRef {
public:
    MaterialRef() = default;
    // With an empty name, there is no material.
    explicit MaterialRef(std::string_view name);

    std::string_view Name() const { return _material ? std::string_view(_material->Name) : std::string_view(); }
    // Null only when no material is named.
    Material* Get() const { return _material.get(); }
    // Throws when no material is named.
    Material& operator*() const;
    Material* operator->() const { return &**this; }
    explicit operator bool() const { return _material != nullptr; }
    bool operator==(const MaterialRef& other) const { return _material == other._material; }

    // A new material with this one's name and values.
    MaterialRef Copy() const;
    // For changes to a single user: the first call replaces the shared material by a copy.
    Material& Own();

    Paint PaintOf(Color color) const { return _material ? Paint(color, *_material) : Paint(color); }

private:
    std::shared_ptr<Material> _material;
    bool _isCopy = false;
};

template <>
struct TextForm<MaterialRef> {
    static std::string_view Write(const MaterialRef& ref) { return ref.Name(); }
    static bool Read(MaterialRef& ref, std::string_view text) {
        ref = MaterialRef(text);
        return true;
    }
};

}  // namespace engine
