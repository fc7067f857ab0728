/*
 * Turns a line of up to four words, the call, the kind, a value and an error code, into a Fault
 * that the server applies to matching calls.
 */
#include "faults.h"

#include "engine/strings/strings.h"

namespace {

std::string BytesOf(const std::string& hex) {
    std::string bytes;
    for (size_t at = 0; at + 1 < hex.size(); at += 2)
        bytes += static_cast<char>(std::stoi(hex.substr(at, 2), nullptr, 16));
    return bytes;
}

}  // namespace

Fault Fault::Read(const std::string& text) {
    std::vector<std::string> words = engine::Split(text, ' ', engine::EmptyPieces::Drop);
    // Fills up missing words with empty ones, so that the indices below are valid.
    words.resize(4);
    const std::string& kind = words[1];
    std::optional<int> number = engine::ParseNumber<int>(words[2]);

    Fault fault{.Call = words[0], .ExitsBefore = kind == "exit", .ExitsAfter = kind == "leave"};
    if (kind == "fail" && number) {
        fault.Instead = Answer{*number, "failed on purpose", words[3]};
    } else if (kind == "answer") {
        fault.Instead.emplace();
        // Commas separate messages: "0a01,ff" gives one of two bytes and one of a single byte.
        for (const std::string& hex : engine::Split(words[2], ',')) fault.Instead->Messages.push_back(BytesOf(hex));
    } else if (kind == "delay" && number) {
        fault.Delay = std::chrono::milliseconds(*number);
    } else if (kind == "late" && number) {
        fault.Lateness = std::chrono::milliseconds(*number);
    } else if (kind == "damage" && number) {
        // Shared, so copies of the fault continue the same sequence of dice.
        fault.Harm = std::make_shared<Damage>(*number);
    } else if (!fault.ExitsBefore && !fault.ExitsAfter) {
        throw std::invalid_argument("\"" + text + "\" is no fault; --help lists them");
    }
    return fault;
}
