// What the game costs.
#pragma once

// Passes the frames as fast as possible, each with its picture, and prints the median, the 99th percentile
// and the maximum of the CPU time that a logic tick and a whole display frame took, in ms. That is the main
// thread's; where no graphics card helps, most is taken by the driver's threads, so the whole process's
// follows.
void PrintTimes(int frames);

void PrintMemory();
