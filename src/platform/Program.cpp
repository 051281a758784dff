#include "platform/Program.h"

#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

bool RunProgram(std::vector<std::string> words) {
    std::vector<char*> arguments;
    for (std::string& word : words) arguments.push_back(word.data());
    arguments.push_back(nullptr);

    pid_t process = 0;
    if (posix_spawn(&process, arguments[0], nullptr, nullptr, arguments.data(), environ) != 0) return false;
    waitpid(process, nullptr, 0);
    return true;
}
