#pragma once

#include <filesystem>
#include <mutex>
#include <string>
#include <vector>

#include "profiles.h"

// The status with which a call ends, and the messages that come before that, as bytes.
struct Answer {
    int Status = 0;
    std::string Detail;
    std::string ErrorCode;  // for the trailer
    std::vector<std::string> Messages;
};

// Answers the seven calls that the game makes. May be used by any thread.
class Answers {
public:
    // With an empty version, every client may play.
    Answers(const std::filesystem::path& data, std::string version)
        : _profiles(data / "profiles"), _configs(data / "configs"), _version(std::move(version)) {}

    Answer To(const std::string& path, const Profiles::Login& caller, const std::string& request);

private:
    Answer CreateProfile(const std::string& request);
    Answer CheckVersion(const std::string& id, const std::string& request);
    Answer GetBinConfig(const std::string& id, const std::string& request);
    Answer GetProfileData(const std::string& id, const std::string& request);
    Answer GetSave(const std::string& id, const std::string& request);
    Answer SetSave(const std::string& id, const std::string& request);
    Answer SaveLog(const std::string& id, const std::string& request);

    std::mutex _mutex;
    Profiles _profiles;
    std::filesystem::path _configs;
    std::string _version;
};
