#pragma once

#include <functional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/math/vector.h"
#include "engine/scene/component.h"

namespace game {

class AnimatedWindowBase;
class UIOffersInfoService;

// What the overlay shows above a window.
struct OfferInfoData {
    bool CloseOnFocus = false;               // the window closes together with the one above it
    bool ShowCurrenciesDynamically = false;  // also shows the counters of the currencies that the window contains
    bool ShowWorkers = false;
    bool ShowEnergy = false;
    bool ShowWands = false;
    bool ShowSoft = false;
    bool ShowHard = false;
    bool ShowOffersPanel = false;
    bool ShowCloseButton = false;

    RECORD(OfferInfoData, CloseOnFocus, ShowCurrenciesDynamically, ShowWorkers, ShowEnergy, ShowWands, ShowSoft,
           ShowHard, ShowOffersPanel, ShowCloseButton)
};

// Connects a window with the overlay. It stands beside the window and its canvas.
class OfferInfoController final : public engine::Component {
public:
    OfferInfoData InfoData;

    void Construct(UIOffersInfoService& service) { _service = &service; }
    // Without tryClose, the overlay's close button simply closes the window.
    void Setup(std::function<bool()> tryClose) { _tryClose = std::move(tryClose); }

    AnimatedWindowBase& Window() const;
    int SortingOrder() const;
    // Whether the window contains this currency, and wants its counter to be shown.
    bool Matches(std::string_view currencyId) const;

    void Open();
    void SetResources(std::span<const std::string> ids);
    void SetResources(const std::string& id) { SetResources(std::span(&id, 1)); }
    void Close();

    void HandleClose() const;
    bool HandleTryClose() const;

    RECORD_FROM(engine::Component, OfferInfoController, InfoData)

private:
    UIOffersInfoService* _service = nullptr;
    std::vector<std::string> _rewardIds;
    std::function<bool()> _tryClose;
};

}  // namespace game
