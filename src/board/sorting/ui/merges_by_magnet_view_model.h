#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/tasks/task.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class IConfigManager;
enum class SortType;

// Asks the player before a magnet is used.
class MergesByMagnetViewModel : public AnimatedWindowBase {
public:
    engine::Property<std::string> OfferIcon{this};
    engine::Property<std::string> TargetIcon{this};

    void Construct(IConfigManager& configManager) { _configManager = &configManager; }
    // Returns true as soon as the player confirms; false when the window closes without that, or asks again.
    engine::Task<bool> RequestConfirmation(SortType sortType, std::string_view entityId);
    void OnConfirmButtonClicked();

    BOUND(OfferIcon, TargetIcon, OnConfirmButtonClicked)
    RECORD_FROM(AnimatedWindowBase, MergesByMagnetViewModel)

private:
    void OnWindowClose() override { Answer(false); }
    void Answer(bool isConfirmed);

    IConfigManager* _configManager = nullptr;
    std::optional<engine::TaskSource<bool>> _confirmation;
};

}  // namespace game
