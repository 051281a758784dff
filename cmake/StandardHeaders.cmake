# use_standard_headers(<target>): the standard library's headers are most of what a small source file costs, so
# they are compiled once for all targets. Files still include what they use.
file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/standard_headers.cpp CONTENT "")
add_library(standard_headers OBJECT ${CMAKE_BINARY_DIR}/standard_headers.cpp)
target_precompile_headers(standard_headers PRIVATE <algorithm> <array> <cmath> <cstdint> <deque> <functional> <map>
  <memory> <numbers> <optional> <set> <span> <sstream> <string> <string_view> <utility> <vector>)

function(use_standard_headers target)
  target_precompile_headers(${target} REUSE_FROM standard_headers)
endfunction()
