# Most of what a small source file costs is the standard library: reading its headers, and making the same
# vectors, strings and functions from their templates as the file next to it. Both are done once for many files.
# Files still include what they use.

option(RIDGEBURN_BY_FOLDER "Compile the files of a folder together" ON)

file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/standard_headers.cpp CONTENT "")
add_library(standard_headers OBJECT ${CMAKE_BINARY_DIR}/standard_headers.cpp)
target_precompile_headers(standard_headers PRIVATE <algorithm> <array> <cmath> <cstdint> <deque> <functional> <map>
  <memory> <numbers> <optional> <set> <span> <sstream> <string> <string_view> <utility> <vector>)

# use_standard_headers(<target>)
function(use_standard_headers target)
  target_precompile_headers(${target} REUSE_FROM standard_headers)
endfunction()

# compile_by_folder(<target> [APART <regular expression>]): the files of each folder are compiled as one, in about
# a quarter of the time. So they share their unnamed namespace, and a name that two of them use is an error: rename
# one, or keep the file APART.
function(compile_by_folder target)
  if(NOT RIDGEBURN_BY_FOLDER)
    return()
  endif()
  cmake_parse_arguments(ARG "" "APART" "" ${ARGN})
  get_target_property(sources ${target} SOURCES)
  list(FILTER sources INCLUDE REGEX "\\.cpp$")
  if(ARG_APART)
    list(FILTER sources EXCLUDE REGEX "${ARG_APART}")
  endif()
  foreach(source IN LISTS sources)
    get_filename_component(path ${source} ABSOLUTE)
    cmake_path(IS_PREFIX CMAKE_BINARY_DIR ${path} is_generated)  # no regular expression: a folder may be named c++
    if(is_generated)
      continue()
    endif()
    get_filename_component(folder ${path} DIRECTORY)
    file(RELATIVE_PATH folder ${PROJECT_SOURCE_DIR} ${folder})
    string(MAKE_C_IDENTIFIER ${folder} group)
    set_source_files_properties(${source} PROPERTIES UNITY_GROUP ${group})
  endforeach()
  set_target_properties(${target} PROPERTIES UNITY_BUILD ON UNITY_BUILD_MODE GROUP)
  target_compile_options(${target} PRIVATE
                         $<$<CXX_COMPILER_ID:GNU>:-Wno-subobject-linkage>)  # GCC takes the files for headers
endfunction()
