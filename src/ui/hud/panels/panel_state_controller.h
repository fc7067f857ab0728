#pragma once

#include <string>

#include "engine/collections/ordered_map.h"
#include "engine/scene/component.h"

namespace game {

class CurrencyViewModel;
class IEntitySortingService;
class MapLevelDataProvider;
class QuestsDataProvider;

enum class LevelBehavior { Disable, Enable };
ENUM_NAMES(LevelBehavior, Disable, Enable)

enum class ButtonType { None, Worker, Wands, Soft, Hard };
ENUM_NAMES(ButtonType, None, Worker, Wands, Soft, Hard)

// How far the player must have come on a map. An empty id requires nothing.
struct PanelBehaviour {
    int PlayerLevel = 0;
    std::string NewQuestId;  // the quest that the player must have been given
    std::string FinishedQuestId;
    RECORD(PanelBehaviour, PlayerLevel, NewQuestId, FinishedQuestId)
};

// A part of the HUD that appears when the player has come far enough.
class HudUnlock : public engine::Component {
public:
    void Construct(QuestsDataProvider& quests, MapLevelDataProvider& mapLevel);
    virtual bool IsActiveForMap(const std::string& mapId) const;

    RECORD_FROM(engine::Component, HudUnlock, missingDataBehavior, levelData)

protected:
    bool IsActiveHere() const;

private:
    bool IsQuestGiven(const std::string& id) const;
    bool IsQuestFinished(const std::string& id) const;

    LevelBehavior missingDataBehavior = LevelBehavior::Disable;  // for a map that levelData doesn't list
    engine::OrderedMap<std::string, PanelBehaviour> levelData;
    QuestsDataProvider* _quests = nullptr;
    MapLevelDataProvider* _mapLevel = nullptr;
};

// Shows or hides a panel.
class PanelStateController : public HudUnlock {
public:
    void UpdateState();

    RECORD_FROM(HudUnlock, PanelStateController, panelObject)

private:
    engine::Ref<engine::Object> panelObject;
};

// Shows the toolbox wherever the board can be sorted.
class ToolBoxPanelStateController final : public PanelStateController {
public:
    void Construct(IEntitySortingService& sorting) { _sorting = &sorting; }
    bool IsActiveForMap(const std::string& mapId) const override;

    RECORD_FROM(PanelStateController, ToolBoxPanelStateController)

private:
    IEntitySortingService* _sorting = nullptr;
};

// Makes the button of a counter available or not.
class CurrencyPanelStateController : public HudUnlock {
public:
    virtual void UpdateState();
    CurrencyViewModel& CurrencyView() const;
    game::ButtonType ButtonType() const { return buttonType; }

    RECORD_FROM(HudUnlock, CurrencyPanelStateController, currencyView, buttonType)

private:
    engine::Ref<CurrencyViewModel> currencyView;
    game::ButtonType buttonType = game::ButtonType::None;
};

}  // namespace game
