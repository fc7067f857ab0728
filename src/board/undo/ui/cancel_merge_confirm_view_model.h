#pragma once

#include <string>
#include <string_view>

#include "ui/windows/animated_window_base.h"

namespace game {

class IConfigManager;
class IMergeService;

// Asks before the last merge is taken back. It goes by itself when that is no longer possible.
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
