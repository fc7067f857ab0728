#pragma once

#include <string>

#include "engine/scene/ref.h"
#include "features/buildings/decorating/decoration.h"
#include "features/buildings/decorating/ui/window/decoration_choose_view_model.h"

namespace engine {
class ScrollView;
}

namespace game {

class AudioService;
class CameraRoot;
class DecoratingMapService;
class DecorationWindowViewModel;
class IConfigManager;
class IDecoratingService;
class PreviewPanelAnimator;
struct VisualSystemSettings;

// The page with the looks of one group. A tap on a look chooses it at once.
class DecorationGroupViewModel final : public DecorationSlots {
public:
    engine::Event<> Equipped;

    void Construct(CameraRoot& camera, IDecoratingService& decorating, const VisualSystemSettings& visuals,
                   DecoratingMapService& map, AudioService& audio, IConfigManager& configs);

    void UpdateUI(const DecorationGroup& group);
    // Moves the camera to the group's place, if it is on the map.
    void FocusDecoration();

    BOUND(FocusDecoration)
    RECORD_FROM(DecorationSlots, DecorationGroupViewModel, _window, _preview, _strip)

private:
    void OnSlotSelected(const std::string& decorationId) override;
    void Fill(DecorationChooseViewModel& item, const Decoration& decoration);
    void Select(DecorationChooseViewModel& item, bool isSelected) const;
    // Scrolls to the first new look, or else to the chosen one.
    void BringNewsIntoSight();
    void PlaySelectionSound() const;

    engine::Ref<DecorationWindowViewModel> _window;
    engine::Ref<PreviewPanelAnimator> _preview;
    engine::Ref<engine::ScrollView> _strip;

    CameraRoot* _camera = nullptr;
    IDecoratingService* _decorating = nullptr;
    const VisualSystemSettings* _visuals = nullptr;
    DecoratingMapService* _map = nullptr;
    AudioService* _audio = nullptr;
    IConfigManager* _configs = nullptr;
    DecorationGroup _group;  // its looks have the order of the tiles
};

}  // namespace game
