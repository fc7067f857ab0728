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

// Opens what belongs to a tap on an entity or a locked area. Only one thing is open at a time. It stands on the root of
// the HUD.
class EntitiesPopupsManager : public engine::Component, public engine::IUpdated {
public:
    EntitiesPopupsManager();
    ~EntitiesPopupsManager() override;
    void Construct(engine::Container& container);

    // With null it only hides what is open.
    void ShowEntityPopup(GameEntityView* view);
    void ShowEntityPopup(GameEntityView& view) { ShowEntityPopup(&view); }
    // Throws for an area that the player can't unlock himself.
    void ShowLevelAreaUnlockPopup(LevelAreaView& areaView);

    // Closes everything that is open. Called before each tap, at a drag, and when a level is loaded.
    void HideEntityPopup();
    void HideLevelAreaUnlockPopup();
    // Raised to close the bubbles that were opened from the HUD's own buttons.
    engine::Event<> PanelPopupsHidden;
    void HidePanelPopups() { PanelPopupsHidden(); }

    RECORD_FROM(engine::Component, EntitiesPopupsManager)

private:
    void OnUpdate() override;
    // Created at the first tap on an entity of this type; null for a type without a popup.
    EntityPopupUI* PopupOf(EntityType type);
    // Names an entity for which a tap does nothing else.
    void SayWhatItIs(const GameEntity& entity) const;
    GameUIViewModel& GameUI() const;

    engine::Container* _container = nullptr;
    std::map<EntityType, std::unique_ptr<EntityPopupUI>> _entitiesPopupsUI;
    std::unique_ptr<AreaUnlockPopup> _areaPopup;
    engine::Ref<GameEntityView> _selectedEntityView;
};

}  // namespace game
