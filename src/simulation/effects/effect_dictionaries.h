#pragma once

#include <map>
#include <string>

#include "engine/scene/template.h"

namespace engine {
class Animator;
class ParticleSystem;
}  // namespace engine

// Lists of effects, by the keys that animations use.
namespace game {

using ParticlesDictionary = std::map<std::string, engine::Ref<engine::ParticleSystem>>;
using AnimatorDictionary = std::map<std::string, engine::Ref<engine::Animator>>;
using SceneObjectDictionary = std::map<std::string, engine::Ref<engine::Object>>;
// The root of each template is a PoolableParticles, or a PoolableAnimator.
using PoolableParticlesDictionary = std::map<std::string, engine::TemplateRef>;
using AnimatorPoolableDictionary = std::map<std::string, engine::TemplateRef>;

}  // namespace game
