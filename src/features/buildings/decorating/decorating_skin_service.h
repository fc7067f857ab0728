#pragma once

#include <string>
#include <string_view>

#include "features/buildings/i_decorating_skin_service.h"

namespace game {

class IConfigManager;
class IDecoratingService;

// In dialogues, a neighbour has the same look as on the board.
class DecoratingSkinService final : public IDecoratingSkinService {
public:
    DecoratingSkinService(IConfigManager& configs, IDecoratingService& decorating)
        : _configs(configs), _decorating(decorating) {}

    std::string GetSkinIdForDialogue(std::string_view characterId) const override;

private:
    bool IsEquipped(std::string_view decorationId) const;

    IConfigManager& _configs;
    IDecoratingService& _decorating;
};

}  // namespace game
