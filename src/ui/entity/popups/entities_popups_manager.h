#pragma once

#include <map>
#include <memory>

#include "engine/container/injected.h"
#include "engine/events/event.h"
#include "engine/scene/component.h"
#include "save/config/entity_type.h"

namespace game {

class AreaUnlockPopup;
class CameraRoot;
class EntityPopupUI;
class GameEntity;
class GameEntityView;
class GameUIViewModel;
class LevelAreaView;

// Opens what a tap on an entity or a locked area asks for, one thing at a time. It stands on the root of the HUD.
class EntitiesPopupsManager : public engine::Component, public engine::IUpdated {
public:
    EntitiesPopupsManager();
    ~EntitiesPopupsManager() override;
    void Construct(engine::Container& container);

    // Null only hides.
    void ShowEntityPopup(GameEntityView* view);
    void ShowEntityPopup(GameEntityView& view) { ShowEntityPopup(&view); }
    // Throws for a kind of area that the player can't unlock.
    void ShowLevelAreaUnlockPopup(LevelAreaView& areaView);

    // Everything that is open: before each tap, at a drag, and when a level is loaded.
    void HideEntityPopup();
    void HideLevelAreaUnlockPopup();
    // The bubbles that open from the HUD's own buttons close on this.
    engine::Event<> PanelPopupsHidden;
    void HidePanelPopups() { PanelPopupsHidden(); }

    RECORD_FROM(engine::Component, EntitiesPopupsManager)

private:
    void OnUpdate() override;
    // Made at the first tap on the type; null for a type without a popup.
    EntityPopupUI* PopupOf(EntityType type);
    // For what a tap does nothing with.
    void SayWhatItIs(const GameEntity& entity) const;
    GameUIViewModel& GameUI() const;

    engine::Container* _container = nullptr;
    std::map<EntityType, std::unique_ptr<EntityPopupUI>> _entitiesPopupsUI;
    std::unique_ptr<AreaUnlockPopup> _areaPopup;
    engine::Ref<GameEntityView> _selectedEntityView;
};

}  // namespace game
