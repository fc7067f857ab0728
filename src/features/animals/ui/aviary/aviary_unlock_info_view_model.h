/*
 * Declares an info window made of four bound strings and a row of chain items copied from
 * templates. Construct has to come before SetEntity, which uses the services without checking
 * them.
 */
#pragma once

#include <string>

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
class Object;
}

namespace game {

class AnimalsInfoService;
class EntityChainService;
class GameEntity;
class UIViewFactory;

// What a locked aviary will hold, and the way to that animal.
class AviaryUnlockInfoViewModel final : public AnimatedWindowBase {
public:
    engine::Property<std::string> AnimalName{this};
    engine::Property<std::string> AnimalIcon{this};
    engine::Property<std::string> LockedAnimalIcon{this};
    engine::Property<std::string> AviaryIcon{this};  // at its last level

    // Keeps only addresses, so the three services must outlive the window.
    void Construct(const AnimalsInfoService& animals, const EntityChainService& chains, const UIViewFactory& factory) {
        _animals = &animals;
        _chains = &chains;
        _factory = &factory;
    }

    void SetEntity(const GameEntity& aviary);

    BOUND(AnimalName, AnimalIcon, LockedAnimalIcon, AviaryIcon)
    RECORD_FROM(AnimatedWindowBase, AviaryUnlockInfoViewModel, chainParent, chainItemTemplate, separatorTemplate)

private:
    // Replaces the whole row under chainParent; an unknown id is logged and leaves it empty.
    void CreateChain(const std::string& animalId);

    // Parent of the items and separators. CreateChain destroys all its children, so nothing
    // permanent may be placed in it.
    engine::Ref<engine::Object> chainParent;
    engine::TemplateRef chainItemTemplate, separatorTemplate;

    const AnimalsInfoService* _animals = nullptr;
    const EntityChainService* _chains = nullptr;
    const UIViewFactory* _factory = nullptr;
};

}  // namespace game
