#pragma once

#include "framework/rewards/reward_entry.h"
#include "net/calls/grpc_service.h"
#include "net/protocol/channel.h"

namespace game {

// The player's mailbox. No feature shows it yet.
class IFlowMailService {
public:
    virtual ~IFlowMailService() = default;
    virtual engine::Task<std::vector<DtoMail>> GetMails() = 0;
    virtual engine::Task<> ReadMails(std::vector<DtoMail> mails) = 0;
    // The currencies of the mails that the server reports as claimed.
    virtual engine::Task<RewardEntries> ClaimMailsReward(std::vector<DtoMail> mails) = 0;
    virtual engine::Task<> RemoveAllReadMails() = 0;
};

class FlowMailService final : public GrpcService<MailServiceClient>, public IFlowMailService {
public:
    using GrpcService::GrpcService;
    engine::Task<std::vector<DtoMail>> GetMails() override;
    engine::Task<> ReadMails(std::vector<DtoMail> mails) override;
    engine::Task<RewardEntries> ClaimMailsReward(std::vector<DtoMail> mails) override;
    engine::Task<> RemoveAllReadMails() override;
};

}  // namespace game
