// The desktop's dialog is a program of its own that prints the path. No shell comes between.
#include <fcntl.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <memory>
#include <utility>
#include <vector>

#include "platform/Program.h"
#include "platform/Stage.h"
#include "platform/dialogs/PathQuestion.h"

namespace {

constexpr double lookEveryMs = 50;

// A dialog that is still open when the game ends goes with it.
class Dialog {
public:
    explicit Dialog(std::vector<std::string> words) {
        int ends[2];
        if (pipe2(ends, O_CLOEXEC | O_NONBLOCK) != 0) return;
        output = ends[0];
        process = StartProgram(std::move(words), ends[1]);
        close(ends[1]);
    }
    ~Dialog() {
        if (process) kill(process, SIGTERM);
        if (output >= 0) close(output);
    }
    Dialog(const Dialog&) = delete;

    bool IsRunning() {
        if (process && waitpid(process, &status, WNOHANG) != 0) process = 0;
        return process != 0;
    }
    bool HasStarted() const { return process != 0; }

    std::optional<std::string> ReadPath() const {
        if (status != 0) return std::nullopt;
        std::string path;
        char bytes[4096];
        for (ssize_t count; (count = read(output, bytes, sizeof bytes)) > 0;)
            path.append(bytes, size_t(count));
        if (path.ends_with('\n')) path.pop_back();
        return path;
    }

private:
    pid_t process = 0;
    int output = -1;
    int status = 0;
};

void WaitFor(const std::shared_ptr<Dialog>& dialog, const PathQuestion& question) {
    Stage::CallLater(lookEveryMs, [dialog, question] {
        if (dialog->IsRunning()) return WaitFor(dialog, question);
        question.answer(dialog->ReadPath());
    });
}

}  // namespace

bool AskOnDesktop(const std::string& program, const PathQuestion& question) {
    std::vector<std::string> words{program, "--file-selection"};
    if (question.saving)
        words.insert(words.end(), {"--save", "--confirm-overwrite", "--filename=" + question.suggestion});
    else
        words.push_back("--file-filter=" + question.pattern);
    const auto dialog = std::make_shared<Dialog>(words);
    if (!dialog->HasStarted()) return false;
    WaitFor(dialog, question);
    return true;
}
