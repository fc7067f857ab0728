#pragma once

#include <string>
#include <vector>

#include "engine/device/answer.h"
#include "engine/device/http.h"

namespace engine {

enum class Reachability { None, Mobile, LocalNetwork };

// The device's connection to the internet.
class INetwork {
public:
    virtual ~INetwork() = default;
    virtual Reachability Reach() const = 0;
    virtual Task<HttpResponse> Get(std::string url, float timeLimit) = 0;
};

// Any active interface except loopback counts as a local network.
class SystemNetwork : public INetwork {
public:
    Reachability Reach() const override;
    Task<HttpResponse> Get(std::string url, float timeLimit) override;
};

// Offline, unless it is set to simulate a connection.
class LocalNetwork : public INetwork {
public:
    Reachability Pretended = Reachability::None;
    Answer<HttpResponse> Response{{}};
    std::vector<std::string> Requested;

    Reachability Reach() const override { return Pretended; }
    Task<HttpResponse> Get(std::string url, float timeLimit) override;
};

}  // namespace engine
