#pragma once

#include "features/progression/quests/i_quest_guide.h"

namespace engine {
class Object;
}

namespace game {

class CameraRoot;
class ITutorialHelper;

class QuestGuide final : public IQuestGuide {
public:
    QuestGuide(CameraRoot& camera, ITutorialHelper& markers) : _camera(camera), _markers(markers) {}

    void FocusAndShowMarker(const GameEntity& entity) override;
    void FocusAndShowMarker(const Area& area) override;
    float DistanceFromFocus(const GameEntity& entity) const override;

private:
    void PointAt(engine::Object& target);

    CameraRoot& _camera;
    ITutorialHelper& _markers;
};

}  // namespace game
