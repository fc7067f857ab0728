#pragma once

#include "support/legacy_server/endpoint.h"

namespace game::support {

// Posts the player's profile. Throws a ConnectionException when that fails.
class DataSaver {
public:
    explicit DataSaver(Endpoint endpoint) : _endpoint(std::move(endpoint)) {}

    engine::Task<> Save(std::string version, std::string uid, std::string profileJson, int timeout) const;

private:
    Endpoint _endpoint;
};

}  // namespace game::support
