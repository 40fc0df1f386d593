/*
 * Runs a program with its input and output tied to /dev/null and its error stream to a file in a
 * folder of its own; the first line of that file becomes the exception's message.
 */
#include "tools/pack/Process.h"

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <stdexcept>

#include "tools/pack/Files.h"

void runProgram(const std::vector<std::string>& command)
{
    const WorkFolder folder;
    const std::string complaints = folder.file("complaints");
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    posix_spawn_file_actions_addopen(&files, STDIN_FILENO, "/dev/null", O_RDONLY, 0);
    posix_spawn_file_actions_addopen(&files, STDOUT_FILENO, "/dev/null", O_WRONLY, 0);
    posix_spawn_file_actions_addopen(&files, STDERR_FILENO, complaints.c_str(), O_WRONLY | O_CREAT, 0600);

    std::vector<char*> words;
    for (const std::string& word : command)
        words.push_back(const_cast<char*>(word.c_str()));
    // posix_spawnp finds the end of the arguments by this null pointer.
    words.push_back(nullptr);

    pid_t child = 0;
    const int problem = posix_spawnp(&child, words[0], &files, nullptr, words.data(), environ);
    posix_spawn_file_actions_destroy(&files);
    if (problem != 0)
        throw std::runtime_error(command[0] + " is not installed");

    int status = 0;
    waitpid(child, &status, 0);
    // The raw status is compared, so an end by a signal counts as failure just as an exit code
    // other than 0.
    if (status != 0) {
        const std::string text = readFile(complaints);
        throw std::runtime_error(text.empty() ? command[0] + " failed" : text.substr(0, text.find('\n')));
    }
}

WorkFolder::WorkFolder()
{
    // mkdtemp writes the real name over the six X, so it needs a text that it may change.
    std::string name = (std::filesystem::temp_directory_path() / "pack-XXXXXX").string();
    if (!mkdtemp(name.data()))
        throw std::runtime_error(name + ": can't be made");
    path = name;
}

WorkFolder::~WorkFolder()
{
    std::error_code ignored;
    std::filesystem::remove_all(path, ignored);
}
