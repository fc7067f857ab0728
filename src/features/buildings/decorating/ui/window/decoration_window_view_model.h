#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/binding/property.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/scene/ref.h"
#include "save/config/world/player_configs.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class DecorationTabViewModel;
class DecorationWindowAnimator;
class IDecoratingService;
class MapLevelService;

// The window in which the player chooses looks for places and neighbours. There is a tab for each tag.
class DecorationWindowViewModel final : public AnimatedWindowBase {
public:
    engine::Property<int> Page{this};  // 0 while the grid is shown
    engine::Property<int> MaxPage{this};
    engine::Property<bool> ShowGroups{this};
    engine::Property<engine::SpriteRef> TabSprite{this};
    engine::Property<std::string> GroupName{this};

    void Construct(MapLevelService& mapLevels, IDecoratingService& decorating);

    // If there is no such group, it opens the tab for the player's map.
    void SelectTab(std::string_view groupId);
    void SelectTab(DecorationTag tag, std::string_view groupId);
    // Null until the window is opened for the first time.
    DecorationTabViewModel* CurrentTab() const;

    BOUND(Page, MaxPage, ShowGroups, TabSprite, GroupName)
    RECORD_FROM(AnimatedWindowBase, DecorationWindowViewModel, _tabs, _contentAnimator)

private:
    void OnBeforeClose() override;
    void OnTabStateChanged();

    std::vector<engine::Ref<DecorationTabViewModel>> _tabs;
    engine::Ref<DecorationWindowAnimator> _contentAnimator;

    MapLevelService* _mapLevels = nullptr;
    IDecoratingService* _decorating = nullptr;
    engine::Ref<DecorationTabViewModel> _currentTab;
};

}  // namespace game
