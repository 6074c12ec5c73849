#pragma once

#include <string>

// Where the tests stand. Only one source knows, so that all others compile to the same in every copy of the project.
std::string TestsFolder();
