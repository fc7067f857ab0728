#include "profiles.h"

#include <sha2.h>

#include <random>

#include "engine/files/files.h"
#include "engine/strings/strings.h"

using namespace engine;

namespace {

constexpr char kHexDigits[] = "0123456789abcdef";
constexpr size_t kIdLength = 16;

std::string DigestOf(const std::string& text) {
    char digest[SHA256_DIGEST_STRING_LENGTH];
    return SHA256Data(reinterpret_cast<const uint8_t*>(text.data()), text.size(), digest);
}

}  // namespace

Profiles::Login Profiles::LogIn(const std::string& device) {
    Login login{DigestOf(device).substr(0, kIdLength)};
    std::random_device chance;
    while (login.Secret.size() < 32) login.Secret += kHexDigits[chance() % 16];
    std::filesystem::create_directories(_folder / login.Id);
    ReplaceFile(_folder / login.Id / "secret.sha256", DigestOf(login.Secret));
    return login;
}

bool Profiles::Admits(const Login& login) const {
    return login.Id.size() == kIdLength && login.Id.find_first_not_of(kHexDigits) == std::string::npos &&
           ReadFile(_folder / login.Id / "secret.sha256") == DigestOf(login.Secret);
}

std::string Profiles::Save(const std::string& id) const { return ReadFile(_folder / id / "save.json").value_or(""); }

int Profiles::SaveVersion(const std::string& id) const {
    return ParseNumber<int>(ReadFile(_folder / id / "save_version.txt").value_or("")).value_or(0);
}

void Profiles::SetSave(const std::string& id, const std::string& save, int version) {
    ReplaceFile(_folder / id / "save_version.txt", std::to_string(version));
    ReplaceFile(_folder / id / "save.json", save);
}

void Profiles::AddLog(const std::string& id, const std::string& log, const std::string& save) {
    auto fileOf = [&](int number, const char* end) { return _folder / id / ("log_" + std::to_string(number) + end); };
    int number = 1;
    while (exists(fileOf(number, ".txt"))) ++number;
    ReplaceFile(fileOf(number, "_save.json"), save);
    ReplaceFile(fileOf(number, ".txt"), log);
}
