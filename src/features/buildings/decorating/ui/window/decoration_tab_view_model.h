#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/binding/property.h"
#include "engine/events/event.h"
#include "engine/scene/ref.h"
#include "save/config/world/player_configs.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class AnalyticsService;
class DecorationGroupViewModel;
class DecorationGroupsViewModel;
class DecorationTabToggleViewModel;
class IDecoratingService;
struct DecorationGroup;

// The groups with one tag: either all of them in a grid, or a single one.
class DecorationTabViewModel final : public ViewModelBehaviour {
public:
    static constexpr int DeselectGroupIndex = -1;

    DecorationTag Tag{};
    engine::Ref<DecorationGroupViewModel> Group;
    engine::Event<> OnTabStateChanged;

    engine::Property<bool> IsSelected{this};
    engine::Property<bool> ShowAll{this};
    engine::Property<bool> CanSelectPreviousGroup{this};
    engine::Property<bool> CanSelectNextGroup{this};

    void Construct(IDecoratingService& decorating, AnalyticsService& analytics);

    // With an empty id it shows the grid.
    void UpdateUI(bool isSelected, std::string_view groupId);
    void ShowGrid();
    void SelectPreviousGroup() { TurnTo(NearestOpenGroup(-1)); }
    void SelectNextGroup() { TurnTo(NearestOpenGroup(1)); }

    // While the grid is shown, this is the tag's name.
    std::string GroupId() const;
    int CurrentPage() const { return _selectedIndex + 1; }
    int MaxPage() const { return static_cast<int>(Content().size()); }

    BOUND(IsSelected, ShowAll, CanSelectPreviousGroup, CanSelectNextGroup, ShowGrid, SelectPreviousGroup,
          SelectNextGroup)
    RECORD_FROM(ViewModelBehaviour, DecorationTabViewModel, Tag, Group, _toggle, _groups)

private:
    // Read anew at each call, because a travel loads the configs again.
    std::vector<const DecorationGroup*> Content() const;
    void SelectGroup(std::string_view groupId);
    void SelectGroup(int index);
    void TurnTo(int index);
    int NearestOpenGroup(int direction) const;
    void UpdateMark();

    engine::Ref<DecorationTabToggleViewModel> _toggle;
    engine::Ref<DecorationGroupsViewModel> _groups;

    IDecoratingService* _decorating = nullptr;
    AnalyticsService* _analytics = nullptr;
    int _selectedIndex = DeselectGroupIndex;
    bool _isInitialized = false;
};

}  // namespace game
