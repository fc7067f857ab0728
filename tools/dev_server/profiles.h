#pragma once

#include <filesystem>
#include <string>

// The players, with a folder for each: the save, its version, uploaded logs, and the digest of the last log-in's
// secret.
class Profiles {
public:
    struct Login {
        std::string Id;
        std::string Secret;
    };

    explicit Profiles(std::filesystem::path folder) : _folder(std::move(folder)) {}

    // Finds or creates the profile of a device. Its old secret becomes invalid.
    Login LogIn(const std::string& device);
    // Must be called before an id is used in any other function, since it names a folder.
    bool Admits(const Login& login) const;

    std::string Save(const std::string& id) const;
    int SaveVersion(const std::string& id) const;
    void SetSave(const std::string& id, const std::string& save, int version);
    void AddLog(const std::string& id, const std::string& log, const std::string& save);

private:
    std::filesystem::path _folder;
};
