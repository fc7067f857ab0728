#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/collections/ordered_map.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class NewGoodsItemViewModel;
struct GoodsConfig;

// A neighbour presents the recipe that his house has earned.
class NewGoodsUnlockedRewardPopupViewModel : public AnimatedWindowBase {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<std::string> Name{this};  // a text's key

    // For an unknown character it shows the first one.
    void Init(const std::string& characterId, const GoodsConfig& goods);

    BOUND(Icon, Name)
    RECORD_FROM(AnimatedWindowBase, NewGoodsUnlockedRewardPopupViewModel, _characters, _item)

private:
    engine::OrderedMap<std::string, engine::Ref<engine::Object>> _characters;
    engine::Ref<NewGoodsItemViewModel> _item;
};

}  // namespace game
