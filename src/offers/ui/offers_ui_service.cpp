#include "offers/ui/offers_ui_service.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/scene/object.h"
#include "framework/commands/i_commands_processor.h"
#include "offers/house_part_trigger.h"
#include "offers/i_offers_service.h"
#include "offers/machine/offer_commands.h"
#include "offers/offer_popup_show_type.h"
#include "offers/processors/base_offer_processor.h"
#include "offers/ui/offer_ui_processors.h"
#include "offers/ui/windows/base_offer_window.h"
#include "save/config/i_config_manager.h"
#include "ui/sequence/actions/open_window_action.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/sequence/sequence_queue.h"
#include "ui/windows/ui_window_base.h"

namespace game {

using namespace engine;

void OffersUIService::Initialize() { _housePart.Initialize(); }

void OffersUIService::ShowOfferPopUp(const std::string& id, OfferType offerType, bool hideSwitchPanel) {
    const auto* config = _configs.Get<OfferCommonConfig>(id);
    if (!config) return LogError("Can't find offer config for " + id);
    ProcessorOf(*config).ShowOfferPopup(*config, offerType, hideSwitchPanel);
}

IOffersUIProcessor& OffersUIService::ProcessorOf(const OfferCommonConfig& config) const {
    for (const std::string& trigger : config.ActivationTriggers) {
        if (trigger == HousePartTrigger::kName) return _housePart;
        if (trigger == "TimeOutEnergyGenCollected") return _generator;
    }
    return _usual;
}

void OffersUIService::ShowOnTap(const OfferCommonConfig& config, bool hideSwitchPanel) {
    if (BaseOfferProcessor* offer = _offers->TryGetProcessor(config.Id))
        offer->RuntimeData.ShowType = OfferPopupShowType::Input;
    ShowOfferPopUp(config.Id, config.Type, hideSwitchPanel);
}

void OffersUIService::RegisterPopupOpen(const OfferCommonConfig& config) {
    const BaseOfferProcessor* offer = _offers->TryGetProcessor(config.Id);
    if (!offer) return LogError("Can't find offer config for " + config.Id);
    _commands.Execute(SetOfferShowedCommand{offer->SharedData()}).Forget();
    offer->SendOfferEvent("show", "");
}

bool OffersUIService::IsOfferWindowOpened(std::string_view id) const {
    auto shows = [id](const GameActionPtr& action) {
        const auto* opened = dynamic_cast<const OpenWindowAction*>(action.get());
        const auto* window = opened ? dynamic_cast<const BaseOfferWindow*>(opened->Window.Get()) : nullptr;
        return window && window->ID == id && window->Owner().IsActive() && !window->IsClosing;
    };
    return shows(_sequence.AutoQueue().CurrentAction()) || shows(_sequence.AdditionalQueue().CurrentAction()) ||
           std::ranges::any_of(_sequence.CurrentInputActions(), shows);
}

std::string_view OffersUIService::OfferIdOf(const UiWindowBase& window) const {
    const auto* own = dynamic_cast<const BaseOfferWindow*>(&window);
    return own ? own->ID : std::string_view();
}

bool OffersUIService::WasLeftBehind(const UiWindowBase& window) const { return game::WasLeftBehind(window); }

}  // namespace game
