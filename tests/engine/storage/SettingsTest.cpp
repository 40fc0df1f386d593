/*
 * Tests that Settings keeps entries on disk through kills, damage, foreign files and folders that
 * can't be written. Entries are set, a commit ends the tick and writes them, and another open()
 * shows what has really arrived. The data is in player.db and, as long as the file is in use, in
 * SQLite's log beside it, player.db-wal. Tests that copy or spoil files therefore depend on
 * whether the Settings are still open. A file that had to be replaced is kept under a name with
 * "damaged" in it, which the fixture counts.
 */
#include "tests/Common.h"

#include <csignal>
#include <filesystem>
#include <fstream>

#include <sqlite3.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/storage/Database.h"

namespace fs = std::filesystem;

namespace {

struct SettingsFile : testing::Test
{
    // In memory where that is possible: waiting for a disk tests nothing.
    const fs::path place = fs::exists("/dev/shm") ? "/dev/shm" : fs::temp_directory_path();
    // The process number keeps test runs that go on side by side out of each other's folder.
    const std::string folder = place / ("settings-" + std::to_string(getpid()));
    const std::string file = folder + "/player.db";

    SettingsFile() { fs::remove_all(folder); }
    ~SettingsFile() override { fs::remove_all(folder); }

    static std::string read(const std::string& file)
    {
        std::ifstream stream(file, std::ios::binary);
        // A file that doesn't exist gives an empty text, which the comparison of logs below makes
        // use of.
        return {std::istreambuf_iterator<char>(stream), {}};
    }
    std::string read() const { return read(file); }
    void write(const std::string& bytes) const { std::ofstream(file, std::ios::binary) << bytes; }
    int filesSetAside() const
    {
        int count = 0;
        for (const auto& entry : fs::directory_iterator(folder)) {
            const std::string name = entry.path().filename();
            // A log that was set aside together with its file doesn't count as a second one.
            count += name.find("damaged") != std::string::npos && !name.ends_with("-wal");
        }
        return count;
    }
};

// From a part of a page to several pages.
std::string longText(int i)
{
    // For 7 this is 343 times h, for 30 it is 6300 times e, and for 0 it is empty.
    return std::string(size_t(i * i * 7 % 9000), char('a' + i % 26));
}

} // namespace

TEST_F(SettingsFile, KeepsEveryKindOfEntry)
{
    {
        Settings settings;
        settings.open(folder);
        settings.set("whole", -2000000000);
        settings.set("decimal", 0.1f);
        // The literal ends at its zero byte, so the x behind it is never part of the text.
        settings.set("text", "金币\"'\0x");
        settings.set("empty", "");
        settings.set("gone", 1);
        settings.commit();
        settings.remove("gone");
        settings.set("whole", 7);
        // Two values in one tick: the later one counts.
        settings.set("whole", -2000000001);
        settings.commit();
        // No commit follows, so this entry must be lost when the settings go.
        settings.set("late", 1);
    }
    Settings settings;
    settings.open(folder);
    EXPECT_EQ(settings.getInt("whole"), -2000000001);
    EXPECT_EQ(settings.getFloat("decimal"), 0.1f);
    EXPECT_EQ(settings.getText("text"), "金币\"'");
    EXPECT_TRUE(settings.has("empty"));
    EXPECT_FALSE(settings.has("gone"));
    EXPECT_FALSE(settings.has("late"));

    settings.clear();
    EXPECT_FALSE(settings.has("whole"));
    // The same name may change from text to number.
    settings.set("text", 5);
    settings.commit();
    // Opening the same folder again drops what is in memory, so the checks below read the disk.
    settings.open(folder);
    EXPECT_FALSE(settings.has("whole"));
    EXPECT_EQ(settings.getInt("text"), 5);
}

TEST_F(SettingsFile, AKilledGameLeavesTheEndOfATick)
{
    // Memory shared with the child process, through which the parent learns how far the game got.
    // It starts as 0.
    auto* ticks = static_cast<volatile int*>(
        mmap(nullptr, sizeof(int), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
    for (int run = 0; run < 25; ++run) {
        const int before = *ticks;
        const pid_t game = fork();
        // The child never leaves this block: it plays until it is killed, so it never runs the
        // rest of the test.
        if (game == 0) {
            Settings settings;
            settings.open(folder);
            for (int tick = before + 1;; ++tick) {
                for (int i = 0; i < 20; ++i)
                    settings.set("entry" + std::to_string(i), tick);
                settings.set("text" + std::to_string(tick % 50), longText(tick));
                settings.commit();
                *ticks = tick;
            }
        }
        // The folder and the first tick must be there before the kill, or there would be nothing
        // to check.
        while (*ticks == before)
            usleep(100);
        // Each run waits a little longer, up to about 7.5 milliseconds, so the kills hit different
        // moments of a tick.
        usleep(useconds_t(run * 311));
        kill(game, SIGKILL);
        waitpid(game, nullptr, 0);

        // The newest state is in the log beside the file until the game ends in order.
        const bool isDamaged = run % 8 == 7;
        // Only the main file is spoilt, at its old length. What the game wrote in every tick must
        // then come from the log.
        if (isDamaged)
            write(std::string(read().size(), '?'));

        testing::internal::CaptureStderr();
        Settings settings;
        settings.open(folder);
        EXPECT_EQ(testing::internal::GetCapturedStderr().empty(), !isDamaged);
        const int tick = settings.getInt("entry0");
        // The game may have been killed after the commit but before it noted the tick, so one more
        // is right as well.
        EXPECT_TRUE(tick == *ticks || tick == *ticks + 1) << tick << " " << *ticks;
        // All entries must be of the same tick: a mixture would mean that half a commit was kept.
        for (int i = 0; i < 20; ++i)
            EXPECT_EQ(settings.getInt("entry" + std::to_string(i)), tick);
        EXPECT_EQ(settings.getText("text" + std::to_string(tick % 50)), longText(tick));
        // This entry was written by the parent in the run before, and closing moved it from the
        // log into the main file. So it is lost exactly when that file is spoilt.
        EXPECT_EQ(settings.has("old"), run > 0 && !isDamaged);
        settings.set("old", longText(30));
        settings.commit();
        *ticks = tick;
    }
    // Runs 7, 15 and 23 were the damaged ones.
    EXPECT_EQ(filesSetAside(), 3);
    munmap(const_cast<int*>(ticks), sizeof(int));
}

TEST_F(SettingsFile, DamageTakesOnlyWhatItHits)
{
    constexpr int many = 36;
    constexpr size_t page = 4096;
    {
        Settings settings;
        settings.open(folder);
        for (int i = 0; i < many; ++i)
            settings.set("text" + std::to_string(i) + ".", longText(i));
        settings.commit();
    }
    // This reads the main file alone, so the settings had to be closed first to bring everything
    // into it.
    const std::string sound = read();
    ASSERT_GT(sound.size(), 12 * page);

    std::vector<std::string> damages;
    for (size_t at = 0; at < sound.size(); at += page)
        damages.push_back(std::string(sound).replace(at, page, page, char(at / page)));
    // Cuts off two and a half pages, so the end lies in the middle of one.
    damages.push_back(sound.substr(0, sound.size() - 5 * page / 2));
    // One changed letter in a long text leaves the file's structure intact, so only a check of the
    // content itself can notice it.
    damages.push_back(std::string(sound).replace(sound.find("hhhh"), 1, "H"));

    for (const std::string& damage : damages) {
        write(damage);
        testing::internal::CaptureStderr();
        Settings settings;
        settings.open(folder);
        const std::string warning = testing::internal::GetCapturedStderr();

        int lost = 0;
        for (int i = 0; i < many; ++i) {
            const std::string key = "text" + std::to_string(i) + ".";
            // The right text is also the default, so a lost entry passes here and a wrong one
            // fails.
            EXPECT_EQ(settings.getText(key, longText(i)), longText(i));
            // The warning must name the entries that are lost, and no others.
            EXPECT_NE(settings.has(key), warning.find(key) != std::string::npos) << warning;
            lost += !settings.has(key);
        }
        EXPECT_LT(lost, 20) << warning;
        // What was rescued has to be a file that takes changes and opens again.
        settings.set("next", 1);
        settings.commit();
        settings.open(folder);
        EXPECT_TRUE(settings.has("next"));
    }
    EXPECT_EQ(filesSetAside(), int(damages.size()));
}

TEST_F(SettingsFile, StartsWithAnyFileOrNone)
{
    testing::internal::CaptureStderr();
    fs::create_directories(folder);
    write("not a database");
    Settings settings;
    settings.open(folder);
    settings.set("coins", 5);
    settings.commit();
    settings.open("");
    EXPECT_FALSE(settings.has("coins"));
    EXPECT_EQ(filesSetAside(), 1);

    fs::remove(file);
    sqlite3* other = nullptr;
    sqlite3_open(file.c_str(), &other);
    sqlite3_exec(other,
                 "CREATE TABLE old (name TEXT, value); INSERT INTO old VALUES ('coins', 12), ('name', 'Ann')",
                 nullptr, nullptr, nullptr);
    sqlite3_close(other);
    settings.open(folder);
    EXPECT_EQ(settings.getInt("coins"), 12);
    EXPECT_EQ(settings.getText("name"), "Ann");
    EXPECT_EQ(filesSetAside(), 2);

    // Only one capture can run at a time, so the first ends here. The next must hold nothing but
    // the warning about the folder.
    testing::internal::GetCapturedStderr();
    testing::internal::CaptureStderr();
    // There can be no folder below a regular file, so the settings live in memory only. Opening
    // and committing together may complain just once.
    settings.open(file + "/below-a-file");
    settings.set("coins", 7);
    settings.commit();
    EXPECT_EQ(settings.getInt("coins"), 7);
    const std::string warning = testing::internal::GetCapturedStderr();
    EXPECT_EQ(std::count(warning.begin(), warning.end(), '\n'), 1) << warning;
}

TEST_F(SettingsFile, BelongsToOneGame)
{
    Settings first, second;
    first.open(folder);
    EXPECT_THROW(second.open(folder), std::runtime_error);
    // Opening something else gives the folder up, so the other one can have it.
    first.open("");
    EXPECT_NO_THROW(second.open(folder));
}

TEST_F(SettingsFile, OfANewerVersionStaysAsItIs)
{
    testing::internal::CaptureStderr();
    Settings settings;
    settings.open(folder);
    settings.set("coins", 7);
    settings.commit();
    settings.open("");

    // A game that was killed leaves what is new in the log.
    const std::string killed = folder + "/killed";
    sqlite3* newer = nullptr;
    sqlite3_open(file.c_str(), &newer);
    sqlite3_exec(newer, "PRAGMA user_version = 2", nullptr, nullptr, nullptr);
    fs::create_directory(killed);
    // The copy must be made while the connection is open: closing it would move the log into the
    // file and delete it. So the copy has the new version in its log only, while the original gets
    // it in the file.
    for (const char* part : {"", "-wal"})
        fs::copy(file + part, killed);
    sqlite3_close(newer);

    for (const std::string& place : {folder, killed}) {
        const auto content = [&place] { return read(place + "/player.db") + read(place + "/player.db-wal"); };
        const std::string before = content();
        EXPECT_THROW(settings.open(place), NewerFile);
        // After the refusal the settings still take entries, but none may reach the file or its
        // log.
        settings.set("coins", 1);
        settings.commit();
        settings.open("");
        EXPECT_TRUE(content() == before) << place;
    }
    EXPECT_EQ(filesSetAside(), 0);
    testing::internal::GetCapturedStderr();
}

TEST_F(SettingsFile, GetsEverythingOnceItCanBeWrittenAgain)
{
    testing::internal::CaptureStderr();
    // A regular file now has the name that the folder needs, so the folder can't be made.
    std::ofstream(folder) << "in the folder's way";
    Settings settings;
    settings.open(folder);
    settings.set("coins", 7);
    settings.commit();
    EXPECT_TRUE(settings.isFailing());

    fs::remove(folder);
    // Nothing new is set here: commit() has to try again by itself, and within 180 ticks the entry
    // from before must arrive.
    for (int tick = 0; tick < 180; ++tick)
        settings.commit();
    EXPECT_FALSE(settings.isFailing());
    settings.open(folder);
    EXPECT_EQ(settings.getInt("coins"), 7);
    testing::internal::GetCapturedStderr();
}

TEST_F(SettingsFile, IsWrittenAnewOnceSomebodyHasDeletedIt)
{
    Settings settings;
    settings.open(folder);
    settings.set("coins", 7);
    settings.commit();

    fs::remove_all(folder);
    // Only this entry is new, but the file that replaces the deleted one must have coins as well.
    settings.set("level", 2);
    settings.commit();
    EXPECT_FALSE(settings.isFailing());
    settings.open(folder);
    EXPECT_EQ(settings.getInt("coins"), 7);
    EXPECT_EQ(settings.getInt("level"), 2);
}

TEST_F(SettingsFile, ThatIsEmptyStillHasItsLog)
{
    testing::internal::CaptureStderr();
    const std::string killed = folder + "/killed";
    Settings running, next;
    running.open(folder);
    running.set("coins", 7);
    running.commit();

    fs::create_directory(killed);
    // The main file has no bytes at all, so the value can only come from the log copied next to
    // it.
    std::ofstream(killed + "/player.db");
    fs::copy(file + "-wal", killed);
    next.open(killed);
    EXPECT_EQ(next.getInt("coins"), 7);
    testing::internal::GetCapturedStderr();
}

TEST_F(SettingsFile, ThatClaimsToTakeNoChangesIsDamaged)
{
    testing::internal::CaptureStderr();
    Settings settings;
    for (const char* key : {"coins", "level"}) {
        settings.open(folder);
        settings.set(key, 7);
        settings.commit();
        settings.open("");
        // Byte 18 of SQLite's header is the write version, and a file with a value above 2 can
        // only be read.
        write(read().replace(18, 1, "\6"));
    }
    settings.open(folder);
    // The second round rescued coins and added level, and the last open() rescued both: 7 + 7.
    EXPECT_EQ(settings.getInt("coins") + settings.getInt("level"), 14);
    EXPECT_EQ(filesSetAside(), 2);
    testing::internal::GetCapturedStderr();
}

TEST_F(SettingsFile, NeedsNoLogOnceItHasSettled)
{
    Settings running, next;
    running.open(folder);
    running.set("coins", 7);
    running.settle();
    running.commit();

    fs::create_directory(folder + "/copy");
    // The copy is made without the log while the settings are still open, so the file alone must
    // hold the entry.
    fs::copy(file, folder + "/copy");
    next.open(folder + "/copy");
    EXPECT_EQ(next.getInt("coins"), 7);
}

TEST_F(SettingsFile, ADamagedLogTakesNothingThatCameLater)
{
    constexpr int ticks = 40;
    // SQLite's log has a head of 32 bytes, and each page in it has 24 bytes before it.
    constexpr size_t header = 32, frame = 24 + 4096;
    const std::string killed = folder + "/killed";
    Settings running;
    // These settings stay open to the end, so their log isn't moved into the file and can be
    // copied again for each damage.
    running.open(folder);
    for (int tick = 1; tick <= ticks; ++tick) {
        running.set("coins", tick);
        running.set("card" + std::to_string(tick), tick);
        running.commit();
    }
    const size_t size = fs::file_size(file + "-wal");

    // The log's head, salt and sum; a frame's number, salt, sum and page; the last tick, as if it was cut
    // off.
    for (const size_t at : {size_t(0), size_t(17), size_t(30), header + 3, header + 9 * frame + 10,
                            header + 9 * frame + 20, header + 20 * frame - 5, size - 5}) {
        fs::remove_all(killed);
        fs::create_directories(killed);
        fs::copy(file, killed);
        fs::copy(file + "-wal", killed);
        {
            std::fstream log(killed + "/player.db-wal", std::ios::binary | std::ios::in | std::ios::out);
            const int byte = log.seekg(std::streamoff(at)).get();
            // Flips a single bit. The block closes the log before the settings open it, so that
            // the change has reached the file.
            log.seekp(std::streamoff(at)).put(char(byte ^ 4));
        }

        const bool isLastTick = at == size - 5;
        // SQLite itself would stop at the first frame with a wrong sum and drop all later ticks.
        // Here damage in frame 10 may cost nothing, and damage at the very end costs tick 40
        // alone.
        const int kept = isLastTick ? ticks - 1 : ticks;
        Settings settings;
        settings.open(killed);
        EXPECT_EQ(settings.getInt("coins"), kept) << at;
        for (int tick = 1; tick <= kept; ++tick)
            EXPECT_EQ(settings.getInt("card" + std::to_string(tick)), tick) << at;
        // An unfinished end is what a kill leaves behind, so it doesn't count as damage and
        // nothing is set aside.
        EXPECT_EQ(fs::exists(killed + "/player.db.damaged-1"), !isLastTick) << at;
    }
}
