#pragma once

#include <string>
#include <string_view>

#include "ui/windows/animated_window_base.h"

namespace game {

class IConfigManager;
class IMergeService;

// Asks the player before the last merge is undone. It closes by itself when that isn't possible any more.
class CancelMergeConfirmViewModel : public AnimatedWindowBase, public engine::IUpdated {
public:
    std::string BaseEntitySprite;
    std::string MergedEntitySprite;
    int BaseEntityCount = 0;
    int MergedEntityCount = 0;

    void Construct(IConfigManager& configManager, IMergeService& mergeService);
    void SetData(std::string_view baseEntityID, std::string_view mergedEntityID, int baseEntityCount,
                 int mergedEntityCount);
    void Confirm();

    BOUND(BaseEntitySprite, MergedEntitySprite, BaseEntityCount, MergedEntityCount, Confirm)
    RECORD_FROM(AnimatedWindowBase, CancelMergeConfirmViewModel)

private:
    void OnUpdate() override;

    IConfigManager* _configManager = nullptr;
    IMergeService* _mergeService = nullptr;
};

}  // namespace game
