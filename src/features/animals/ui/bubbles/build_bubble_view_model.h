/*
 * Declares the bubble that states a building's price and reports a press of its button. It pays
 * for nothing itself: Build only raises BuildButtonPressed, and the subscriber starts the
 * construction. Construct comes first, then SetEntity.
 */
#pragma once

#include <optional>
#include <string>

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/events/event.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "engine/ui/reason.h"
#include "framework/utils/time_info.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Object;
}

namespace game {

class GameEntity;
class IConfigManager;
class IWallet;
class ResourceViewModelBehaviour;
class UIViewFactory;

// The price of a zoo building, and the button that pays it.
class BuildBubbleViewModel final : public ViewModelBehaviour {
public:
    engine::Property<TimeInfo> BuildTime{this};
    // Holds a value when something is lacking; an empty optional means that nothing was found to
    // forbid building.
    engine::Property<std::optional<engine::Reason>> WhyNotBuild{this};
    engine::Property<std::string> Name{this};
    engine::Event<> BuildButtonPressed;

    void Construct(const UIViewFactory& factory, const IConfigManager& configs, const IWallet& wallet) {
        _factory = &factory;
        _configs = &configs;
        _wallet = &wallet;
    }

    // Ignores any other kind of entity.
    void SetEntity(const GameEntity& building);
    // Raises the event without looking at WhyNotBuild, so the check is left to whoever binds or
    // handles the press.
    void Build() { BuildButtonPressed(); }

    BOUND(BuildTime, WhyNotBuild, Name, Build)
    RECORD_FROM(ViewModelBehaviour, BuildBubbleViewModel, resourceTemplate, resourceParent)

private:
    // The template for one price row, and below it the object that the rows are created under.
    engine::TemplateRef resourceTemplate;
    engine::Ref<engine::Object> resourceParent;

    const UIViewFactory* _factory = nullptr;
    const IConfigManager* _configs = nullptr;
    const IWallet* _wallet = nullptr;
};

}  // namespace game
