# What the atelier makes for the game lies in one folder for all presets. A part is made again when its maker
# has changed, which keeps what it has made before.
set(ART ${CMAKE_SOURCE_DIR}/build/art)
set_property(GLOBAL APPEND PROPERTY JOB_POOLS art=1)
# Without this mark, which is gone while a part is made, the game doesn't start.
set(COMPLETE ${ART}/.complete)
add_custom_target(made_art ALL COMMAND ${CMAKE_COMMAND} -E touch ${COMPLETE} VERBATIM)

# add_art(PART PROGRAM [ARGUMENTS…] [FROM FILE…] [FOR FILE…]): what is made FROM a file that this part writes FOR it is
# made again only when that file has changed.
function(add_art part program)
  cmake_parse_arguments(PART "" "" "FROM;FOR" ${ARGN})
  set(made ${ART}/.${part})
  add_custom_command(
    OUTPUT ${made}
    BYPRODUCTS ${PART_FOR}
    COMMAND ${CMAKE_COMMAND} -E rm -f ${COMPLETE}
    COMMAND ${program} ${PART_UNPARSED_ARGUMENTS} --to ${ART}
    COMMAND ${CMAKE_COMMAND} -E touch ${made}
    DEPENDS ${program} ${PART_FROM}
    JOB_POOL art
    COMMENT "making ${part}"
    VERBATIM)
  add_custom_target(made_${part} DEPENDS ${made})
  add_dependencies(made_art made_${part})
endfunction()

# version_of(RESULT SOURCE…): a word that changes with these sources. What is kept under such a word is made again when
# the way of making it has changed.
function(version_of result)
  set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${ARGN})
  set(hashes)
  foreach(source ${ARGN})
    cmake_path(ABSOLUTE_PATH source BASE_DIRECTORY ${CMAKE_CURRENT_SOURCE_DIR})
    file(SHA256 ${source} hash)
    string(APPEND hashes ${hash})
  endforeach()
  string(SHA256 version "${hashes}")
  string(SUBSTRING ${version} 0 12 version)
  set(${result} ${version} PARENT_SCOPE)
endfunction()
