/*
 * Turns mailbox operations into server calls and unpacks the answers. Reading and claiming share
 * RequestFor, which reduces the mails to their ids, so the other fields that a caller passes have
 * no effect.
 */
#include "net/facades/flow_mail_service.h"

namespace game {

using namespace engine;

namespace {

DtoReadMails::Request RequestFor(const std::vector<DtoMail>& mails) {
    DtoReadMails::Request request;
    for (const DtoMail& mail : mails) request.MailIds.push_back(mail.Id);
    return request;
}

}  // namespace

Task<std::vector<DtoMail>> FlowMailService::GetMails() {
    DtoGetMails::Response response = co_await Execute(NoFields(), ServiceClient.GetMailsAsync);
    co_return std::move(response.Mails);
}

Task<> FlowMailService::ReadMails(std::vector<DtoMail> mails) {
    co_await Execute(RequestFor(mails), ServiceClient.ReadMailsAsync);
}

Task<RewardEntries> FlowMailService::ClaimMailsReward(std::vector<DtoMail> mails) {
    DtoClaimMails::Response response = co_await Execute(RequestFor(mails), ServiceClient.ClaimMailsAsync);
    RewardEntries rewards;
    // Goes by the server's list and not by the mails passed in, so a mail that wasn't claimed adds
    // nothing. Entries aren't merged: two mails with 50 of the same currency give two entries of
    // 50.
    for (const DtoMail& mail : response.ClaimedMails) {
        if (!mail.Reward) continue;
        for (const auto& [id, count] : mail.Reward->Currency) rewards.emplace_back(id, static_cast<int>(count));
    }
    co_return rewards;
}

Task<> FlowMailService::RemoveAllReadMails() { co_await Execute(NoFields(), ServiceClient.RemoveAllReadMailsAsync); }

}  // namespace game
