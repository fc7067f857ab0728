#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/collections/function_ref.h"
#include "engine/graphics/material_ref.h"
#include "engine/scene/template.h"
#include "tutorial/i_tutorial_helper.h"

namespace engine {
class Graphic;
}

namespace game {

class GameEntityView;
class IConfigManager;
class IEntityMap;
class TutorialEntityView;
class TutorialUIHighlight;
class TutorialUIMask;
class TutorialUIView;

enum class TutorialLogLevel { Stage = 1, Actions = 2 };

enum class TutorialMaskVisual { Circle, Square, SquareRounded };
ENUM_NAMES(TutorialMaskVisual, Circle, Square, SquareRounded)

// Makes and keeps what tutorials show. Its lists outlive tutorials and travels: actions clean up what they have made.
class TutorialHelper final : public engine::Component, public ITutorialHelper {
public:
    using Markers = std::vector<engine::Ref<TutorialMarker>>;

    Markers SpawnedUIMarkers;
    std::vector<engine::Ref<TutorialUIHighlight>> SpawnedUIMasks;
    // In front of the map's mask. Each is an IHighlightableView.
    std::vector<engine::Ref<engine::Component>> HighlightedViews;
    engine::Ref<TutorialEntityView> FakeView;
    engine::MaterialRef HighlightUIMaterial;
    engine::MaterialRef DefaultUIMaterial;

    void Construct(IConfigManager& configs, IEntityMap& map, engine::Container& container);

    // For authors who follow a tutorial step by step: as an error, so that it stands out.
    void Log(std::string message, TutorialLogLevel logLevel) const;

    // ---- markers
    engine::Ref<TutorialMarker> ShowWorldMarker(engine::Object& target, engine::Vector2 offset, float angle) override;
    engine::Ref<TutorialMarker> ShowTempWorldMarker(engine::Object& target, engine::Vector2 offset,
                                                    float angle) override;
    engine::Ref<TutorialMarker> ShowUIMarker(engine::Object& target, engine::Vector2 offset, float angle);
    engine::Ref<TutorialMarker> ShowTempUIMarker(engine::Object& target, engine::Vector2 offset, float angle) override;
    void ShowTempDrag(const GameEntity& item, engine::Vector2Int to) override;
    void DestroyWorldMarker(const engine::Ref<TutorialMarker>& marker) override;
    // A lesson's, on the board or in the interface.
    bool IsShowingHand() const;
    // A finger that meant what such a hand shows may have come down there.
    bool IsPointingNear(engine::Vector2 point) const;
    // Ends those of a list that fit, and takes them off it together with all that are gone.
    static void DestroyMarkers(Markers& markers, engine::FunctionRef<bool(const TutorialMarker&)> fits);

    // ---- dimming
    TutorialUIMask& UIForeground() const;
    TutorialUIMask& SetUIForeground(bool isActive);
    // A cut-out over the element. Throws std::out_of_range for SquareRounded.
    TutorialUIHighlight& CreateUIMask(engine::Object& parent, TutorialMaskVisual visualType, engine::Vector2 scale);
    // Lifts a picture over the dimming, or puts it back.
    void SetHighlighted(engine::Graphic& picture, bool isHighlighted);
    // Ends all cut-outs and the dimming.
    void ClearHighlights();
    // Keeps a view bright until the map's blockers are lifted.
    void BringToFront(engine::Component& view);
    bool IsInFront(const engine::Component& view) const;
    void SendHighlightedViewsBack();

    // ---- demonstrations
    // A lesson's: a ghost of the item, dragged from cell to cell, as the FakeView. A failure is logged.
    void SpawnView(std::string_view id, engine::Vector2Int position, engine::Vector2Int target);
    TutorialUIView& SpawnUIView(engine::Object& parent, engine::Vector3 startPosition, engine::Vector3 targetPosition,
                                std::string_view iconPath);

    RECORD_FROM(engine::Component, TutorialHelper, uiMaskForeground, HighlightUIMaterial, DefaultUIMaterial,
                _worldMarker, _uiMarker, circleHighlightTemplate, squareHighlightTemplate, _entityView, _uiView,
                _logLevel, _tempMarkerDuration)

private:
    // What the player has asked for: the last such hand ends, and those of lessons wait.
    void ShowAlone(engine::Object& hand, float seconds);
    // Null if it fails.
    TutorialEntityView* MakeDrag(std::string_view id, engine::Vector2Int position, engine::Vector2Int target);
    GameEntityView& SpawnFakeView(std::string_view id, engine::Vector2Int position);
    engine::Vector3 WorldOf(engine::Vector2Int cell) const;

    engine::Ref<TutorialUIMask> uiMaskForeground;
    engine::TemplateRef _worldMarker;
    engine::TemplateRef _uiMarker;
    engine::TemplateRef circleHighlightTemplate;
    engine::TemplateRef squareHighlightTemplate;
    engine::TemplateRef _entityView;
    engine::TemplateRef _uiView;
    int _logLevel = 0;  // the sum of the TutorialLogLevels that are written
    float _tempMarkerDuration = 0;

    engine::Ref<engine::Object> _askedFor;

    IConfigManager* _configs = nullptr;
    IEntityMap* _map = nullptr;
    engine::Container* _container = nullptr;
};

}  // namespace game
