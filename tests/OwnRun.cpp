#include "tests/OwnRun.h"

#include <cstdio>
#include <unistd.h>

#include <gtest/gtest-spi.h>

#include "tests/Common.h"

namespace {

[[noreturn]] void runAndExit(const std::function<void()>& piece, int expectedErrors)
{
    testing::TestPartResultArray results;
    {
        const testing::ScopedFakeTestPartResultReporter reporter(&results);
        const int errorsBefore = log::errorCount();
        EXPECT_NO_THROW(piece());
        EXPECT_EQ(log::errorCount() - errorsBefore, expectedErrors) << log::lastError();
    }
    // The test that waits for this shows what is written here if the end isn't a good one.
    for (int i = 0; i < results.size(); ++i) {
        const testing::TestPartResult& result = results.GetTestPartResult(i);
        std::fprintf(stderr, "%s:%d: %s\n", result.file_name(), result.line_number(), result.message());
    }
    _exit(results.size() > 0 ? 1 : 0);
}

} // namespace

void ownRun(const std::function<void()>& piece, int expectedErrors)
{
    // Starts this program again for the same test, so that nothing of the others' runs is left.
    testing::GTEST_FLAG(death_test_style) = "threadsafe";
    EXPECT_EXIT(runAndExit(piece, expectedErrors), testing::ExitedWithCode(0), "");
}
