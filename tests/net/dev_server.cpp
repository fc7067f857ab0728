#include "net/dev_server.h"

#include <fcntl.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <thread>

#include "engine/strings/strings.h"

using namespace engine;

DevServer::DevServer() {
    Start();
    Stop();
}

DevServer::~DevServer() { Stop(); }

void DevServer::Start(const std::vector<std::string>& faults, const std::vector<std::string>& options) {
    Stop();
    std::string program = std::filesystem::read_symlink("/proc/self/exe").replace_filename("dev_server");
    std::vector<std::string> words{program, "--trace", "--data", Data.Path(), "--port", std::to_string(_port)};
    words.insert(words.end(), options.begin(), options.end());
    for (const std::string& fault : faults) words.insert(words.end(), {"--fault", fault});
    std::vector<char*> arguments;
    for (std::string& word : words) arguments.push_back(word.data());
    arguments.push_back(nullptr);

    Data.Write("output.txt", "");
    std::filesystem::path output = Data.Path() / "output.txt";
    _process = fork();
    if (_process == 0) {
        // The server also ends when the test crashes.
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        dup2(open(output.c_str(), O_WRONLY), STDOUT_FILENO);
        execv(program.c_str(), arguments.data());
        _exit(1);
    }

    while (Output().empty()) {
        if (_process < 0 || waitpid(_process, nullptr, WNOHANG) != 0) {
            _process = 0;
            throw std::runtime_error("the server has ended at its start");
        }
        std::this_thread::sleep_for(std::chrono::milliseconds(2));
    }
    _port = ParseNumber<int>(Split(Output().front(), ':').back()).value();
}

void DevServer::Stop() {
    if (!_process) return;
    kill(_process, SIGKILL);
    waitpid(std::exchange(_process, 0), nullptr, 0);
}

std::vector<std::string> DevServer::Output() const {
    return Split(ReadFile(Data.Path() / "output.txt").value(), '\n', EmptyPieces::Drop);
}

std::string DevServer::Calls() const {
    std::vector<std::string> methods;
    for (const std::string& line : Output()) {
        if (line.ends_with('>')) methods.push_back(Split(Split(line, ' ').front(), '/').back());
    }
    return Join(methods, " ");
}

std::string DevServer::RequestTo(const std::string& method) const {
    std::string request = "none";
    for (const std::string& line : Output()) {
        if (Contains(line, method + " <")) request = Split(Split(line, '<').back(), '>').front();
    }
    return request;
}

std::filesystem::path DevServer::ProfileFile(const std::string& name) const {
    return std::filesystem::directory_iterator(Data.Path() / "profiles")->path() / name;
}
