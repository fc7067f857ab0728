#pragma once

#include <string>
#include <vector>

#include "engine/scene/template.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class ExpeditionsBookAnimator;
class ExpeditionsBookInfoViewModel;
class ExpeditionsBookItemViewModel;
class ExpeditionsBookViewModel;
class ExpeditionsDataProvider;
class GameUIViewModel;
class IConfigManager;
class ITimeService;
class LiveOpsDataProvider;
class UIViewFactory;
struct BaseLiveOpsData;
struct LiveOpsIslandColorMapLevelSettings;

// The row of cards: the island that runs, the next one, those played before, and room for more.
class ExpeditionsBookItemsViewModel final : public ViewModelBehaviour {
public:
    using Cards = std::vector<engine::Ref<ExpeditionsBookItemViewModel>>;

    void Construct(IConfigManager& configs, GameUIViewModel& gameUI, UIViewFactory& factory,
                   ExpeditionsDataProvider& expeditions, LiveOpsDataProvider& liveOps,
                   const LiveOpsIslandColorMapLevelSettings& settings, ITimeService& time);
    void Init(ExpeditionsBookViewModel& book, const std::string& selectedExpeditionId);
    const Cards& Items() const { return _items; }
    void OnItemClick(ExpeditionsBookItemViewModel& card);

    RECORD_FROM(ViewModelBehaviour, ExpeditionsBookItemsViewModel, _activeCard, _soonCard, _passedCard, _emptyCard,
                _content, _infoViewModel, _expeditionsBookAnimator)

private:
    void SpawnIslands();
    // Does nothing if the expedition's config no longer exists.
    void SpawnItem(const engine::TemplateRef& source, const BaseLiveOpsData* event, std::string expeditionId);
    void SpawnEmptyItems();
    void Select(ExpeditionsBookItemViewModel& card);

    engine::TemplateRef _activeCard, _soonCard, _passedCard, _emptyCard;
    engine::Ref<engine::Object> _content;
    engine::Ref<ExpeditionsBookInfoViewModel> _infoViewModel;
    engine::Ref<ExpeditionsBookAnimator> _expeditionsBookAnimator;

    IConfigManager* _configs = nullptr;
    GameUIViewModel* _gameUI = nullptr;
    UIViewFactory* _factory = nullptr;
    ExpeditionsDataProvider* _expeditions = nullptr;
    LiveOpsDataProvider* _liveOps = nullptr;
    const LiveOpsIslandColorMapLevelSettings* _settings = nullptr;
    ITimeService* _time = nullptr;
    engine::Ref<ExpeditionsBookViewModel> _book;
    engine::Ref<ExpeditionsBookItemViewModel> _selectedItem;
    Cards _items;  // in the order in which they are shown
};

}  // namespace game
