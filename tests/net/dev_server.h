#pragma once

#include <sys/types.h>

#include <filesystem>
#include <string>
#include <vector>

#include "support/temporary_folder.h"

// The real development server as a process of its own, on loopback. Its port stays through restarts.
class DevServer {
public:
    // Not running yet.
    DevServer();
    ~DevServer();

    // Ends the one that runs. The faults are those of tools/server --help.
    void Start(const std::vector<std::string>& faults = {}, const std::vector<std::string>& options = {});
    void Stop();

    std::string Address(const std::string& host = "127.0.0.1") const { return host + ":" + std::to_string(_port); }
    // The methods called since its start, with blanks between them.
    std::string Calls() const;
    // The bytes of the last request to a method, in hexadecimal.
    std::string RequestTo(const std::string& method) const;
    // Of the only profile: "save.json", "log_1.txt".
    std::filesystem::path ProfileFile(const std::string& name) const;

    TemporaryFolder Data;

private:
    std::vector<std::string> Output() const;

    int _port = 0;
    pid_t _process = 0;
};
