# module(NAME DEPENDS ...): the library made of src/NAME, the tests in tests/NAME as the program
# NAME_tests, and the benchmarks in bench/NAME as NAME_bench. New files are found by themselves; a
# main.cpp belongs to a program, not to the library. TESTED_WITH names what only the tests link.
function(module name)
  cmake_parse_arguments(ARG "" "" "DEPENDS;TESTED_WITH" ${ARGN})
  string(REPLACE "/" "_" target ${name})

  file(GLOB_RECURSE sources CONFIGURE_DEPENDS src/${name}/*.cpp)
  list(FILTER sources EXCLUDE REGEX "/main.cpp$")
  add_library(${target} STATIC ${sources})
  target_include_directories(${target} PUBLIC ${CMAKE_SOURCE_DIR}/src)
  target_link_libraries(${target} PUBLIC ${ARG_DEPENDS} PRIVATE strict)
  target_precompile_headers(${target} PRIVATE ${CMAKE_SOURCE_DIR}/cmake/standard.h)

  file(GLOB_RECURSE tests CONFIGURE_DEPENDS tests/${name}/*.cpp)
  if(tests)
    add_executable(${target}_tests ${tests} ${CMAKE_SOURCE_DIR}/tests/support/main.cpp)
    target_include_directories(${target}_tests PRIVATE ${CMAKE_SOURCE_DIR}/tests)
    target_link_libraries(${target}_tests PRIVATE ${target} ${ARG_TESTED_WITH} GTest::gtest
                          GTest::gmock strict)
    target_precompile_headers(${target}_tests PRIVATE ${CMAKE_SOURCE_DIR}/cmake/standard.h
                              <gmock/gmock.h> <gtest/gtest.h>)
    add_test(NAME ${target} COMMAND ${target}_tests WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
  endif()

  file(GLOB_RECURSE benches CONFIGURE_DEPENDS bench/${name}/*.cpp)
  if(benches)
    add_executable(${target}_bench ${benches})
    target_link_libraries(${target}_bench PRIVATE ${target} benchmark::benchmark_main strict)
    set_property(GLOBAL APPEND PROPERTY BENCHMARKS ${target}_bench)
  endif()
endfunction()
