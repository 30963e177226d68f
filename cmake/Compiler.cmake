# How everything here is compiled: C++20, warnings as errors, one compiler cache for all clones.

set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)

add_compile_options(-pthread -Wall -Wextra -Wshadow -Wnon-virtual-dtor -Woverloaded-virtual -Werror)
add_link_options(-fuse-ld=lld)

# Paths below the source folder are hashed as relative ones, so a fresh clone finds what another has compiled.
find_program(CCACHE ccache)
if(CCACHE)
  set(CMAKE_CXX_COMPILER_LAUNCHER env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=true
    CCACHE_DEPEND=true CCACHE_PCH_EXTSUM=true CCACHE_SLOPPINESS=time_macros ${CCACHE})
endif()
