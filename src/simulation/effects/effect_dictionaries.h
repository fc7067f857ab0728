#pragma once

#include <map>
#include <string>

#include "engine/scene/template.h"

namespace engine {
class Animator;
class ParticleSystem;
}  // namespace engine

// Effects by the keys with which animations call them.
namespace game {

using ParticlesDictionary = std::map<std::string, engine::Ref<engine::ParticleSystem>>;
using AnimatorDictionary = std::map<std::string, engine::Ref<engine::Animator>>;
using SceneObjectDictionary = std::map<std::string, engine::Ref<engine::Object>>;
// Templates whose root is a PoolableParticles, or a PoolableAnimator.
using PoolableParticlesDictionary = std::map<std::string, engine::TemplateRef>;
using AnimatorPoolableDictionary = std::map<std::string, engine::TemplateRef>;

}  // namespace game
