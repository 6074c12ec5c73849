/*
 * Checks that tables of an SQLite file can be read as rows of text. The fixture writes the file
 * through SQLite's own interface, so that the class under test only has to read it. Each check
 * opens the file anew, and whatever can't be read has to end in an exception.
 */
#include <gtest/gtest.h>
#include <sqlite3.h>

#include <fstream>

#include "platform/database/Database.h"

using Platform::Database;

namespace {

class DatabaseTest : public testing::Test {
protected:
    DatabaseTest() { std::filesystem::remove(file); }
    ~DatabaseTest() override { std::filesystem::remove(file); }

    // Opening creates the file if there is none. The connection is closed again before the test
    // opens its own.
    void Run(const char* statements) {
        sqlite3* connection = nullptr;
        sqlite3_open(file.c_str(), &connection);
        EXPECT_EQ(sqlite3_exec(connection, statements, nullptr, nullptr, nullptr), SQLITE_OK);
        sqlite3_close(connection);
    }

    // The process number keeps test programs that run side by side apart. Members are set before
    // the constructor's body, so the name is ready when old remains are removed there.
    const std::filesystem::path file = std::filesystem::temp_directory_path() / ("texts-" + std::to_string(getpid()) + ".s3db");
};

}  // namespace

TEST_F(DatabaseTest, ReadsTheColumnsAskedForAsTexts) {
    Run("CREATE TABLE texts (id TEXT, English TEXT, Welsh TEXT, count INTEGER);"
        "INSERT INTO texts VALUES ('a', 'Yes', 'Ie', 1), ('b', 'Café, \"you\"', NULL, 2), ('c', '', 'x', NULL)");
    // Columns come in the order asked for, not the table's, and NULL reads as empty text.
    EXPECT_EQ(Database(file).Select("texts", {"Welsh", "id", "English"}),
              (std::vector<Database::Row>{{"Ie", "a", "Yes"}, {"", "b", "Café, \"you\""}, {"x", "c", ""}}));
    EXPECT_EQ(Database(file).Select("texts", {"count"}), (std::vector<Database::Row>{{"1"}, {"2"}, {""}}));
}

TEST_F(DatabaseTest, WhatIsMissingOrDamagedIsAnError) {
    EXPECT_THROW(Database(file).Select("texts", {"id"}), std::runtime_error);
    EXPECT_FALSE(std::filesystem::exists(file)) << "and no new file is made";
    Run("CREATE TABLE texts (id TEXT)");
    // A table without rows is no error, unlike a missing one.
    EXPECT_TRUE(Database(file).Select("texts", {"id"}).empty());
    EXPECT_THROW(Database(file).Select("texts", {"Welsh"}), std::runtime_error);
    EXPECT_THROW(Database(file).Select("other", {"id"}), std::runtime_error);
    // The quote belongs to the name and must not end it; there is no table called that, so it
    // throws.
    EXPECT_THROW(Database(file).Select("texts\" WHERE 1; --", {"id"}), std::runtime_error);
    std::ofstream(file) << std::string(5000, 'x');
    EXPECT_THROW(Database(file).Select("texts", {"id"}), std::runtime_error);
}
