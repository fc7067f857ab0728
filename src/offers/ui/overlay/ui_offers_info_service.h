#pragma once

#include <string_view>
#include <vector>

#include "engine/math/vector.h"
#include "engine/scene/ref.h"

namespace game {

class IUiManager;
class OfferInfoController;
class WindowOfferInfoViewModel;

// Keeps the only overlay directly above the topmost window that uses it.
class UIOffersInfoService {
public:
    explicit UIOffersInfoService(IUiManager& windows) : _windows(windows) {}

    void OnWindowOpen(OfferInfoController& handle);
    void OnWindowClose(OfferInfoController& handle);
    // Sets the counters for this window, even if it isn't the topmost.
    void SetupBasicInfoData(const OfferInfoController& handle);
    void UpdatePanel(std::string_view currencyId);
    static int GetSortingOrder(const OfferInfoController& handle);

private:
    void SetUp(OfferInfoController& handle);

    IUiManager& _windows;
    std::vector<engine::Ref<OfferInfoController>> _activeOffers;  // in the order of opening
    engine::Ref<WindowOfferInfoViewModel> _offerInfo;             // null while no window uses it
};

}  // namespace game
