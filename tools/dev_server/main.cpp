/*
 * Runs a gRPC server on the local machine that takes calls of any method as raw bytes. Run accepts
 * one call at a time and gives each its own thread, where Serve reads the request, applies the
 * first matching fault, gets the answer from Answers and sends it. A Call waits for its steps on
 * its own queue, so threads don't receive each other's events. The process runs until it is
 * stopped, a fault ends it or an exception reaches main.
 */
#include <grpcpp/generic/async_generic_service.h>
#include <grpcpp/grpcpp.h>

#include <algorithm>
#include <cstdio>
#include <span>
#include <thread>

#include "answers.h"
#include "engine/files/files.h"
#include "faults.h"

namespace {

struct Options {
    std::string Port = "0";
    std::filesystem::path Data = "server";
    std::filesystem::path Keys;
    std::string Version;
    bool Traces = false;
    std::vector<Fault> Faults;
};

std::optional<Options> ReadOptions(std::span<char*> words) {
    Options options;
    for (size_t i = 0; i < words.size(); ++i) {
        std::string_view word = words[i];
        // Moves on to the value as a side effect, but only if the name fits. When "--port" is the
        // last word, there is no value, the other names don't fit either, and the function returns
        // nothing.
        auto is = [&](std::string_view name) { return word == name && ++i < words.size(); };
        if (word == "--trace") {
            options.Traces = true;
        } else if (is("--port")) {
            options.Port = words[i];
        } else if (is("--data")) {
            options.Data = words[i];
        } else if (is("--keys")) {
            options.Keys = words[i];
        } else if (is("--version")) {
            options.Version = words[i];
        } else if (is("--fault")) {
            options.Faults.push_back(Fault::Read(words[i]));
        } else {
            return std::nullopt;
        }
    }
    return options;
}

// Without a folder of keys, connections are unencrypted. With one, the client must also show a
// certificate that ca.crt vouches for.
std::shared_ptr<grpc::ServerCredentials> CredentialsOf(const std::filesystem::path& keys) {
    if (keys.empty()) return grpc::InsecureServerCredentials();
    auto read = [&keys](const char* name) {
        if (std::optional<std::string> text = engine::ReadFile(keys / name)) return *text;
        throw std::runtime_error("there is no file " + (keys / name).string());
    };
    grpc::SslServerCredentialsOptions tls(GRPC_SSL_REQUEST_AND_REQUIRE_CLIENT_CERTIFICATE_AND_VERIFY);
    tls.pem_root_certs = read("ca.crt");
    tls.pem_key_cert_pairs = {{read("server.key"), read("server.crt")}};
    return grpc::SslServerCredentials(tls);
}

void Say(const std::string& line) {
    std::puts(line.c_str());
    // Output to a pipe or file is buffered, and std::_Exit doesn't flush it, so the line could
    // come late or get lost.
    std::fflush(stdout);
}

// Handles a call of any method, with the messages as bytes.
class Call {
public:
    // gRPC requires that a queue is shut down before it is destroyed. After that, Next returns
    // false once no events are left.
    ~Call() {
        _steps.Shutdown();
        while (AwaitStep()) continue;
    }

    // Blocks until a call arrives. The arrival is reported on the shared queue, everything later
    // on `_steps`. The object is the tag and the target of the request, so it must stay alive
    // meanwhile.
    bool Accept(grpc::AsyncGenericService& service, grpc::ServerCompletionQueue& arrivals) {
        service.RequestCall(&_context, &_stream, &_steps, &arrivals, this);
        return Await(arrivals);
    }
    const std::string& Path() const { return _context.method(); }
    // The game appends to its headers, so the last one with this name counts.
    std::string Header(const char* name) const {
        // Equal names keep their order in the metadata, so the last of the range is the one added
        // last. A missing header gives an empty string.
        auto [first, end] = _context.client_metadata().equal_range(name);
        return first == end ? "" : std::string(std::prev(end)->second.begin(), std::prev(end)->second.end());
    }

    std::optional<std::string> Read() {
        grpc::ByteBuffer buffer;
        _stream.Read(&buffer, this);
        grpc::Slice bytes;
        // The buffer is filled only when the step has ended, so the wait must come first.
        if (!AwaitStep() || !buffer.DumpToSingleSlice(&bytes).ok()) return std::nullopt;
        return std::string(bytes.begin(), bytes.end());
    }

    void Finish(const Answer& answer) {
        for (const std::string& message : answer.Messages) {
            grpc::Slice bytes(message);
            _stream.Write(grpc::ByteBuffer(&bytes, 1), this);
            // gRPC allows one pending write per stream, so each is awaited. If one fails, the
            // stream is broken and the rest is given up.
            if (!AwaitStep()) return;
        }
        // Trailing metadata goes out with the status, so it must be added before Finish.
        if (!answer.ErrorCode.empty()) _context.AddTrailingMetadata("rpc-error-code", answer.ErrorCode);
        _stream.Finish({static_cast<grpc::StatusCode>(answer.Status), answer.Detail}, this);
        AwaitStep();
    }

private:
    static bool Await(grpc::CompletionQueue& queue) {
        void* tag;
        bool hasWorked;
        // The tag isn't compared, since a queue has just one operation pending at a time.
        return queue.Next(&tag, &hasWorked) && hasWorked;
    }
    bool AwaitStep() { return Await(_steps); }

    // The stream refers to the context, so the context is declared before it and destroyed after
    // it.
    grpc::CompletionQueue _steps;
    grpc::GenericServerContext _context;
    grpc::GenericServerAsyncReaderWriter _stream{&_context};
};

std::string HexOf(const std::string& bytes) {
    constexpr char kDigits[] = "0123456789abcdef";
    std::string hex;
    // The byte must be unsigned, or values from 0x80 up would give negative indices.
    for (unsigned char byte : bytes) hex.append({kDigits[byte >> 4], kDigits[byte & 15]});
    return hex;
}

void Serve(Call& call, Answers& answers, const Options& options) {
    std::optional<std::string> request = call.Read();
    if (!request) return;
    // Only the first fault that fits counts, so one for "*" hides those after it.
    auto found = std::ranges::find_if(options.Faults, [&](const Fault& fault) { return fault.AppliesTo(call.Path()); });
    Fault fault = found == options.Faults.end() ? Fault() : *found;

    if (options.Traces) Say(call.Path() + " <" + HexOf(*request) + ">");
    if (fault.ExitsBefore) std::_Exit(0);
    std::this_thread::sleep_for(fault.Delay);
    Profiles::Login caller{call.Header("rpc-player-id"), call.Header("rpc-secret-id")};
    // With a prepared answer, the real work is skipped: a failed SetSave changes no save. Lateness
    // differs, as the save is already stored while the client still waits.
    Answer answer = fault.Instead ? *fault.Instead : answers.To(call.Path(), caller, *request);
    Say(call.Path() + ": " + (answer.Status == 0 ? "done" : answer.Detail));
    if (fault.Harm) fault.Harm->To(answer);
    std::this_thread::sleep_for(fault.Lateness);
    call.Finish(answer);
    if (fault.ExitsAfter) std::_Exit(0);
}

void Run(const Options& options) {
    grpc::AsyncGenericService service;
    grpc::ServerBuilder builder;
    int port = 0;
    // Port 0 lets the system choose. The actual number is in `port` only after BuildAndStart, so
    // it is announced below.
    builder.AddListeningPort("127.0.0.1:" + options.Port, CredentialsOf(options.Keys), &port);
    builder.RegisterAsyncGenericService(&service);
    // Without this, a second server could share a port that is in use, and calls would reach
    // either of them.
    builder.AddChannelArgument(GRPC_ARG_ALLOW_REUSEPORT, 0);
    // The game pings once a minute. By default, gRPC would treat that as abuse and close the connection.
    builder.AddChannelArgument(GRPC_ARG_KEEPALIVE_PERMIT_WITHOUT_CALLS, 1);
    builder.AddChannelArgument(GRPC_ARG_HTTP2_MIN_RECV_PING_INTERVAL_WITHOUT_DATA_MS, 10'000);
    std::unique_ptr<grpc::ServerCompletionQueue> arrivals = builder.AddCompletionQueue();
    std::unique_ptr<grpc::Server> server = builder.BuildAndStart();
    if (!server) throw std::runtime_error("can't listen on port " + options.Port);
    Say("Serving " + options.Data.string() + " on 127.0.0.1:" + std::to_string(port));

    Answers answers(options.Data, options.Version);
    while (true) {
        auto call = std::make_shared<Call>();
        if (!call->Accept(service, *arrivals)) continue;
        // The thread holds its own pointer to the call, which outlives this turn of the loop. The
        // references stay valid because the loop has no exit.
        std::thread([call, &answers, &options] { Serve(*call, answers, options); }).detach();
    }
}

}  // namespace

int main(int argc, char** argv) {
    try {
        // Run doesn't return normally, so the message below appears only if the options couldn't
        // be read.
        if (std::optional<Options> options = ReadOptions({argv + 1, argv + argc})) Run(*options);
        std::fputs("An option is unknown or lacks its value; tools/server --help lists them.\n", stderr);
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "server: %s\n", failure.what());
    }
    return 2;
}
