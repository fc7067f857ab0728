#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/tasks/task.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class IConfigManager;
enum class SortType;

// Asks before a magnet is used up.
class MergesByMagnetViewModel : public AnimatedWindowBase {
public:
    engine::Property<std::string> OfferIcon{this};
    engine::Property<std::string> TargetIcon{this};

    void Construct(IConfigManager& configManager) { _configManager = &configManager; }
    // True at once when the player confirms; false when the window has closed otherwise, or is asked anew.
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
