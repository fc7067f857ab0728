#pragma once

#include <span>
#include <string>

#include "engine/scene/component.h"
#include "engine/scene/template.h"

namespace game {

class IConfigManager;
class IWallet;
class UIViewFactory;

// What the player has of each resource of a price, below its own object.
class PriceList final : public engine::Component {
public:
    void Construct(const UIViewFactory& factory, const IConfigManager& configs, const IWallet& wallet) {
        _factory = &factory;
        _configs = &configs;
        _wallet = &wallet;
    }

    // In place of what it showed before.
    void Show(std::span<const std::string> ids, std::span<const int> amounts);

    RECORD_FROM(engine::Component, PriceList, _itemTemplate)

private:
    engine::TemplateRef _itemTemplate;

    const UIViewFactory* _factory = nullptr;
    const IConfigManager* _configs = nullptr;
    const IWallet* _wallet = nullptr;
};

}  // namespace game
