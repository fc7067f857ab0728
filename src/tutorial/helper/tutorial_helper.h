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

// Creates the hands, highlights and ghosts that tutorials show. They stay when a tutorial ends or the player travels,
// so the actions have to remove what they have created.
class TutorialHelper final : public engine::Component, public ITutorialHelper {
public:
    using Markers = std::vector<engine::Ref<TutorialMarker>>;

    Markers SpawnedUIMarkers;
    std::vector<engine::Ref<TutorialUIHighlight>> SpawnedUIMasks;
    // What is drawn in front of the map's mask. Each is an IHighlightableView.
    std::vector<engine::Ref<engine::Component>> HighlightedViews;
    engine::Ref<TutorialEntityView> FakeView;
    engine::MaterialRef HighlightUIMaterial;
    engine::MaterialRef DefaultUIMaterial;

    void Construct(IConfigManager& configs, IEntityMap& map, engine::Container& container);

    // Helps authors to follow a tutorial step by step. Logged as errors, so that the lines stand out.
    void Log(std::string message, TutorialLogLevel logLevel) const;

    // ---- markers
    engine::Ref<TutorialMarker> ShowWorldMarker(engine::Object& target, engine::Vector2 offset, float angle) override;
    engine::Ref<TutorialMarker> ShowTempWorldMarker(engine::Object& target, engine::Vector2 offset,
                                                    float angle) override;
    engine::Ref<TutorialMarker> ShowUIMarker(engine::Object& target, engine::Vector2 offset, float angle);
    engine::Ref<TutorialMarker> ShowTempUIMarker(engine::Object& target, engine::Vector2 offset, float angle) override;
    void ShowTempDrag(const GameEntity& item, engine::Vector2Int to) override;
    void DestroyWorldMarker(const engine::Ref<TutorialMarker>& marker) override;
    // Whether a lesson shows a hand, on the board or in the interface.
    bool IsShowingHand() const;
    // Whether the point is so near to such a hand that the player may have meant what it shows.
    bool IsPointingNear(engine::Vector2 point) const;
    // Destroys the markers that fit, and removes them from the list, as well as those that are gone already.
    static void DestroyMarkers(Markers& markers, engine::FunctionRef<bool(const TutorialMarker&)> fits);

    // ---- dimming
    TutorialUIMask& UIForeground() const;
    TutorialUIMask& SetUIForeground(bool isActive);
    // Makes a hole in the dimming over the element. Throws std::out_of_range for SquareRounded.
    TutorialUIHighlight& CreateUIMask(engine::Object& parent, TutorialMaskVisual visualType, engine::Vector2 scale);
    // Draws a picture in front of the dimming, or behind it again.
    void SetHighlighted(engine::Graphic& picture, bool isHighlighted);
    // Removes the dimming with all its holes.
    void ClearHighlights();
    // The view stays bright until HideMapBlockersAction.
    void BringToFront(engine::Component& view);
    bool IsInFront(const engine::Component& view) const;
    void SendHighlightedViewsBack();

    // ---- demonstrations
    // Shows how the item is dragged from one cell to the other. The ghost is kept as the FakeView. A failure is logged.
    void SpawnView(std::string_view id, engine::Vector2Int position, engine::Vector2Int target);
    TutorialUIView& SpawnUIView(engine::Object& parent, engine::Vector3 startPosition, engine::Vector3 targetPosition,
                                std::string_view iconPath);

    RECORD_FROM(engine::Component, TutorialHelper, uiMaskForeground, HighlightUIMaterial, DefaultUIMaterial,
                _worldMarker, _uiMarker, circleHighlightTemplate, squareHighlightTemplate, _entityView, _uiView,
                _logLevel, _tempMarkerDuration)

private:
    // Shows a hand that the player has asked for. The last such hand disappears, and those of lessons are hidden.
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
    int _logLevel = 0;  // the sum of the TutorialLogLevels that are logged
    float _tempMarkerDuration = 0;

    engine::Ref<engine::Object> _askedFor;

    IConfigManager* _configs = nullptr;
    IEntityMap* _map = nullptr;
    engine::Container* _container = nullptr;
};

}  // namespace game
