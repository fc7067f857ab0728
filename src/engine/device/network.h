#pragma once

#include <string>
#include <vector>

#include "engine/device/answer.h"

namespace engine {

enum class Reachability { None, Mobile, LocalNetwork };

struct HttpResponse {
    int Status = 0;  // 0: no answer within the time limit
    std::string Body;
};

// The device's way to the internet.
class INetwork {
public:
    virtual ~INetwork() = default;
    virtual Reachability Reach() const = 0;
    virtual Task<HttpResponse> Get(std::string url, float timeLimit) = 0;
};

// Offline unless it is told to pretend.
class LocalNetwork : public INetwork {
public:
    Reachability Pretended = Reachability::None;
    Answer<HttpResponse> Response{{}};
    std::vector<std::string> Requested;

    Reachability Reach() const override { return Pretended; }
    Task<HttpResponse> Get(std::string url, float timeLimit) override;
};

}  // namespace engine
