/*
 * Gives tests a local HTTP peer whose reply they choose, and a way to wait for tasks that depend
 * on it. A background thread accepts clients one after another, while the test sets the reply and
 * reads the last request; both strings are shared under one mutex. The waiting function keeps the
 * frame loop turning meanwhile.
 */
#pragma once

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <mutex>
#include <thread>

#include "engine/loop/frame_loop.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "engine/tasks/task.h"

// A real server on loopback that answers every request with the same bytes and closes the connection.
class HttpServer {
public:
    HttpServer() {
        // The port stays 0, so the system picks a free one, which getsockname then reads back for
        // Url.
        sockaddr_in address{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
        socklen_t size = sizeof address;
        auto* any = reinterpret_cast<sockaddr*>(&address);
        if (bind(_socket, any, size) || listen(_socket, 4) || getsockname(_socket, any, &size)) {
            throw std::runtime_error("can't listen on loopback");
        }
        Url = engine::Format("http://127.0.0.1:{0}", ntohs(address.sin_port));
        _thread = std::thread([this] {
            // Ends when accept fails, which is how Stop ends the thread.
            for (int client; (client = accept(_socket, nullptr, nullptr)) >= 0; close(client)) Serve(client);
        });
    }
    ~HttpServer() {
        Stop();
        // Must come before the socket is closed, as the thread still uses it. A client that is
        // being kept waiting has to disconnect first, or this blocks.
        _thread.join();
        close(_socket);
    }

    std::string Url;

    // With missingBytes the header promises more than is sent: "abc" and 2 announce 5 bytes, and
    // the connection closes after 3.
    void Answer(std::string_view status, std::string_view body, size_t missingBytes = 0) {
        std::lock_guard lock(_mutex);
        _answer =
            engine::Format("HTTP/1.1 {0}\r\nContent-Length: {1}\r\n\r\n{2}", status, body.size() + missingBytes, body);
    }
    // Refuses connections from now on.
    void Stop() { shutdown(_socket, SHUT_RDWR); }
    // Head and body, with plain line feeds.
    std::string LastRequest() {
        std::lock_guard lock(_mutex);
        return engine::Replaced(_request, "\r\n", "\n");
    }

private:
    static bool IsWhole(const std::string& request) {
        size_t headEnd = request.find("\r\n\r\n"), length = request.find("Content-Length: ");
        if (headEnd == std::string::npos) return false;
        // The body starts 4 bytes after headEnd, and the number 16 characters after the start of
        // its header. With headEnd 40 and a length of 5, the request is whole at 49 bytes. Without
        // that header, find gives npos, which exceeds headEnd, so the head suffices.
        return length > headEnd || request.size() >= headEnd + 4 + std::stoul(request.substr(length + 16, 12));
    }

    void Serve(int client) {
        std::string request;
        char bytes[4096];
        for (ssize_t count; !IsWhole(request) && (count = read(client, bytes, sizeof bytes)) > 0;)
            request.append(bytes, count);
        std::unique_lock lock(_mutex);
        _request = request;
        // MSG_NOSIGNAL turns a client that has already gone into a failed call instead of a signal
        // that ends the process.
        send(client, _answer.data(), _answer.size(), MSG_NOSIGNAL);
        if (!_answer.empty()) return;
        // Without an answer, it is silent until the client gives up.
        lock.unlock();
        while (read(client, bytes, sizeof bytes) > 0) continue;
    }

    const int _socket = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    std::mutex _mutex;
    std::string _answer;
    std::string _request;
    std::thread _thread;
};

// Runs frames until a task that takes real time has ended.
template <class T>
engine::Task<T> AfterRealTime(engine::Task<T> task) {
    for (int frame = 0; !task.IsFinished(); ++frame) {
        // Each pass sleeps for at least 1 ms, so the limit is reached after 30 s or more.
        if (frame == 30'000) throw std::runtime_error("the task doesn't end");
        engine::FrameLoop::Current().RunFrame(0.001f);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return task;
}
