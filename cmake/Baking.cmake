# The steps from drawings to texture pages.

# run_when_changed(<program> <output> <comment> ARGUMENTS <argument>... DEPENDS <file>...): a step that doesn't run
# just because its program was linked again. A copy of the program keeps its age while its bytes stay the same.
function(run_when_changed program output comment)
  cmake_parse_arguments(ARG "" "" "ARGUMENTS;DEPENDS" ${ARGN})
  set(copy ${CMAKE_CURRENT_BINARY_DIR}/copies/${program})
  add_custom_command(
    OUTPUT ${copy}
    COMMAND ${CMAKE_COMMAND} -E copy_if_different $<TARGET_FILE:${program}> ${copy}
    DEPENDS ${program}
    COMMENT "Looking for changes in ${program}"
    VERBATIM)
  add_custom_command(
    OUTPUT ${output}
    COMMAND ${copy} ${ARG_ARGUMENTS}
    DEPENDS ${copy} ${ARG_DEPENDS}
    COMMENT ${comment}
    VERBATIM)
endfunction()

# measure_table(<library> <table>): a program that holds nothing but the table's drawings measures them, so that
# they are drawn again only when their own code has changed.
set(measures ${CMAKE_BINARY_DIR}/art/measures)
file(MAKE_DIRECTORY ${measures})
function(measure_table library table)
  set(program measure-${table})
  add_executable(${program} EXCLUDE_FROM_ALL tools/measure.cpp)
  target_compile_definitions(${program} PRIVATE CLIP_TABLE=${table})
  target_link_libraries(${program} PRIVATE measuring ${library})
  target_link_options(${program} PRIVATE -s -Wl,--build-id=none)  # lines that only move change nothing
  set_target_properties(${program} PROPERTIES RUNTIME_OUTPUT_DIRECTORY ${CMAKE_CURRENT_BINARY_DIR})
  run_when_changed(${program} ${measures}/${table}.txt "Drawing ${table}" ARGUMENTS ${measures}/${table}.txt)
  add_custom_target(${table}_measured DEPENDS ${measures}/${table}.txt)
endfunction()

# add_drawings(<library> <function> <source>...): compiles drawings, and writes Library::<function>, which lists their
# tables. Sets <library>_tables.
function(add_drawings library function)
  set(tables "")
  set(declarations "")
  set(rows "")
  set(table_files ${ARGN})
  list(FILTER table_files INCLUDE REGEX "Clips\\.cpp$")
  foreach(file IN LISTS table_files)
    get_filename_component(table ${file} NAME_WE)
    file(STRINGS ${file} definition REGEX "^std::span<const Clip> ${table}\\(\\)")
    if(NOT definition)
      continue()
    endif()
    set(use Both)
    if(file MATCHES "^side/")
      set(use Side)
    elseif(file MATCHES "^(${road_only_folders})/")
      set(use Road)
    endif()
    list(APPEND tables ${table})
    string(APPEND declarations "std::span<const Clip> ${table}();\n")
    string(APPEND rows "        {\"${table}\", ${table}, ClipTable::Use::${use}},\n")
    measure_table(${library} ${table})
  endforeach()
  file(CONFIGURE OUTPUT ${function}.cpp CONTENT "#include \"art/Library.h\"
${declarations}
std::vector<ClipTable> Library::${function}() {
    return {
${rows}    };
}
")
  add_library(${library} STATIC ${ARGN} ${CMAKE_CURRENT_BINARY_DIR}/${function}.cpp)
  use_standard_headers(${library})
  set(${library}_tables ${tables} PARENT_SCOPE)
endfunction()

# bake_game(<library> <program> <folder> <UI layout> <table>...): the library holds one game's pages.
function(bake_game library program folder layout)
  if(RIDGEBURN_ASSETS_FROM)
    add_library(${library} STATIC ${RIDGEBURN_ASSETS_FROM}/${folder}/EmbeddedArt.cpp)
    target_include_directories(${library} PRIVATE ${PROJECT_SOURCE_DIR}/src)
    return()
  endif()
  set(baked ${CMAKE_BINARY_DIR}/${folder})
  list(TRANSFORM ARGN REPLACE ".+" "${measures}/\\0.txt" OUTPUT_VARIABLE measured)
  list(TRANSFORM ARGN APPEND _measured OUTPUT_VARIABLE measuring_steps)
  run_when_changed(${program} ${baked}/EmbeddedArt.cpp "Baking the drawings into ${folder}"
                   ARGUMENTS ${baked} ${layout} ${measures} DEPENDS ${layout} ${measured})
  add_library(${library} STATIC ${baked}/EmbeddedArt.cpp)
  add_dependencies(${library} ${measuring_steps})
  target_include_directories(${library} PRIVATE ${PROJECT_SOURCE_DIR}/src)
endfunction()
