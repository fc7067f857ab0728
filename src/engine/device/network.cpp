#include "engine/device/network.h"

#include "engine/tasks/first_of.h"
#include "engine/tasks/wait.h"

namespace engine {

Task<HttpResponse> LocalNetwork::Get(std::string url, float timeLimit) {
    Requested.push_back(std::move(url));
    Task<HttpResponse> response = Response.Ask();
    if (!response.IsFinished()) {
        Task<size_t> first = FirstOf(response, RealSeconds(timeLimit).AsTask());
        if (co_await first != 0) co_return HttpResponse();
    }
    co_return co_await response;
}

}  // namespace engine
