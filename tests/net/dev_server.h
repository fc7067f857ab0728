#pragma once

#include <sys/types.h>

#include <filesystem>
#include <string>
#include <vector>

#include "support/temporary_folder.h"

// Runs the real development server as a process, on loopback. It keeps its port when it is restarted.
class DevServer {
public:
    // Doesn't start it yet.
    DevServer();
    ~DevServer();

    // Ends a running server first. The faults are those of tools/server --help.
    void Start(const std::vector<std::string>& faults = {}, const std::vector<std::string>& options = {});
    void Stop();

    std::string Address(const std::string& host = "127.0.0.1") const { return host + ":" + std::to_string(_port); }
    // The methods called since its start, with blanks between them.
    std::string Calls() const;
    // The bytes of the last request to a method, in hexadecimal.
    std::string RequestTo(const std::string& method) const;
    // The path of a file of the only profile: "save.json", "log_1.txt".
    std::filesystem::path ProfileFile(const std::string& name) const;

    TemporaryFolder Data;

private:
    std::vector<std::string> Output() const;

    int _port = 0;
    pid_t _process = 0;
};
