# Headers that most sources include are parsed once for all of them.
set(CMAKE_CXX_COMPILE_OPTIONS_USE_PCH -include-pch <PCH_FILE>)  # in this form the compiler cache understands the path
set(standard_library <algorithm> <array> <chrono> <cmath> <cstdint> <deque> <filesystem> <fstream> <functional> <iterator>
  <map> <memory> <mutex> <numeric> <optional> <random> <ranges> <set> <span> <sstream> <stdexcept> <string> <string_view>
  <tuple> <unordered_map> <utility> <variant> <vector>)

# precompile(NAME HEADER…): for use_precompiled(NAME TARGET…).
function(precompile name)
  add_library(${name} OBJECT EXCLUDE_FROM_ALL ${PROJECT_SOURCE_DIR}/cmake/precompiled.cpp)
  target_include_directories(${name} PRIVATE ${PROJECT_SOURCE_DIR}/src)
  target_precompile_headers(${name} PRIVATE ${ARGN})
  # The result differs in each clone, so the compiler cache looks at this word instead. It knows each header besides.
  file(WRITE ${CMAKE_CURRENT_BINARY_DIR}/CMakeFiles/${name}.dir/cmake_pch.hxx.pch.sum ${name})
endfunction()

function(use_precompiled name)
  foreach(target ${ARGN})
    target_precompile_headers(${target} REUSE_FROM ${name})
  endforeach()
endfunction()
