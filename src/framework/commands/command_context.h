#pragma once

namespace game {

class IConfigManager;
class IInventory;
namespace core {
class IWallet;
}

// What a handler gets besides its command. Most take their services in the constructor instead.
struct CommandContext {
    IConfigManager& Config;
    core::IWallet& Wallet;
    IInventory& Inventory;
};

class CommandContextResolver {
public:
    CommandContextResolver(IConfigManager& config, core::IWallet& wallet, IInventory& inventory)
        : _context{config, wallet, inventory} {}

    CommandContext Create() const { return _context; }

private:
    CommandContext _context;
};

}  // namespace game
