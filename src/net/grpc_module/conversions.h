/*
 * Translates between the game's plain messages and the generated protobuf ones. Overloads are
 * chosen by argument type, and nested messages and lists go through the same two names again.
 * Enums and oneof cases cross by number, so the enumerators on both sides must keep equal values.
 * Presence is kept as well: an identity that isn't there stays unset in the request, and an unset
 * optional field of a response becomes nullopt.
 */
#pragma once

#include "Protos/config.pb.h"
#include "Protos/identity.pb.h"
#include "Protos/mail.pb.h"
#include "Protos/pg_profile.pb.h"
#include "Protos/quillmere_log.pb.h"
#include "Protos/update.pb.h"
#include "net/protocol/messages.h"

// Fill copies the game's request into the generated message, Plain converts a generated message into the game's.
namespace game {

namespace wire = GameFramework::Meta::Protocol;

// Takes any generated request, as they derive from Message, and leaves it empty. This serves the
// calls without arguments.
inline void Fill(google::protobuf::Message&, NoFields) {}

inline void Fill(::DtoIdentity& to, const DtoIdentity& from) {
    to.set_platform_name(static_cast<::DtoIdentity::Platform>(from.PlatformName));
    to.set_uid(from.Uid);
}

inline void Fill(::DtoCreateProfileRequest& to, const DtoCreateProfileRequest& from) {
    // add_identities appends an empty element that the list owns and returns a pointer to it, so
    // the nested Fill writes in place.
    for (const DtoIdentity& identity : from.Identities) Fill(*to.add_identities(), identity);
}

inline void Fill(wire::Pg::DtoSetSave::Request& to, const DtoSetSave::Request& from) {
    to.set_save(from.Save);
    to.set_save_version(from.SaveVersion);
}

inline void Fill(wire::DtoCheckVersionRequest& to, const DtoCheckVersionRequest& from) { to.set_version(from.Version); }

// A template because two generated requests share these fields: that of DtoGetBinConfig and that
// of DtoGetConfig, which comes here through the overload below.
template <class ConfigRequest>
void Fill(ConfigRequest& to, const DtoGetBinConfig::Request& from) {
    to.set_client_epoch(from.ClientEpoch);
    for (const std::string& group : from.AbGroups) to.add_ab_groups(group);
    for (const std::string& tag : from.Tags) to.add_tags(tag);
}

inline void Fill(wire::DtoGetConfig::Request& to, const DtoGetConfig::Request& from) {
    // The cast selects the template above. Without it, this overload would be the best match and
    // call itself without end.
    Fill(to, static_cast<const DtoGetBinConfig::Request&>(from));
    to.set_force_update_to_actual_version(from.ForceUpdateToActualVersion);
}

inline void Fill(wire::DtoLinkIdentity::Request& to, const DtoLinkIdentity::Request& from) {
    // mutable_identity creates the nested message on access, so calling it without an identity
    // would send an empty one as present.
    if (from.Identity) Fill(*to.mutable_identity(), *from.Identity);
}

inline void Fill(wire::Quillmere::DtoSave::Request& to, const DtoSave::Request& from) {
    to.set_type(static_cast<wire::Quillmere::DtoSave::Request::LogType>(from.Type));
    to.set_player_save(from.PlayerSave);
    to.set_log(from.Log);
}

// Serves reading and claiming alike, since the game uses one request type for both.
template <class MailRequest>
void Fill(MailRequest& to, const DtoReadMails::Request& from) {
    for (const std::string& id : from.MailIds) to.add_mail_ids(id);
}

// The caller computes value even when isPresent is false. That works because protobuf's getters
// return a default for an unset field instead of failing.
template <class T>
std::optional<T> PresentIf(bool isPresent, T value) {
    return isPresent ? std::optional(std::move(value)) : std::nullopt;
}

inline std::string Plain(const std::string& from) { return from; }
inline DtoKeyValue Plain(const ::DtoKeyValue& from) { return {from.key(), from.value()}; }
inline AbTest Plain(const ::AbTest& from) { return {from.key(), from.value()}; }
inline DtoCurrency Plain(const ::DtoCurrency& from) { return {from.currencyid(), from.count()}; }

inline DtoIdentity Plain(const ::DtoIdentity& from) {
    return {static_cast<DtoIdentity::Platform>(from.platform_name()), from.uid()};
}

// raw() is empty when the oneof holds another value, so a reader must look at the case first, as
// FlowConfigService does.
inline DtoConfigEntity Plain(const wire::DtoConfigEntity& from) {
    return {from.uuid(), static_cast<DtoConfigEntity::ValueOneofCase>(from.value_case()), from.raw()};
}

// Declared ahead of its body for the list template below. The generated type lives outside
// namespace game, so the lookup at instantiation wouldn't find an overload that is first declared
// after the template. An overload for a new element type has to come before it too.
inline DtoMail Plain(const wire::Mail::DtoMail& from);

template <class T>
auto Plain(const google::protobuf::RepeatedPtrField<T>& from) {
    std::vector<decltype(Plain(from[0]))> list;
    for (const T& element : from) list.push_back(Plain(element));
    return list;
}

// The values are assigned by position, so their order must follow the fields of the game's struct.
inline DtoBaseProfile Plain(const ::DtoBaseProfile& from) {
    return {from.id(),
            from.name(),
            from.level(),
            Plain(from.ab_tests()),
            Plain(from.properties()),
            from.unread_mails_count()};
}

inline DtoMail Plain(const wire::Mail::DtoMail& from) {
    // The message and the reward are built even for a mail that has none, then from protobuf's
    // default instances. The has_ checks below drop them again.
    DtoMail::DtoMessage message{from.message().title(), from.message().header(), from.message().body()};
    DtoReward reward{Plain(from.reward().currency()), Plain(from.reward().items())};
    return {.Id = from.id(),
            .ConfigId = PresentIf(from.has_config_id(), from.config_id()),
            .SecondsPassed = from.seconds_passed(),
            .SecondsLeft = PresentIf(from.has_seconds_left(), from.seconds_left()),
            .IsRead = from.is_read(),
            .IsClaimed = from.is_claimed(),
            .Message = PresentIf(from.has_message(), message),
            .Reward = PresentIf(from.has_reward(), reward),
            .Image = PresentIf(from.has_image(), from.image()),
            .StartImage = PresentIf(from.has_start_image(), from.start_image()),
            .EndImage = PresentIf(from.has_end_image(), from.end_image())};
}

// For the responses of which nothing is read.
inline NoFields Plain(const google::protobuf::Message&) { return {}; }

inline DtoCreateProfileResponse Plain(const wire::Pg::DtoCreateProfileResponse& from) {
    return {from.secret_key(), PresentIf(from.has_profile(), Plain(from.profile()))};
}

inline DtoGetProfileData::Response Plain(const wire::Pg::DtoGetProfileData::Response& from) {
    return {PresentIf(from.has_profile(), Plain(from.profile())), from.save_version(), from.save_date_ts()};
}

inline DtoGetSave::Response Plain(const wire::Pg::DtoGetSave::Response& from) { return {from.save()}; }

// The cast checks nothing: a number without an enumerator passes through and ends in the default
// case of CheckVersion.
inline DtoCheckVersionResponse Plain(const wire::DtoCheckVersionResponse& from) {
    return {static_cast<DtoCheckVersionResponse::DtoCheckResult>(from.result())};
}

inline DtoGetBinConfig::Response Plain(const wire::DtoGetBinConfig::Response& from) {
    return {Plain(from.entities()), from.server_epoch()};
}

inline DtoGetConfig::Response Plain(const wire::DtoGetConfig::Response& from) {
    return {{Plain(from.entities()), from.server_epoch()},
            from.bytes_passed(),
            from.entities_passed(),
            from.bytes_left(),
            from.entities_left()};
}

// Carries over only which result the server chose, not its content.
inline DtoLinkIdentity::Response Plain(const wire::DtoLinkIdentity::Response& from) {
    return {static_cast<DtoLinkIdentity::Response::ResultOneofCase>(from.result_case())};
}

inline DtoGetIdentities::Response Plain(const wire::DtoGetIdentities::Response& from) {
    return {Plain(from.identities())};
}

inline DtoGetMails::Response Plain(const wire::Mail::DtoGetMails::Response& from) { return {Plain(from.mails())}; }

inline DtoClaimMails::Response Plain(const wire::Mail::DtoClaimMails::Response& from) {
    return {Plain(from.claimed_mails())};
}

}  // namespace game
