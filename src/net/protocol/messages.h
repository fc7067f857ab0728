#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

// The messages of Protos/ as plain values, with the fields that the game uses. The generated classes stay inside
// net/grpc_module. That is built against this header, so it may include none of ours.
namespace game {

struct DtoKeyValue {
    std::string Key;
    std::string Value;
};
using AbTest = DtoKeyValue;

struct DtoCurrency {
    std::string CurrencyId;
    int64_t Count = 0;
};

struct DtoReward {
    std::vector<DtoCurrency> Currency;
    std::vector<std::string> Items;
};

struct DtoBaseProfile {
    std::string Id;
    std::string Name;
    int Level = 0;
    std::vector<AbTest> AbTests;
    std::vector<DtoKeyValue> Properties;
    int UnreadMailsCount = 0;
};

struct DtoIdentity {
    enum class Platform { NotSet, Device, GooglePlay, AppleId, AppleGameCenter, Facebook, Telegram };

    Platform PlatformName = Platform::NotSet;
    std::string Uid;
};

// A request without fields, or a response of which nothing is read.
struct NoFields {};

struct DtoCreateProfileRequest {
    std::vector<DtoIdentity> Identities;
};

struct DtoCreateProfileResponse {
    std::string SecretKey;
    std::optional<DtoBaseProfile> Profile;
};

struct DtoGetProfileData {
    struct Response {
        std::optional<DtoBaseProfile> Profile;
        int SaveVersion = 0;
        int64_t SaveDateTs = 0;
    };
};

struct DtoSetSave {
    struct Request {
        std::string Save;
        int SaveVersion = 0;
    };
};

struct DtoGetSave {
    struct Response {
        std::string Save;
    };
};

struct DtoCheckVersionRequest {
    std::string Version;
};

struct DtoCheckVersionResponse {
    // A newer server may send values that aren't listed here.
    enum class DtoCheckResult { Ok, Outdated, Invalid };

    DtoCheckResult Result = DtoCheckResult::Ok;
};

struct DtoConfigEntity {
    enum class ValueOneofCase { None = 0, Deleted = 4, Raw = 5 };

    std::string Uuid;
    ValueOneofCase ValueCase = ValueOneofCase::None;
    std::string Raw;
};

struct DtoGetBinConfig {
    struct Request {
        int64_t ClientEpoch = 0;
        std::vector<std::string> AbGroups;
        std::vector<std::string> Tags;
    };
    struct Response {
        std::vector<DtoConfigEntity> Entities;
        int64_t ServerEpoch = 0;
    };
};

struct DtoGetConfig {
    struct Request : DtoGetBinConfig::Request {
        bool ForceUpdateToActualVersion = false;
    };
    struct Response : DtoGetBinConfig::Response {
        int64_t BytesPassed = 0;
        int EntitiesPassed = 0;
        int64_t BytesLeft = 0;
        int EntitiesLeft = 0;
    };
};

struct DtoLinkIdentity {
    struct Request {
        std::optional<DtoIdentity> Identity;
    };
    struct Response {
        enum class ResultOneofCase { None, Error, ProfileMutation };

        ResultOneofCase ResultCase = ResultOneofCase::None;
    };
};

struct DtoGetIdentities {
    struct Response {
        std::vector<DtoIdentity> Identities;
    };
};

struct DtoSave {
    struct Request {
        enum class LogType { Error, Debug };

        LogType Type = LogType::Error;
        std::string PlayerSave;
        std::string Log;
    };
};

struct DtoMail {
    struct DtoMessage {
        std::string Title;
        std::string Header;
        std::string Body;
    };

    std::string Id;
    std::optional<std::string> ConfigId;
    int64_t SecondsPassed = 0;
    std::optional<int64_t> SecondsLeft;
    bool IsRead = false;
    bool IsClaimed = false;
    std::optional<DtoMessage> Message;
    std::optional<DtoReward> Reward;
    std::optional<std::string> Image;
    std::optional<std::string> StartImage;
    std::optional<std::string> EndImage;
};

struct DtoGetMails {
    struct Response {
        std::vector<DtoMail> Mails;
    };
};

struct DtoReadMails {
    struct Request {
        std::vector<std::string> MailIds;
    };
};

struct DtoClaimMails {
    using Request = DtoReadMails::Request;
    struct Response {
        std::vector<DtoMail> ClaimedMails;
    };
};

}  // namespace game
