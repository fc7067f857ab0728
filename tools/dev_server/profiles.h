#pragma once

#include <filesystem>
#include <string>

// The players, a folder each: the save, its version, uploaded logs, and the digest of the last log-in's secret.
class Profiles {
public:
    struct Login {
        std::string Id;
        std::string Secret;
    };

    explicit Profiles(std::filesystem::path folder) : _folder(std::move(folder)) {}

    // Finds or makes the profile of a device. Its earlier secret ends here.
    Login LogIn(const std::string& device);
    // Only an id that has passed here may go to the other operations: it names a folder.
    bool Admits(const Login& login) const;

    std::string Save(const std::string& id) const;
    int SaveVersion(const std::string& id) const;
    void SetSave(const std::string& id, const std::string& save, int version);
    void AddLog(const std::string& id, const std::string& log, const std::string& save);

private:
    std::filesystem::path _folder;
};
