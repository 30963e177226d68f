#include <cstdio>

#include "engine/app/RunOptions.h"

int main(int count, char** arguments) {
  RunOptions::Of(count, arguments);
  std::puts("hello");
}
