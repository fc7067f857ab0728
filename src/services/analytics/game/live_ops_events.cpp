/*
 * Reports live ops, the lottery and other timed events, and offers. Several overloads send the
 * same event name with different sets of keys, so the chosen overload decides which details an
 * event has. Launch dates are cut to the day, and lists mostly become joined texts. Details that
 * exist only after a spin come in an optional value, and their keys stay in the event when it is
 * absent.
 */
#include <algorithm>

#include "engine/json/json.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "offers/offer_popup_show_type.h"
#include "services/analytics/analytics_service.h"
#include "services/analytics/game/analytics_values.h"

using namespace engine;

namespace game {

using namespace analytics;

namespace {

const char* WheelName(int wheelId) {
    constexpr const char* kNames[] = {"bronze", "silver", "gold", "endless_gold"};
    // The size is taken as a signed number, so the comparison with the int id has no mixed signs.
    // Id 0 gives "bronze" and 3 gives "endless_gold", while -1 or 4 is logged and gives "Unknown".
    if (wheelId >= 0 && wheelId < std::ssize(kNames)) return kNames[wheelId];
    LogError(Format("Lottery string wheel id for wheel id {0} not found", wheelId));
    return "Unknown";
}

// The trigger ids matter only for the initial show, where they are joined into one text. The other
// listed types give a fixed word and ignore the ids.
Json OfferTrigger(OfferPopupShowType showType, std::span<const std::string> triggerIds) {
    switch (showType) {
        case OfferPopupShowType::Initial: return Listed(triggerIds);
        case OfferPopupShowType::Start: return "game_start";
        case OfferPopupShowType::Input: return "tap";
        case OfferPopupShowType::LastShow: return "last_show";
        case OfferPopupShowType::ReachedMinValue: return "min_value";
        case OfferPopupShowType::ReachedMaxValue: return "max_value";
    }
    // A show type outside the cases is sent as a null value, not as a text.
    return nullptr;
}

}  // namespace

void AnalyticsService::SendLiveOpsEvent(Text id, Text result, Text source, int secondsLeft, Date launchDate) {
    // This short form has no trigger or level keys at all, which differs from sending them empty.
    Send("live_ops", {{"id", id},
                      {"result", result},
                      {"source", source},
                      {"time_left", secondsLeft},
                      {"start_date", Day(launchDate)}});
}

void AnalyticsService::SendLiveOpsEvent(Text id, Text result, Text source, int secondsLeft, Text trigger, int level,
                                        Date launchDate) {
    Send("live_ops", {{"id", id},
                      {"result", result},
                      {"source", source},
                      {"time_left", secondsLeft},
                      {"trigger", trigger},
                      {"level", level},
                      {"start_date", Day(launchDate)}});
}

void AnalyticsService::SendLiveOpsPointsEvent(Text id, Text result, Text source, int secondsLeft, int points,
                                              Text trigger, int level, Date launchDate) {
    // Points have a key of their own, so this event can be told from the other live_ops events by
    // its keys even when the points are 0.
    Send("live_ops", {{"id", id},
                      {"result", result},
                      {"source", source},
                      {"time_left", secondsLeft},
                      {"points", points},
                      {"trigger", trigger},
                      {"level", level},
                      {"start_date", Day(launchDate)}});
}

void AnalyticsService::SendLiveOpsRewardEvent(Text id, Text result, Text source, int secondsLeft, Text rewardId,
                                              int rewardAmount, Text trigger, int level, Date launchDate) {
    // The single reward is wrapped in arrays of one element so that both overloads build the event
    // in one place. These temporaries live until the call returns, which is long enough for the
    // spans made from them.
    SendLiveOpsRewardEvent(id, result, source, secondsLeft, std::array{std::string(rewardId)}, std::array{rewardAmount},
                           trigger, level, launchDate);
}

void AnalyticsService::SendLiveOpsRewardEvent(Text id, Text result, Text source, int secondsLeft, Ids rewardIds,
                                              Amounts rewardAmounts, Text trigger, int level, Date launchDate) {
    // Rewards use ", " between the pairs instead of the usual slash, so 5 coins and 2 gems give
    // "coins:5, gems:2". If the lists differ in length, the extra entries of the longer one aren't
    // sent.
    Send("live_ops", {{"id", id},
                      {"result", result},
                      {"source", source},
                      {"time_left", secondsLeft},
                      {"reward", Paired(rewardIds, rewardAmounts, ", ")},
                      {"trigger", trigger},
                      {"level", level},
                      {"start_date", Day(launchDate)}});
}

void AnalyticsService::SendLotteryEvent(Text action, int secondsLeft, int tokensLeft, int spinCount, Date launchDate,
                                        int wheelId, const std::optional<LotterySpin>& spin) {
    // A spin may come without segments, so a spin alone isn't enough to write them. With 3 left of
    // 8 the text is "3/8", and without a total it is empty.
    bool hasSegments = spin && !spin->TotalSegments.empty();
    // Without a spin the three reward values are default Json values, so they can't be mistaken
    // for a reward with an empty id or a count of 0. The wheel name is looked up for every action,
    // so an id outside the known wheels logs an error even when there is no spin.
    Send("lo_lottery_action",
         {{"action", action},
          {"time_left", secondsLeft},
          {"tokens_left", tokensLeft},
          {"reward_id", spin ? spin->RewardId : Json()},
          {"reward_cnt", spin ? spin->RewardCount : Json()},
          {"reward_type", spin ? spin->RewardType : Json()},
          {"spin_count", spinCount},
          {"start_date", Day(launchDate)},
          {"wheel_id", WheelName(wheelId)},
          {"segments", hasSegments ? Format("{0}/{1}", spin->LeftSegments, spin->TotalSegments) : ""}});
}

void AnalyticsService::SendTwistedParkAction(Ids areaIds, Text action, int healedCount, int healedCurrent,
                                             int generatorsCount, Date launchDate) {
    // Several areas share one event, with their ids joined by slashes.
    Send("twisted_park_action", {{"territory_id", Listed(areaIds)},
                                 {"action", action},
                                 {"healed_territory_count", healedCount},
                                 {"healed_territory_current", healedCurrent},
                                 {"generators_count", generatorsCount},
                                 {"start_date", Day(launchDate)}});
}

// pathNumber counts from 1.
void AnalyticsService::SendPelkoShowAction(Text action, Text itemId, int fuel, int pathNumber, int pathPointsTotal,
                                           int pathPoints, int secondsLeft, Text eventId, Date launchDate) {
    // An event that is already over can give negative seconds, which are sent as 0: -5 becomes 0,
    // while 90 stays 90.
    Send("pelko_show", {{"action", action},
                        {"item_id", itemId},
                        {"fuel_charge", fuel},
                        {"path_number", pathNumber + 1},
                        {"path_points_total", pathPointsTotal + 1},
                        {"path_points", pathPoints + 1},
                        {"time_left", std::max(secondsLeft, 0)},
                        {"event_id", eventId},
                        {"start_date", Day(launchDate)}});
}

void AnalyticsService::SendDovoredoVaruAction(Text action, int bestScore, int level, Rewards rewards, Date launchDate,
                                              const std::optional<LuckSpin>& spin) {
    // Without a spin, the slots, both flags and the multiplier are sent as empty texts, unlike the
    // lottery, which uses default Json values for its rewards. Wrapping the flags in Json gives
    // both branches one type and keeps them true or false. A multiplier of 3 is sent as "x3".
    Send("brindles_luck", {{"action", action},
                           {"best_score", bestScore},
                           {"level", level},
                           {"reward", Paired(rewards)},
                           {"slots", spin ? Listed(spin->Slots) : ""},
                           {"is_free", spin ? Json(spin->IsFree) : ""},
                           {"is_auto", spin ? Json(spin->IsAuto) : ""},
                           {"multiplier", spin ? Format("x{0}", spin->Multiplier) : ""},
                           {"start_date", Day(launchDate)}});
}

void AnalyticsService::SendDovoredoVaruCurrencyChanged(Text currencyName, int delta, Date launchDate) {
    Send("brindle_currency", {{"currency_name", currencyName}, {"value", delta}, {"start_date", Day(launchDate)}});
}

void AnalyticsService::SendEntityOfferEvent(Text offerId, Text offerType, Text action, Ids rewardIds,
                                            Amounts rewardAmounts) {
    // The rewards are sent as real Json lists here, not as joined texts, so an id that contains a
    // slash stays whole. Ids and amounts still match only by position.
    Send("flying_offer", {{"offer_id", offerId},
                          {"offer_type", offerType},
                          {"action_type", action},
                          {"reward_ids", Json::List(rewardIds.begin(), rewardIds.end())},
                          {"reward_count", Json::List(rewardAmounts.begin(), rewardAmounts.end())}});
}

void AnalyticsService::SendOfferEvent(Text offerId, Text offerType, Text result) {
    // This form is for results without purchase details, so the trigger, purchase id, time and
    // value keys are left out.
    Send("paid_offer", {{"id", offerId}, {"offer_type", offerType}, {"result", result}});
}

void AnalyticsService::SendOfferEvent(Text offerId, Text offerType, Ids triggerIds, Text result, Text purchaseId,
                                      float secondsLeft, OfferPopupShowType showType, int contentValue) {
    // The cast drops the fraction of the seconds, so 59.9 is sent as 59. Unlike in
    // SendPelkoShowAction, a negative time isn't raised to 0.
    Send("paid_offer", {{"id", offerId},
                        {"offer_type", offerType},
                        {"trigger", OfferTrigger(showType, triggerIds)},
                        {"result", result},
                        {"purchase_id", purchaseId},
                        {"time_left", static_cast<int>(secondsLeft)},
                        {"value_on_buy", contentValue}});
}

}  // namespace game
