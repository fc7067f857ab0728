#pragma once

#include "ui/entity/hosts/entity_view_ui.h"

namespace game {

class AreaBlockingResourceSourceBubbleBaseViewModel;
class CameraRoot;
class GameUIViewModel;
class IEntitySearchService;

// Over a totem or a wishing post: whether its price is at hand, the price itself, then what it has made. One bubble
// fades out before the next one comes, so a change of state takes a moment.
class RandomResourceSourceViewUI final : public EntityViewUI {
public:
    struct BubblesData {
        BubbleData Idle, Ready, OnTapIdle;
        RECORD(BubblesData, Idle, Ready, OnTapIdle)
    };
    BubblesData Bubbles;
    RECORD_FROM(EntityViewUI, RandomResourceSourceViewUI, Bubbles)

    void Construct(CameraRoot& camera, IEntitySearchService& search, GameUIViewModel& gameUI);

    // The panel with the price, in place of the idle bubble.
    void ShowOnTap();
    void HideOnTap();
    // From the tap until the panel has come.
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
    // The old bubble fades out; what the state asks for by then takes its place.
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
    bool _isUsed = false;  // the panel's button
    engine::Ref<AreaBlockingResourceSourceBubbleBaseViewModel> _bubble;
};

}  // namespace game
