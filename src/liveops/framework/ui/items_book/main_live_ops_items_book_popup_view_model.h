/*
 * Declares the items book window, which keeps its rows between openings and remembers the event
 * they belong to. Construct stores the services and subscribes to activations; Init then runs at
 * each opening and needs those services.
 */
#pragma once

#include <functional>
#include <vector>

#include "engine/graphics/sprite_ref.h"
#include "engine/scene/template.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
class ScrollView;
}

namespace game {

class BaseChainItemViewModel;
class EventChainViewModel;
class IConfigManager;
class ExplorationRewardActions;
class IEventRouter;
class IMainLiveOpsItemBookService;
class IMainLiveOpsService;
class LiveOpsWindowCloser;

// The chains of a main event, with the gifts for what the player has found of them.
class MainLiveOpsItemsBookPopupViewModel final : public AnimatedWindowBase {
public:
    // The two arrow icons that each row receives: LastItem for the arrow that leads to the final
    // item of a chain, Common for the others.
    struct IconBetweenChainItems {
        engine::SpriteRef Common;
        engine::SpriteRef LastItem;
        RECORD(IconBetweenChainItems, Common, LastItem)
    };

    engine::Property<std::string> Title{this};  // a text's key

    void Construct(engine::Container& container, IMainLiveOpsService& mainLiveOps,
                   IMainLiveOpsItemBookService& itemBooks, ExplorationRewardActions& findRewards, IEventRouter& events,
                   IConfigManager& configs);
    // Called at each opening. The callback runs when the window begins to close.
    void Init(const std::string& liveOpsId, std::function<void()> onClose);

    BOUND(Title)
    RECORD_FROM(AnimatedWindowBase, MainLiveOpsItemsBookPopupViewModel, _itemsScrollView, _contentItemTemplate,
                _iconBetweenChainItems, _windowCloser)

private:
    void OnBeforeClose() override;
    // The subscription's callback captures this window, so it has to end when the window is
    // destroyed.
    void OnDestroyed() override { _subscriptions.Dispose(); }
    void OnLiveOpsActivated(const std::string& liveOpsId);
    void ShowTitle();
    void CreateContent();
    // Destroys the rows and forgets the event, so that Init for the same id builds them again.
    void Clear();
    void CollectReward(BaseChainItemViewModel& item);

    engine::Ref<engine::ScrollView> _itemsScrollView;
    engine::TemplateRef _contentItemTemplate;
    IconBetweenChainItems _iconBetweenChainItems;
    engine::Ref<LiveOpsWindowCloser> _windowCloser;

    engine::Container* _container = nullptr;
    const IMainLiveOpsService* _mainLiveOps = nullptr;
    const IMainLiveOpsItemBookService* _itemBooks = nullptr;
    ExplorationRewardActions* _findRewards = nullptr;
    const IConfigManager* _configs = nullptr;
    std::string _liveOpsId;  // the event that the content was built for
    // One row per chain, in the order in which the items book service lists them.
    std::vector<engine::Ref<EventChainViewModel>> _items;
    // Replaced at each Init, so only the callback of the latest opening runs.
    std::function<void()> _closeAction;
    DisposableCollection _subscriptions;
};

}  // namespace game
