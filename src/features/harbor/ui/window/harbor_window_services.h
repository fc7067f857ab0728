#pragma once

namespace game {

class CurrencyService;
class HarborService;
class IConfigManager;
class IEntitySearchService;
class IShopWindows;
class IUiManager;
class IWallet;
class UIAnimationsManager;

// What the panels, rows and slots of the harbor's window work with.
struct HarborWindowServices {
    HarborService& Harbor;
    IConfigManager& Configs;
    IWallet& Wallet;
    CurrencyService& Currencies;
    IUiManager& Windows;
    IShopWindows& Shops;
    IEntitySearchService& Search;
    UIAnimationsManager& Flights;
};

}  // namespace game
