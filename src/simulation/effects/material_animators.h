#pragma once

#include <string>

#include "engine/graphics/material_ref.h"
#include "engine/scene/component.h"

namespace engine {
class Image;
}

// Animations change the members of these components, which copy them into a material in every frame.
namespace game {

class GameEntityView;

// Changes only the main renderer of an entity's view, not others with the same material.
class MaterialAnimator final : public engine::Component, public engine::ILateUpdated {
public:
    engine::Ref<GameEntityView> View;
    std::string MaterialProperty;
    bool AnimationActive = false;
    float AnimationValue = 0;
    bool AlphaAnimation = false;
    float AlphaValue = 1;
    RECORD_FROM(engine::Component, MaterialAnimator, View, MaterialProperty, AnimationActive, AnimationValue,
                AlphaAnimation, AlphaValue)

    void OnLateUpdate() override;
};

// Changes everything that uses the material.
class AnyMaterialAnimator final : public engine::Component, public engine::ILateUpdated {
public:
    engine::MaterialRef Material;
    std::string MaterialProperty;
    bool AnimationActive = false;
    float AnimationValue = 0;
    std::string ColorProperty;
    bool ColorActive = false;
    engine::Color ColorValue;
    RECORD_FROM(engine::Component, AnyMaterialAnimator, Material, MaterialProperty, AnimationActive, AnimationValue,
                ColorProperty, ColorActive, ColorValue)

    void OnLateUpdate() override;
};

class ImageAnimator final : public engine::Component, public engine::ILateUpdated {
public:
    engine::Ref<engine::Image> Image;
    std::string MaterialProperty;
    bool AnimationActive = false;
    float AnimationValue = 0;
    RECORD_FROM(engine::Component, ImageAnimator, Image, MaterialProperty, AnimationActive, AnimationValue)

    void OnLateUpdate() override;
};

}  // namespace game
