/*
 * Joins a name to TEST_DATA, a string literal set at build time.
 */
#include "tests/support/data.h"

std::string TestData(const std::string& name) { return std::string(TEST_DATA "/") + name; }
