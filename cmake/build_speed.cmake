# What makes building quick. None of it changes what is built.

# Most of a file's compile time goes to headers that nearly every file includes, so these are compiled once.
# The game's own headers are not among them: each of its files would be compiled anew whenever one changes.
# The sanitizers' preset builds without them, which shows that each file still includes what it uses.
set(COMMON_LIBRARY_HEADERS
  <algorithm> <array> <chrono> <cmath> <coroutine> <deque> <filesystem> <functional> <map> <memory> <optional>
  <ranges> <set> <span> <string> <unordered_map> <variant> <vector>
  <fmt/format.h> <glm/mat4x4.hpp> <nlohmann/json_fwd.hpp>)

# The headers are read and the templates made only once for a whole folder, which halves the time. So things that are
# private to two files of one folder need different names. The other presets compile each file alone.
option(COMPILE_BY_FOLDER "Compile the files of a folder as one" OFF)
function(compile_by_folder target)
  set_target_properties(${target} PROPERTIES UNITY_BUILD ${COMPILE_BY_FOLDER} UNITY_BUILD_MODE GROUP)
  foreach(source ${ARGN})
    cmake_path(GET source PARENT_PATH folder)
    file(RELATIVE_PATH folder ${CMAKE_SOURCE_DIR} ${folder})
    string(MAKE_C_IDENTIFIER ${folder} group)
    set_source_files_properties(${source} PROPERTIES UNITY_GROUP ${group})
  endforeach()
endfunction()

# The compiler walks through much memory, and is a fifth quicker with large pages.
set(CMAKE_CXX_COMPILER_LAUNCHER env GLIBC_TUNABLES=glibc.malloc.hugetlb=1)

find_program(CCACHE ccache)
if(CCACHE)
  if(CMAKE_DISABLE_PRECOMPILE_HEADERS)
    # Paths count from the root of the tree, so that all work trees share what one of them has compiled.
    # A precompiled header names its own tree: whoever builds in several does better with this switch on.
    set(cache_settings CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1)
    add_compile_options(-ffile-compilation-dir=build)
  else()
    set(cache_settings CCACHE_SLOPPINESS=pch_defines,time_macros)
    add_compile_options("$<$<CXX_COMPILER_ID:Clang>:SHELL:-Xclang -fno-pch-timestamp>")
  endif()
  # Who builds with a home that cannot be written keeps the cache beside the build.
  execute_process(COMMAND mkdir -p $ENV{HOME}/.cache/ccache RESULT_VARIABLE no_home ERROR_QUIET)
  if(no_home AND NOT DEFINED ENV{CCACHE_DIR})
    list(APPEND cache_settings CCACHE_DIR=${CMAKE_BINARY_DIR}/ccache)
  endif()
  list(APPEND CMAKE_CXX_COMPILER_LAUNCHER ${cache_settings} CCACHE_DEPEND=1 CCACHE_INODECACHE=1 CCACHE_MAXSIZE=20G ${CCACHE})
endif()

find_program(MOLD mold)
if(MOLD)
  add_link_options(-fuse-ld=mold)
endif()
