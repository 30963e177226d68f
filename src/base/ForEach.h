#pragma once

// FOR_EACH(macro, a, b, c) makes macro(a) macro(b) macro(c), for up to 340 names.
#define FOR_EACH(macro, ...) __VA_OPT__(FOR_EACH_SCAN(FOR_EACH_STEP(macro, __VA_ARGS__)))

// Each step leaves the next one unexpanded, and every scan expands one more.
#define FOR_EACH_STEP(macro, first, ...) \
  macro(first) __VA_OPT__(FOR_EACH_AGAIN FOR_EACH_BRACKETS(macro, __VA_ARGS__))
#define FOR_EACH_AGAIN() FOR_EACH_STEP
#define FOR_EACH_BRACKETS ()

#define FOR_EACH_SCAN(...) FOR_EACH_SCAN3(FOR_EACH_SCAN3(FOR_EACH_SCAN3(FOR_EACH_SCAN3(__VA_ARGS__))))
#define FOR_EACH_SCAN3(...) FOR_EACH_SCAN2(FOR_EACH_SCAN2(FOR_EACH_SCAN2(FOR_EACH_SCAN2(__VA_ARGS__))))
#define FOR_EACH_SCAN2(...) FOR_EACH_SCAN1(FOR_EACH_SCAN1(FOR_EACH_SCAN1(FOR_EACH_SCAN1(__VA_ARGS__))))
#define FOR_EACH_SCAN1(...) FOR_EACH_SCAN0(FOR_EACH_SCAN0(FOR_EACH_SCAN0(FOR_EACH_SCAN0(__VA_ARGS__))))
#define FOR_EACH_SCAN0(...) __VA_ARGS__
