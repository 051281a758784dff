# embed_files(<target> <table> FILES <file>...): puts files into the program, each under its own file name.
#
# In C++, <table> is a function of that name in platform/EmbeddedFiles.h that lists them. The assembler copies
# the bytes, so that 10 MB cost no compile time.
function(embed_files target table)
  cmake_parse_arguments(ARG "" "" "FILES" ${ARGN})
  set(assembly ".section .rodata\n")
  set(rows "")
  set(symbols "")
  set(number 0)
  foreach(file IN LISTS ARG_FILES)
    get_filename_component(name ${file} NAME)
    set(symbol ${table}_${number})
    string(APPEND assembly
      ".global ${symbol}, ${symbol}_end\n.balign 16\n${symbol}: .incbin \"${file}\"\n${symbol}_end: .byte 0\n")
    string(APPEND symbols "extern \"C\" const unsigned char ${symbol}[], ${symbol}_end[];\n")
    string(APPEND rows "    {\"${name}\", {${symbol}, ${symbol}_end}},\n")
    math(EXPR number "${number} + 1")
  endforeach()
  string(APPEND assembly ".section .note.GNU-stack,\"\",@progbits\n")

  set(base ${CMAKE_CURRENT_BINARY_DIR}/${target}_${table})
  file(GENERATE OUTPUT ${base}.S CONTENT "${assembly}")
  file(GENERATE OUTPUT ${base}.cpp CONTENT
"#include <array>
#include \"platform/EmbeddedFiles.h\"
${symbols}
std::span<const EmbeddedFile> ${table}() {
    static const std::array<EmbeddedFile, ${number}> files{{
${rows}    }};
    return files;
}
")
  set_source_files_properties(${base}.S PROPERTIES LANGUAGE ASM GENERATED TRUE OBJECT_DEPENDS "${ARG_FILES}")
  set_source_files_properties(${base}.cpp PROPERTIES GENERATED TRUE)
  target_sources(${target} PRIVATE ${base}.S ${base}.cpp)
  target_include_directories(${target} PUBLIC ${PROJECT_SOURCE_DIR}/src)
endfunction()
