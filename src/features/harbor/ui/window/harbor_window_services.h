#pragma once

namespace game {

class CurrencyService;
class HarborService;
class IConfigManager;
class IEntitySearchService;
class IUiManager;
class IWallet;
class ShopHelperViewModel;
class UIAnimationsManager;

// What the panels, rows and slots of the harbor's window work with.
struct HarborWindowServices {
    HarborService& Harbor;
    IConfigManager& Configs;
    IWallet& Wallet;
    CurrencyService& Currencies;
    IUiManager& Windows;
    ShopHelperViewModel& ShopHelper;
    IEntitySearchService& Search;
    UIAnimationsManager& Flights;
};

}  // namespace game
