# Read by CTest before it runs tests. Each suite of a test program is one test, in a process of its own: most
# of a short test is the start of its process, and of the graphics driver.

cmake_policy(VERSION 3.25)

# add_suites(PROGRAM APART): in suites whose name the expression APART matches, each test has a process.
function(add_suites program apart)
  cmake_path(GET program STEM layer)
  string(REPLACE "_tests" "" layer ${layer})
  if(NOT EXISTS ${program})
    add_test(${layer}.NOT_BUILT ${program})
    return()
  endif()

  set(list ${program}.list)
  if(${program} IS_NEWER_THAN ${list})
    execute_process(COMMAND ${program} --gtest_list_tests OUTPUT_FILE ${list}.new COMMAND_ERROR_IS_FATAL ANY)
    file(RENAME ${list}.new ${list})  # whole or not at all: a shorter list would hide tests
  endif()
  file(STRINGS ${list} lines)
  foreach(line IN LISTS lines)
    if(line MATCHES "^([^ ]+)\\.( |$)")
      set(suite ${CMAKE_MATCH_1})
      string(REGEX MATCH "^(${apart})$" isApart ${suite})
      if(NOT isApart)
        add_suite_test(${layer}.${suite} ${program} "${suite}.*")
      endif()
    elseif(isApart AND line MATCHES "^  ([^ ]+)")
      add_suite_test(${layer}.${suite}.${CMAKE_MATCH_1} ${program} "${suite}.${CMAKE_MATCH_1}")
    endif()
  endforeach()
endfunction()

function(add_suite_test name program filter)
  add_test(${name} ${program} --gtest_filter=${filter})
  set_tests_properties(${name} PROPERTIES TIMEOUT 300)
endfunction()
