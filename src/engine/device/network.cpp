/*
 * Offers two networks: one looks at the system's interfaces and sends real requests, the other
 * records each address and answers from Response.
 */
#include "engine/device/network.h"

#include <ifaddrs.h>
#include <net/if.h>

#include "engine/tasks/first_of.h"
#include "engine/tasks/wait.h"

namespace engine {

Reachability SystemNetwork::Reach() const {
    ifaddrs* interfaces = nullptr;
    if (getifaddrs(&interfaces) != 0) return Reachability::None;
    bool isConnected = false;
    for (const ifaddrs* each = interfaces; each; each = each->ifa_next) {
        // The mask keeps two flags, and only "running" may be left; a running loopback has both
        // and doesn't count.
        isConnected |= (each->ifa_flags & (IFF_RUNNING | IFF_LOOPBACK)) == IFF_RUNNING;
    }
    freeifaddrs(interfaces);
    return isConnected ? Reachability::LocalNetwork : Reachability::None;
}

Task<HttpResponse> SystemNetwork::Get(std::string url, float timeLimit) {
    return SendHttp({.Url = std::move(url), .TimeLimit = timeLimit});
}

Task<HttpResponse> LocalNetwork::Get(std::string url, float timeLimit) {
    Requested.push_back(std::move(url));
    Task<HttpResponse> response = Response.Ask();
    if (!response.IsFinished()) {
        Task<size_t> first = FirstOf(response, RealSeconds(timeLimit).AsTask());
        // Index 0 is the response. If the timer is first, the empty response has status 0, as
        // after a real timeout.
        if (co_await first != 0) co_return HttpResponse();
    }
    co_return co_await response;
}

}  // namespace engine
