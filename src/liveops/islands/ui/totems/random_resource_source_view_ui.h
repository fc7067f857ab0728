#pragma once

#include "ui/entity/hosts/entity_view_ui.h"

namespace game {

class AreaBlockingResourceSourceBubbleBaseViewModel;
class CameraRoot;
class GameUIViewModel;
class IEntitySearchService;

// The bubbles over a totem or a wishing post: whether the player has its price, the price itself, or what it has made.
// A bubble fades out before the next one appears, so a change of state takes a moment.
class RandomResourceSourceViewUI final : public EntityViewUI {
public:
    struct BubblesData {
        BubbleData Idle, Ready, OnTapIdle;
        RECORD(BubblesData, Idle, Ready, OnTapIdle)
    };
    BubblesData Bubbles;
    RECORD_FROM(EntityViewUI, RandomResourceSourceViewUI, Bubbles)

    void Construct(CameraRoot& camera, IEntitySearchService& search, GameUIViewModel& gameUI);

    // Shows the panel with the price, instead of the idle bubble.
    void ShowOnTap();
    void HideOnTap();
    // True between the tap and the moment when the panel has appeared.
    bool IsShowing() const { return _isShowing; }

    void Clear() override;

private:
    enum class State { None, Idle, Tap, Ready };

    void OnInit() override;
    void UpdateState() override;
    void CreateStateUI() override;
    void DestroyStateUI() override;
    void OnCleanup() override;

    State DeriveState() const;
    // Fades the old bubble out. When it is gone, a new one for the state at that time appears.
    void ReplaceBubble();
    void OnBubbleGone();
    template <class T>
    T& Open(const engine::TemplateRef& source, engine::Object& parent, const BubbleData& placement);
    void ShowIdleBubble();
    void ShowPanel();
    void ShowReadyBubble();

    bool HasResources() const;
    void CountResources();
    void CountResourcesWith(const Entities& changed);
    engine::Task<> Use();
    void Search(const std::string& itemId);

    CameraRoot* _camera = nullptr;
    IEntitySearchService* _search = nullptr;
    GameUIViewModel* _gameUI = nullptr;

    State _state = State::None;
    bool _hasResources = false;
    bool _isShowing = false;
    bool _isFading = false;
    bool _isUsed = false;  // the player has tapped the panel's button
    engine::Ref<AreaBlockingResourceSourceBubbleBaseViewModel> _bubble;
};

}  // namespace game
