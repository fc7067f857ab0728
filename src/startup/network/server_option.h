#pragma once

#include <filesystem>
#include <string>

namespace engine {
class Container;
}

namespace game {

// A server named on the command line, in place of that of the settings.
struct ServerOption {
    std::string Address;         // HOST:PORT; empty leaves the settings as they are
    std::filesystem::path Keys;  // holds ca.crt, client.crt and client.key; without it only loopback is allowed

    // To be called before the container starts. Also turns on the remote save and the config download. Throws when the
    // option can't be used.
    void ApplyTo(engine::Container& project) const;
};

}  // namespace game
