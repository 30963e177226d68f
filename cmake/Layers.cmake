# find_sources(RESULT NAME [FOLDER…]): all below the folder NAME or, where they are given, below the others.
function(find_sources result name)
  set(folders ${ARGN})
  if(NOT folders)
    set(folders ${name})
  endif()
  list(TRANSFORM folders REPLACE "(.+)" "${CMAKE_CURRENT_SOURCE_DIR}/\\1/*.cpp")
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${folders})
  set(${result} ${sources} PARENT_SCOPE)
endfunction()

# A layer is a folder of sources, or several, compiled as one library; calls go only to the layers it names.
function(add_layer name)
  cmake_parse_arguments(LAYER "" "" "FOLDERS;USES" ${ARGN})
  find_sources(sources ${name} ${LAYER_FOLDERS})
  add_library(${name}_sources STATIC ${sources})
  target_include_directories(${name}_sources PUBLIC ${CMAKE_CURRENT_SOURCE_DIR})
  target_link_libraries(${name}_sources PUBLIC ${LAYER_USES})

  # Whole: a source file whose only tie to the rest is that it makes its components known is linked too.
  add_library(${name} INTERFACE)
  target_link_libraries(${name} INTERFACE $<LINK_LIBRARY:WHOLE_ARCHIVE,${name}_sources>)
endfunction()
