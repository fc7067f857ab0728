/*
 * Answers the game's calls from files on disk: profiles and saves through Profiles, config changes
 * from numbered folders. Answers::To picks the method by the path of the call, checks the login
 * and runs the method while it holds the mutex. The methods parse the request with Parsed and pack
 * the response with With. They report failure by throwing, and To turns the exception into a
 * status.
 */
#include "answers.h"

#include <grpcpp/support/status_code_enum.h>

#include <ctime>
#include <map>

#include "Protos/config.pb.h"
#include "Protos/pg_profile.pb.h"
#include "Protos/quillmere_log.pb.h"
#include "Protos/update.pb.h"
#include "engine/files/files.h"
#include "engine/strings/strings.h"

using namespace GameFramework::Meta::Protocol;
namespace fs = std::filesystem;

namespace {

// Throws std::invalid_argument, which To reports as INVALID_ARGUMENT; other exceptions become
// INTERNAL.
template <class Message>
Message Parsed(const std::string& bytes) {
    Message message;
    if (!message.ParseFromString(bytes)) throw std::invalid_argument("the request is no " + message.GetTypeName());
    return message;
}

// Status keeps its default of 0, which is OK in gRPC.
Answer With(const google::protobuf::Message& response) { return {.Messages = {response.SerializeAsString()}}; }

// Sorted by number, so 9 comes before 10 and the last entry is the latest epoch. Entries whose
// names aren't numbers are skipped, and a missing folder means that there are no epochs.
std::map<int64_t, fs::path> EpochsIn(const fs::path& folder) {
    std::map<int64_t, fs::path> epochs;
    if (!is_directory(folder)) return epochs;
    for (const fs::path& entry : fs::directory_iterator(folder)) {
        if (auto epoch = engine::ParseNumber<int64_t>(entry.filename().string())) epochs[*epoch] = entry;
    }
    return epochs;
}

// The client applies an answer to its shipped config, so the answer has the latest version of every changed record.
std::map<std::string, DtoConfigEntity> ChangesOf(const std::map<int64_t, fs::path>& epochs) {
    std::map<std::string, DtoConfigEntity> changes;
    for (const auto& [epoch, folder] : epochs) {
        for (const fs::path& file : fs::directory_iterator(folder)) {
            DtoConfigEntity change;
            change.set_uuid(file.stem());
            change.set_epoch(epoch);
            if (file.extension() == ".json") change.set_raw(engine::ReadFile(file).value());
            // Merely asking for the mutable field selects it in the oneof, even though nothing is
            // written to it. Otherwise the check below would drop the deletion like a file of an
            // unknown type.
            if (file.extension() == ".deleted") change.mutable_deleted();
            // Epochs come in ascending order, so a later one overwrites: with a.json in 3 and
            // a.deleted in 7, the answer only has the deletion, with epoch 7.
            if (change.value_case() != DtoConfigEntity::VALUE_NOT_SET) changes[file.stem()] = change;
        }
    }
    return changes;
}

}  // namespace

Answer Answers::To(const std::string& path, const Profiles::Login& caller, const std::string& request) {
    static const std::map<std::string, Answer (Answers::*)(const std::string&, const std::string&)> kAfterLogIn = {
        {"/GameFramework.Meta.Protocol.UpdateService/CheckVersion", &Answers::CheckVersion},
        {"/GameFramework.Meta.Protocol.ConfigService/GetBinConfig", &Answers::GetBinConfig},
        {"/GameFramework.Meta.Protocol.Pg.PgProfileService/GetProfileData", &Answers::GetProfileData},
        {"/GameFramework.Meta.Protocol.Pg.PgProfileService/GetSave", &Answers::GetSave},
        {"/GameFramework.Meta.Protocol.Pg.PgProfileService/SetSave", &Answers::SetSave},
        {"/GameFramework.Meta.Protocol.Quillmere.AppLogService/Save", &Answers::SaveLog}};

    // Calls come from several threads and share the profiles, so they are handled one at a time.
    std::lock_guard lock(_mutex);
    try {
        // Comes before the login check, because a new player has no ID or secret until this call
        // returns them.
        if (path == "/GameFramework.Meta.Protocol.Pg.PgProfileCreateService/CreateProfile")
            return CreateProfile(request);
        auto method = kAfterLogIn.find(path);
        if (method == kAfterLogIn.end()) return {grpc::UNIMPLEMENTED, "the development server doesn't serve " + path};
        if (!_profiles.Admits(caller)) return {grpc::UNAUTHENTICATED, "wrong player id or secret"};
        return (this->*method->second)(caller.Id, request);
    } catch (const std::invalid_argument& failure) {
        // Must stay before the handler for std::exception, which would catch this type as well.
        return {grpc::INVALID_ARGUMENT, failure.what()};
    } catch (const std::exception& failure) {
        return {grpc::INTERNAL, failure.what()};
    }
}

Answer Answers::CreateProfile(const std::string& bytes) {
    auto request = Parsed<DtoCreateProfileRequest>(bytes);
    // Only the first identity is used; further ones are ignored.
    if (request.identities().empty() || request.identities(0).uid().empty()) throw std::invalid_argument("no identity");
    Profiles::Login login = _profiles.LogIn(request.identities(0).uid());
    Pg::DtoCreateProfileResponse response;
    response.set_secret_key(login.Secret);
    response.mutable_profile()->set_id(login.Id);
    response.set_save_version(_profiles.SaveVersion(login.Id));
    return With(response);
}

Answer Answers::CheckVersion(const std::string&, const std::string& request) {
    DtoCheckVersionResponse response;
    response.set_actual_version(_version);
    // Versions are compared as plain text, so "1.2" and "1.2.0" differ. Without a version of its
    // own, the server doesn't even parse the request.
    if (!_version.empty() && Parsed<DtoCheckVersionRequest>(request).version() != _version) {
        response.set_result(DtoCheckVersionResponse::OUTDATED);
    }
    return With(response);
}

Answer Answers::GetBinConfig(const std::string&, const std::string& request) {
    std::map<int64_t, fs::path> epochs = EpochsIn(_configs);
    DtoGetBinConfig::Response response;
    response.set_server_epoch(epochs.empty() ? 0 : epochs.rbegin()->first);
    // Any difference brings the changes of all epochs, not just the newer ones. With folders 3 and
    // 7, a client at 7 gets no entities, and a client at 3 gets the merged changes of both.
    if (Parsed<DtoGetBinConfig::Request>(request).client_epoch() != response.server_epoch()) {
        for (const auto& [id, change] : ChangesOf(epochs)) *response.add_entities() = change;
    }
    return With(response);
}

Answer Answers::GetProfileData(const std::string& id, const std::string&) {
    Pg::DtoGetProfileData::Response response;
    response.mutable_profile()->set_id(id);
    response.set_save_version(_profiles.SaveVersion(id));
    return With(response);
}

Answer Answers::GetSave(const std::string& id, const std::string&) {
    Pg::DtoGetSave::Response response;
    response.set_save(_profiles.Save(id));
    return With(response);
}

Answer Answers::SetSave(const std::string& id, const std::string& bytes) {
    auto request = Parsed<Pg::DtoSetSave::Request>(bytes);
    // Comes before the response is built, so a save that fails with an exception is never
    // confirmed with a date.
    _profiles.SetSave(id, request.save(), request.save_version());
    Pg::DtoSetSave::Response response;
    response.set_save_date_ts(std::time(nullptr));
    return With(response);
}

Answer Answers::SaveLog(const std::string& id, const std::string& bytes) {
    auto request = Parsed<Quillmere::DtoSave::Request>(bytes);
    _profiles.AddLog(id, request.log(), request.player_save());
    // An empty response still counts as one message, of zero bytes, so the client receives a reply
    // and not just a status.
    return With(Quillmere::DtoSave::Response());
}
