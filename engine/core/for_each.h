#pragma once
// FOR_EACH(macro, context, a, b, ...) writes macro(context, a) macro(context, b) ... for up to 170 names.
// Every scan reads all that was written so far, so each one takes eight names, and there are few of them.

#define FOR_EACH(m, c, ...) __VA_OPT__(FOR_EACH_SCAN(FOR_EACH_1(m, c, __VA_ARGS__)))

#define FOR_EACH_1(m, c, x, ...) m(c, x) __VA_OPT__(FOR_EACH_2(m, c, __VA_ARGS__))
#define FOR_EACH_2(m, c, x, ...) m(c, x) __VA_OPT__(FOR_EACH_3(m, c, __VA_ARGS__))
#define FOR_EACH_3(m, c, x, ...) m(c, x) __VA_OPT__(FOR_EACH_4(m, c, __VA_ARGS__))
#define FOR_EACH_4(m, c, x, ...) m(c, x) __VA_OPT__(FOR_EACH_5(m, c, __VA_ARGS__))
#define FOR_EACH_5(m, c, x, ...) m(c, x) __VA_OPT__(FOR_EACH_6(m, c, __VA_ARGS__))
#define FOR_EACH_6(m, c, x, ...) m(c, x) __VA_OPT__(FOR_EACH_7(m, c, __VA_ARGS__))
#define FOR_EACH_7(m, c, x, ...) m(c, x) __VA_OPT__(FOR_EACH_8(m, c, __VA_ARGS__))
#define FOR_EACH_8(m, c, x, ...) m(c, x) __VA_OPT__(FOR_EACH_AGAIN FOR_EACH_PARENS(m, c, __VA_ARGS__))
#define FOR_EACH_AGAIN() FOR_EACH_1
#define FOR_EACH_PARENS ()

#define FOR_EACH_SCAN(...) FOR_EACH_SCAN2(FOR_EACH_SCAN2(FOR_EACH_SCAN2(FOR_EACH_SCAN2(__VA_ARGS__))))
#define FOR_EACH_SCAN2(...) FOR_EACH_SCAN1(FOR_EACH_SCAN1(FOR_EACH_SCAN1(FOR_EACH_SCAN1(__VA_ARGS__))))
#define FOR_EACH_SCAN1(...) __VA_ARGS__
