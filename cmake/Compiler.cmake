# Warnings are errors; the development preset adds the sanitizers.
add_compile_options(-Wall -Wextra -Werror -Wno-missing-field-initializers -Wno-overloaded-virtual
                    -Wno-missing-designated-field-initializers -Wno-deprecated-declarations -pthread
                    -DGTEST_HAS_PTHREAD=1)
add_link_options(-fuse-ld=lld -pthread)

# The ground does the heavy work and seldom changes, so it is always optimised. What stands on it
# changes all day, and in development is compiled as quickly as can be.
set(GROUND_OPTIONS -O2)
set(GAME_OPTIONS -O2)

option(SANITIZE "Build with the address and undefined-behaviour sanitizers" OFF)
if(SANITIZE)
  # Checks of pointers are left to the address sanitizer: they would take half of the build's time.
  set(checks address,array-bounds,bool,enum,float-cast-overflow,integer-divide-by-zero,return,shift)
  string(APPEND checks ,signed-integer-overflow)
  add_compile_options(-fsanitize=${checks} -fno-sanitize-recover=all -fno-omit-frame-pointer
                      -fsanitize-address-use-after-return=never -gline-tables-only)
  add_link_options(-fsanitize=${checks})
endif()
if(CMAKE_BUILD_TYPE STREQUAL Debug)
  set(GROUND_OPTIONS -O1)
  set(GAME_OPTIONS -O0 -fsanitize-address-outline-instrumentation)
endif()

# Objects name no absolute path of the project, so that a clone in another folder finds the same
# objects in the compiler cache. For that a precompiled header counts by the sum of its text.
add_compile_options(-ffile-prefix-map=${CMAKE_SOURCE_DIR}=.)
find_program(CCACHE ccache)
if(CCACHE)  # it compiles nothing where it can't write, as without a home
  execute_process(COMMAND sh -c [[cache=$("$0" -k cache_dir)/tmp && mkdir -p "$cache" && test -w "$cache"]]
                          ${CCACHE} RESULT_VARIABLE unusable ERROR_QUIET)
endif()
if(CCACHE AND NOT unusable)
  # The paths of a folder with a space stay absolute in the lists of dependencies, which other clones
  # must not take over: without a base such a folder shares nothing. The namespace leaves behind what was
  # shared before that.
  set(base ${CMAKE_SOURCE_DIR})
  if(base MATCHES " ")
    set(base "")
  endif()
  set(CMAKE_CXX_COMPILER_LAUNCHER
      env CCACHE_BASEDIR=${base} CCACHE_NOHASHDIR=1 CCACHE_MAXSIZE=20G CCACHE_DEPEND=1
      CCACHE_PCH_EXTSUM=1 CCACHE_NAMESPACE=2
      CCACHE_SLOPPINESS=pch_defines,time_macros ${CCACHE})
endif()

# kind(NAME HEADER OPTIONS...): a way to compile, with one precompiled header for all its targets.
function(kind name header)
  set(pch ${CMAKE_BINARY_DIR}/${name}.pch)
  get_directory_property(options COMPILE_OPTIONS)
  string(TOUPPER "${CMAKE_BUILD_TYPE}" type)
  separate_arguments(flags UNIX_COMMAND "${CMAKE_CXX_FLAGS_${type}}")
  # Some systems name their standard folders too, which would then come before the library's own.
  list(REMOVE_ITEM GRAPHICS_INCLUDE_DIRS ${CMAKE_CXX_IMPLICIT_INCLUDE_DIRECTORIES})
  list(TRANSFORM GRAPHICS_INCLUDE_DIRS PREPEND -isystem OUTPUT_VARIABLE system)
  set(compile ${CMAKE_CXX_COMPILER} -std=c++20 ${flags} ${options} ${ARGN} ${system}
              -I${CMAKE_SOURCE_DIR}/src -I${CMAKE_SOURCE_DIR} -x c++-header ${header})
  add_custom_command(
    OUTPUT ${pch}
    COMMAND ${compile} -fpch-instantiate-templates -Xclang -fno-pch-timestamp -MD -MF ${pch}.d -o ${pch}
    COMMAND ${compile} -E -P | sha1sum > ${pch}.sum
    DEPFILE ${pch}.d COMMENT "Precompiling ${name}")
  add_custom_target(${name}_header DEPENDS ${pch})
  set_target_properties(${name}_header PROPERTIES OPTIONS "${ARGN};SHELL:-include-pch \"${pch}\"")
endfunction()

kind(ground ${CMAKE_SOURCE_DIR}/cmake/standard.h ${GROUND_OPTIONS})
kind(game ${CMAKE_SOURCE_DIR}/cmake/game.h ${GAME_OPTIONS})
kind(ground_test ${CMAKE_SOURCE_DIR}/cmake/ground_test.h ${GAME_OPTIONS})
kind(game_test ${CMAKE_SOURCE_DIR}/cmake/game_test.h ${GAME_OPTIONS})
