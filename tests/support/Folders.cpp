/*
 * Returns the macro TESTS_FOLDER as a string of its own.
 */
#include "support/Folders.h"

std::string TestsFolder() {
    return TESTS_FOLDER;
}
