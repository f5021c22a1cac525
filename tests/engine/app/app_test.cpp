/*
 * Checks that a game whose error stream is a pipe without a reader exits by itself and is not
 * ended by a signal.
 */
#include "engine/app/app.h"

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

using namespace engine;

TEST(App, OutlivesWhoeverReadsItsLogInATerminal) {
  if (const pid_t run = fork(); run != 0) {
    int status = 0;
    waitpid(run, &status, 0);
    EXPECT_TRUE(WIFEXITED(status)) << "it was ended by signal " << WTERMSIG(status);
    return;
  }
  int pipe[2];
  if (::pipe(pipe) != 0) _exit(1);
  close(pipe[0]);
  // A write to it now raises SIGPIPE, which by default ends the process.
  dup2(pipe[1], STDERR_FILENO);
  char program[] = "game", shot[] = "--shot", file[] = "none.png";
  char* arguments[] = {program, shot, file, nullptr};
  _exit(App{.title = "Test", .firstScene = "Nowhere"}.Run(3, arguments));  // an error, which nobody reads
}
