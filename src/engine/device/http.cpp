/*
 * Sends HTTP requests through libcurl, which is loaded at run time. SendHttp checks the headers,
 * then creates a Transfer, whose thread drives libcurl while the coroutine polls IsOver once in a
 * while. The atomic _isOver hands _response over: the thread writes the response before setting
 * it, and the coroutine reads the response only afterwards.
 */
#include "engine/device/http.h"

#include <curl/curl.h>

#include <atomic>
#include <cmath>
#include <cstdlib>
#include <thread>

#include "engine/host/shared_library.h"
#include "engine/records/describe.h"
#include "engine/strings/strings.h"
#include "engine/tasks/wait.h"

namespace engine {
namespace {

// The function pointers are looked up in Library, so it has to stay declared before them. Loaded
// creates the one instance on first use; if that throws, the next call tries again.
struct Curl {
    static const Curl& Loaded() {
        static const Curl curl;
        return curl;
    }

    const SharedLibrary Library{"libcurl.so.4"};
#define ENGINE_CURL(name) decltype(&curl_##name) const name = Library.Find<decltype(curl_##name)>("curl_" #name);
    ENGINE_FOR_EACH(ENGINE_CURL, easy_init, easy_setopt, easy_getinfo, easy_strerror, easy_cleanup, slist_append,
                    slist_free_all, multi_init, multi_add_handle, multi_perform, multi_poll, multi_wakeup,
                    multi_info_read, multi_remove_handle, multi_cleanup)
#undef ENGINE_CURL
};

// libcurl aborts the transfer if the returned number differs from the number of bytes it has
// passed.
size_t AppendReceived(char* bytes, size_t, size_t count, std::string* text) {
    text->append(bytes, count);
    return count;
}

// One request on its own thread. Destroying it cancels the request at once.
class Transfer {
public:
    explicit Transfer(HttpRequest request) : _request(std::move(request)) {
        SetUp();
        _curl.multi_add_handle(_multi, _easy);
        _thread = std::thread([this] { Run(); });
    }
    // The wakeup ends a poll that could last another second. The thread must be joined before the
    // cleanup, since it uses the same handles, and the header list is freed last because libcurl
    // doesn't copy it.
    ~Transfer() {
        _isOver = true;
        _curl.multi_wakeup(_multi);
        _thread.join();
        _curl.multi_remove_handle(_multi, _easy);
        _curl.easy_cleanup(_easy);
        _curl.multi_cleanup(_multi);
        _curl.slist_free_all(_headers);
    }

    bool IsOver() const { return _isOver; }
    HttpResponse Take() { return std::move(_response); }

private:
    void Set(CURLoption option, auto value) { _curl.easy_setopt(_easy, option, value); }

    void SetUp() {
        for (const auto& [name, value] : _request.Headers) {
            // libcurl sends "Name;" as a header without a value, whereas "Name:" would remove the
            // header.
            _headers = _curl.slist_append(_headers, (value.empty() ? name + ";" : name + ": " + value).c_str());
        }
        // Turns off the header "Expect", for which libcurl would wait up to a second before it sends a large body.
        _headers = _curl.slist_append(_headers, "Expect:");
        const char* unproxied = std::getenv("no_proxy");
        // This option replaces the environment variable, so its value is appended to keep the
        // user's exceptions.
        Set(CURLOPT_NOPROXY, (std::string("localhost,127.0.0.1,::1,") + (unproxied ? unproxied : "")).c_str());
        Set(CURLOPT_URL, _request.Url.c_str());
        Set(CURLOPT_PROTOCOLS_STR, "http,https");
        Set(CURLOPT_HTTPHEADER, _headers);
        // Rounded up, so that 0.0004 seconds become 1 millisecond and not 0, which would mean no
        // limit.
        Set(CURLOPT_TIMEOUT_MS, static_cast<long>(std::ceil(_request.TimeLimit * 1000)));
        Set(CURLOPT_NOSIGNAL, 1L);
        Set(CURLOPT_QUICK_EXIT, 1L);  // doesn't wait for a name that is being looked up
        Set(CURLOPT_WRITEFUNCTION, &AppendReceived);
        Set(CURLOPT_WRITEDATA, &_response.Body);
        Set(CURLOPT_HEADERFUNCTION, &AppendReceived);
        Set(CURLOPT_HEADERDATA, &_response.Head);
        if (!_request.Body) return;
        // With an explicit size, a zero byte doesn't end the body. libcurl doesn't copy the data,
        // so _request must outlive the transfer.
        Set(CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(_request.Body->size()));
        Set(CURLOPT_POSTFIELDS, _request.Body->data());
    }

    void Run() {
        for (int running = 1; !_isOver; _curl.multi_poll(_multi, nullptr, 0, 1000, nullptr)) {
            // While the request runs, this goes on to the poll in the loop's header, which waits
            // for traffic or a wakeup, at most a second.
            if (_curl.multi_perform(_multi, &running) == CURLM_OK && running) continue;
            int left = 0;
            const CURLMsg* end = _curl.multi_info_read(_multi, &left);
            return Finish(end ? end->data.result : CURLE_FAILED_INIT);
        }
    }

    void Finish(CURLcode result) {
        long status = 0;
        if (result == CURLE_OK) _curl.easy_getinfo(_easy, CURLINFO_RESPONSE_CODE, &status);
        _response.Status = static_cast<int>(status);
        _response.Head = std::string(Trimmed(_response.Head));
        if (result != CURLE_OK) {
            _response.Error = _curl.easy_strerror(result);
        } else if (status / 100 != 2) {
            _response.Error = Trimmed(Split(_response.Head, '\n').front());
        }
        // Must stay last: from here on, the other thread may take the response.
        _isOver = true;
    }

    const Curl& _curl = Curl::Loaded();
    const HttpRequest _request;
    CURL* const _easy = _curl.easy_init();
    CURLM* const _multi = _curl.multi_init();
    curl_slist* _headers = nullptr;
    HttpResponse _response;
    std::atomic<bool> _isOver = false;
    std::thread _thread;
};

}  // namespace

Task<HttpResponse> SendHttp(HttpRequest request) {
    for (const auto& [name, value] : request.Headers) {
        if ((name + value).find_first_of("\r\n") == std::string::npos) continue;
        throw std::invalid_argument("a line break would begin another header: " + name);
    }
    // Lives in the coroutine's frame, so destroying the frame cancels the request.
    Transfer transfer(std::move(request));
    co_await Until([&transfer] { return transfer.IsOver(); });
    co_return transfer.Take();
}

}  // namespace engine
