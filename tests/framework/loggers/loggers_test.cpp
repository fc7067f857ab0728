/*
 * Checks which levels two loggers write and how their lines look. WriteAll sends one message per
 * level plus an exception, and the captured output shows both the format and the levels that were
 * dropped.
 */
#include <gtest/gtest.h>

#include <stdexcept>

#include "framework/loggers/console_logger.h"
#include "framework/loggers/named_simple_logger.h"
#include "support/recorded_log.h"

namespace {

using namespace game;

const std::exception_ptr kFailure = std::make_exception_ptr(std::runtime_error("no cell"));

void WriteAll(ISimpleLogger& logger) {
    logger.Error("e");
    logger.Error(kFailure);
    logger.Warning("w");
    logger.Info("i");
    logger.Debug("d");
}

TEST(NamedSimpleLogger, WritesEachLevelBehindItsTag) {
    RecordedLog log;
    NamedSimpleLogger logger("CMD", LogLevel::All, LogLevel::All);
    WriteAll(logger);
    EXPECT_EQ(log.Take(),
              "error: [CMD]: e\n"
              "error: [CMD]: std::runtime_error: no cell\n"
              "warning: [CMD]: w\n"
              "[CMD]: i\n"
              "[CMD]: d\n");
}

TEST(NamedSimpleLogger, TheGlobalMaskCantBeWidened) {
    RecordedLog log;
    // The second argument is the logger's own mask, which SetLogLevel replaces; the third stays
    // fixed. Error and Info share no level, so nothing is written at first; All and Info then
    // leave Info.
    NamedSimpleLogger logger("", LogLevel::Error, LogLevel::Info);
    WriteAll(logger);
    EXPECT_EQ(log.Take(), "");
    logger.SetLogLevel(LogLevel::All);
    WriteAll(logger);
    EXPECT_EQ(log.Take(), "[]: i\n");
}

TEST(ConsoleLogger, WritesDatedLinesOfTheLevelsThatAreOn) {
    ConsoleLogger logger("tool ", LogLevel::Info | LogLevel::Error);
    testing::internal::CaptureStdout();
    WriteAll(logger);
    std::string text = testing::internal::GetCapturedStdout();
    std::string time = "tool [0-9/]+ [0-9:]+\\|-?[0-9]+ ";
    // A full match also proves that the warning and debug lines are absent.
    EXPECT_TRUE(testing::internal::RE::FullMatch(
        text, time + "ERROR: e\n" + time + "ERROR: std::runtime_error: no cell\n" + time + "INFO: i\n"))
        << text;
}

}  // namespace
