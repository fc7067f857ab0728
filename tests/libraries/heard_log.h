/*
 * Collects messages and exceptions in the order they arrive, each closed by a bar, so that a test
 * can compare the whole log as one string.
 */
#pragma once

#include <string>
#include <utility>

#include "engine/log/log.h"
#include "support/common/i_logger.h"

// The library's logger, into one text: "Run|!std::logic_error: x|".
struct HeardLog : game::ILogger {
    void Debug(std::string_view logTag, std::string_view message) override {
        LastTag = logTag;
        Text.append(message).append("|");
    }
    void Error(std::string_view logTag, std::string_view message) override { Debug(logTag, message); }
    void LogException(const std::exception_ptr& exception) override {
        Text += "!" + engine::DescribeException(exception) + "|";
    }
    // Empties the text, so each check sees only what came after the last one.
    std::string Take() { return std::exchange(Text, {}); }

    std::string Text;
    std::string LastTag;
};
