option(SANITIZE "Build with the address and undefined-behaviour sanitizers" OFF)

if(SANITIZE)
  add_compile_options(-O1 -g1 -fno-omit-frame-pointer -fsanitize=address,undefined -fno-sanitize-recover=undefined)
  # At a fixed place: to move a program of this size takes longer than most of its tests.
  add_link_options(-fsanitize=address,undefined -no-pie)
endif()

# For the game's own code and for tests, which change often and take little of a frame.
function(compile_quickly target)
  if(SANITIZE)
    target_compile_options(${target} PRIVATE -O0)
  else()
    target_compile_options(${target} PRIVATE -O1)
  endif()
endfunction()
