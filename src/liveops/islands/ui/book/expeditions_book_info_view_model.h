/*
 * Holds what the book's page binds to: the island's texts and icons, its state and time left, its
 * main chain, and a coloured status label. Values flow from the selected card through
 * SetExpedition into the properties, and the travel button leads back out to the map loading
 * service.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/binding/observable_list.h"
#include "engine/math/color.h"
#include "engine/time/time_span.h"
#include "liveops/islands/ui/book/expeditions_book_item_view_model.h"
#include "ui/view_models/view_model.h"

namespace game {

class ExpeditionsBookViewModel;
class ExpeditionsDataProvider;
class IConfigManager;
class IMapLoadingQueueService;
class LiveOpsIslandProcessor;
class LiveOpsIslandsService;
class UiWindowBase;

// One item of the shown island's main chain.
class ExpeditionsBookChainItemViewModel final : public ViewModel {
public:
    engine::Property<std::string> EntityID{this};
    engine::Property<std::string> Icon{this};
    // Taken from the player's record when the page is filled; OnUpdate doesn't refresh it.
    engine::Property<bool> IsExplored{this};

    BOUND(EntityID, Icon, IsExplored)
    RECORD_FROM(ViewModel, ExpeditionsBookChainItemViewModel)
};

// Whether the island is open, to come or over, on a label of that colour.
class ExpeditionsBookStatusViewModel final : public ViewModelBehaviour {
public:
    struct ExpeditionsBookStatusViewData {
        ExpeditionsBookItemState State{};
        engine::Color BackgroundColor;
        engine::Color LabelColor;
        std::string Label;
        RECORD(ExpeditionsBookStatusViewData, State, BackgroundColor, LabelColor, Label)
    };

    engine::Property<engine::Color> BackgroundColor{this}, LabelColor{this};
    engine::Property<std::string> Label{this};

    // A plain getter and not a Property, so SetState has to announce the change itself.
    ExpeditionsBookItemState State() const { return _state; }
    void SetState(ExpeditionsBookItemState state);

    BOUND(State, BackgroundColor, LabelColor, Label)
    RECORD_FROM(ViewModelBehaviour, ExpeditionsBookStatusViewModel, _viewData)

private:
    // The first entry with the wanted State gives the look.
    std::vector<ExpeditionsBookStatusViewData> _viewData;
    // Because of this start value, SetState with None on a fresh label has no effect.
    ExpeditionsBookItemState _state = ExpeditionsBookItemState::None;
};

// The page about the selected island.
class ExpeditionsBookInfoViewModel final : public ViewModelBehaviour, public engine::IUpdated {
public:
    const game::ExpeditionConfig* ExpeditionConfig = nullptr;  // null when there is no island to show
    engine::Property<bool> HasExpedition{this};
    engine::Property<std::string> BackgroundIcon{this}, FinalRewardIcon{this}, Name{this}, Description{this};
    engine::Property<ExpeditionsBookItemState> State{this};
    // IsSoon and IsActive are derived from the card's state and are never both true. IsActive
    // stays as it was at selection, which lets OnUpdate notice that the island has closed since.
    engine::Property<bool> IsSoon{this}, IsActive{this}, IsCompleted{this};
    // Keeps its last value when no processor is found for _liveOpId.
    engine::Property<engine::TimeSpan> Timer{this};
    engine::ObservableList<ExpeditionsBookChainItemViewModel> Chain;

    void Construct(IMapLoadingQueueService& travel, IConfigManager& configs, LiveOpsIslandsService& islands,
                   ExpeditionsDataProvider& expeditions);
    // The window may be empty; the travel button then closes the book alone.
    void Init(engine::Ref<UiWindowBase> travelWindow) { _changeMapLevelPopup = std::move(travelWindow); }
    void SetExpedition(const ExpeditionsBookItemViewModel& card);
    // Resets the config and HasExpedition; the other properties keep their values.
    void Clear();
    void OnTravelButtonClicked();

    BOUND(HasExpedition, BackgroundIcon, FinalRewardIcon, Name, Description, State, IsSoon, IsActive, IsCompleted,
          Timer, Chain, OnTravelButtonClicked)
    RECORD_FROM(ViewModelBehaviour, ExpeditionsBookInfoViewModel, _popup)

private:
    void OnUpdate() override;
    void UpdateChain();

    engine::Ref<ExpeditionsBookViewModel> _popup;
    engine::Ref<UiWindowBase> _changeMapLevelPopup;
    std::string _liveOpId;  // the last selected card that had a live op
    // These four pointers are null until Construct and aren't owned by the page.
    IMapLoadingQueueService* _travel = nullptr;
    IConfigManager* _configs = nullptr;
    LiveOpsIslandsService* _islands = nullptr;
    ExpeditionsDataProvider* _expeditions = nullptr;
};

}  // namespace game
