/*
 * Runs the tests in a fixed folder and language with a scripted network, and fails a test whose
 * logged errors differ in number from those it announced.
 */
#include "tests/Common.h"

#include <filesystem>

#include "engine/net/Network.h"
#include "engine/platform/System.h"

namespace {

int expected = 0;

class ErrorWatch : public testing::EmptyTestEventListener
{
    void OnTestStart(const testing::TestInfo&) override
    {
        // An announcement holds for one test, so expectErrors has to be called within it.
        expected = 0;
        before = log::errorCount();
    }
    void OnTestEnd(const testing::TestInfo&) override
    {
        EXPECT_EQ(log::errorCount() - before, expected) << "logged errors; the last: " << log::lastError();
    }

    int before = 0;
};

// Registered while globals are initialised, before main; the listener list takes ownership.
[[maybe_unused]] const bool isWatching = [] {
    testing::UnitTest::GetInstance()->listeners().Append(new ErrorWatch);
    return true;
}();

} // namespace

void expectErrors(int count)
{
    expected = count;
}

std::string shellWord(const std::string& text)
{
    std::string word = "'";
    // A quote closes the word, adds an escaped quote and opens it again: it's becomes 'it'\''s'.
    for (const char letter : text)
        word += letter == '\'' ? "'\\''" : std::string(1, letter);
    return word + "'";
}

int main(int count, char** arguments)
{
    testing::InitGoogleTest(&count, arguments);
    // Wherever they are started, whatever the machine speaks, and whether it has a network.
    std::filesystem::current_path(System::programFolder());
    System::get().setLanguage("en");
    Network::script(true);
    return RUN_ALL_TESTS();
}
