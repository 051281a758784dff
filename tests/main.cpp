// Runs the tests of a program, each in a process of its own: the game keeps its state in static members, and
// every test finds it as a player's first start does. A single test that --gtest_filter names runs in this
// process, for the debugger.
#include <gtest/gtest.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdlib>
#include <iostream>
#include <string>
#include <vector>

namespace {

// The name of the test that runs. Its process shares it with the one that waits for it.
constexpr size_t longestName = 1000;
char* const running =
    static_cast<char*>(mmap(nullptr, longestName, PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));

// GoogleTest's own lines for a test, without those that go around a whole run.
class TestLines : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo& test) override {
        std::cout << "[ RUN      ] " << Name(test) << std::endl;
        running[Name(test).copy(running, longestName - 1)] = 0;
    }
    void OnTestPartResult(const testing::TestPartResult& part) override {
        if (!part.failed()) return;
        if (part.file_name())
            std::cout << part.file_name() << ":" << part.line_number() << ": ";  // not of an exception
        std::cout << "Failure\n" << part.message() << std::endl;
    }
    void OnTestEnd(const testing::TestInfo& test) override {
        std::cout << (test.result()->Failed() ? "[  FAILED  ] " : "[       OK ] ") << Name(test) << " ("
                  << test.result()->elapsed_time() << " ms)" << std::endl;
    }
    static std::string Name(const testing::TestInfo& test) {
        return std::string(test.test_suite_name()) + "." + test.name();
    }
};

// Runs one of the tests that the filter selects. There may be fewer of them than `count`.
int RunShare(int index, int count) {
    setenv("GTEST_TOTAL_SHARDS", std::to_string(count).c_str(), 1);
    setenv("GTEST_SHARD_INDEX", std::to_string(index).c_str(), 1);
    auto& listeners = testing::UnitTest::GetInstance()->listeners();
    delete listeners.Release(listeners.default_result_printer());
    listeners.Append(new TestLines);  // GoogleTest deletes it
    return RUN_ALL_TESTS();
}

bool RunShareApart(int index, int count) {
    const pid_t child = fork();
    if (child == 0) exit(RunShare(index, count));
    int status = 1;
    waitpid(child, &status, 0);
    if (WIFSIGNALED(status))
        std::cout << "[  FAILED  ] " << running << " ended by signal " << WTERMSIG(status) << std::endl;
    return status == 0;
}

}  // namespace

int main(int argumentCount, char** arguments) {
    testing::InitGoogleTest(&argumentCount, arguments);
    const bool isOneTest = GTEST_FLAG_GET(filter).find_first_of("*?:") == std::string::npos;
    if (isOneTest || GTEST_FLAG_GET(list_tests)) return RUN_ALL_TESTS();

    const int count = testing::UnitTest::GetInstance()->total_test_count();
    std::vector<std::string> failed;
    for (int index = 0; index < count; ++index)
        if (!RunShareApart(index, count)) failed.emplace_back(running);
    if (failed.empty())
        std::cout << "All tests passed\n";
    else
        std::cout << failed.size() << (failed.size() == 1 ? " test failed:\n" : " tests failed:\n");
    for (const std::string& name : failed) std::cout << "    " << name << '\n';
    return failed.empty() ? 0 : 1;
}
