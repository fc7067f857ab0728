#pragma once

#include <string>
#include <vector>

#include "engine/motion/tween.h"
#include "engine/tasks/task.h"
#include "features/progression/items_book/ui/book_content_item_view_model.h"
#include "features/progression/items_book/ui/book_tab_item_view_model.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
class Container;
class ScrollView;
}  // namespace engine

namespace game {

class EntityChainService;
class ExplorationRewardActions;
class PlayerDataProvider;

// The merge chains of the loaded map, a tab for each book, with a gift on every new find. It keeps what it has built
// until the player is on another map.
class ItemsBookPopupViewModel final : public AnimatedWindowBase, public engine::IUpdated {
public:
    enum class ScrollToRewardOption { None, Instant, Animated };

    engine::Property<bool> IsEmptyChainsTabSelected{this};
    engine::Property<std::string> TabTitle{this};  // a text's key

    void Construct(engine::Container& container, ExplorationRewardActions& findRewards, ItemBookService& book,
                   EntityChainService& chains, PlayerDataProvider& player);
    // Called at each opening.
    void Init();
    // Throws for an id that is no book of this map.
    void SelectTab(std::string_view tabId, ScrollToRewardOption scrollOption);
    void OnUpdate() override;

    BOUND(IsEmptyChainsTabSelected, TabTitle)
    RECORD_FROM(AnimatedWindowBase, ItemsBookPopupViewModel, _tabItemTemplate, _tabItemsRoot, _itemsScrollView,
                _contentItemTemplate, _detailedContentItemTemplate, _iconsBetweenChainItems,
                _tabsToHighlightLastEntityInChain, _scrollToRewardSpeed, createAllTabsOnStart, _tabItemsSettings)

private:
    static constexpr int kInstantiatesPerFrame = 2;

    struct Tab {
        engine::Ref<BookTabItemViewModel> View;
        std::vector<const EntityChainConfig*> Chains;
        std::vector<engine::Ref<BookContentItemViewModel>> Content;  // for the chains that have been built so far
        engine::Vector2 ScrollPosition{0, 1};

        bool IsBuilt() const { return Content.size() == Chains.size(); }
    };

    void Create();
    void CreateContentItem(Tab& tab);
    void ShowSelectedTab();
    void ScrollToReward();
    void UpdateMarkers();
    engine::Task<> CollectReward(engine::Ref<BookContentItemViewModel> content,
                                 engine::Ref<BaseChainItemViewModel> item);

    engine::TemplateRef _tabItemTemplate;
    engine::Ref<engine::Object> _tabItemsRoot;
    engine::Ref<engine::ScrollView> _itemsScrollView;
    engine::TemplateRef _contentItemTemplate;
    engine::TemplateRef _detailedContentItemTemplate;
    std::vector<IconBetweenChainItems> _iconsBetweenChainItems;  // by the books' TabId, with one for "Default"
    std::vector<std::string> _tabsToHighlightLastEntityInChain;
    float _scrollToRewardSpeed = 3;
    bool createAllTabsOnStart = false;
    std::vector<TabItemSettings> _tabItemsSettings;  // by the books' Id, with one for "Default"

    engine::Container* _container = nullptr;
    ExplorationRewardActions* _findRewards = nullptr;
    const ItemBookService* _book = nullptr;
    const EntityChainService* _chains = nullptr;
    const PlayerDataProvider* _player = nullptr;
    std::string _currentLevelId;
    std::vector<Tab> _tabs;
    Tab* _selectedTab = nullptr;
    bool _isSelectedTabShown = false;
    ScrollToRewardOption _scrollOption = ScrollToRewardOption::None;
    engine::Tween _scrollToRewardTween;
};

}  // namespace game
