/*
 * Checks a service that reads columns of an SQLite table as text and also runs statements that
 * change the file. Test data is laid down through SQLite's own interface, then each call works on
 * a new service object, so results have to pass through the file and not through memory. Reading
 * must not create a missing file, and failures are exceptions.
 */
#include <gtest/gtest.h>
#include <sqlite3.h>

#include <fstream>

#include "platform/database/SqliteService.h"

using Platform::SqliteService;

namespace {

class SqliteServiceTest : public testing::Test {
protected:
    SqliteServiceTest() { std::filesystem::remove(file); }
    ~SqliteServiceTest() override { std::filesystem::remove(file); }

    // Checks that the statements succeed, so that a mistake in the test data shows here and not as
    // a wrong result later.
    void Run(const char* statements) {
        sqlite3* connection = nullptr;
        sqlite3_open(file.c_str(), &connection);
        EXPECT_EQ(sqlite3_exec(connection, statements, nullptr, nullptr, nullptr), SQLITE_OK);
        sqlite3_close(connection);
    }

    // Removed before and after each test, so that every test starts without a file and Run has to
    // make it.
    const std::filesystem::path file = std::filesystem::temp_directory_path() / ("texts-" + std::to_string(getpid()) + ".s3db");
};

}  // namespace

TEST_F(SqliteServiceTest, ReadsTheColumnsAskedForAsTexts) {
    Run("CREATE TABLE texts (id TEXT, English TEXT, Welsh TEXT, count INTEGER);"
        "INSERT INTO texts VALUES ('a', 'Yes', 'Ie', 1), ('b', 'Café, \"you\"', NULL, 2), ('c', '', 'x', NULL)");
    EXPECT_EQ(SqliteService(file).Select("texts", {"Welsh", "id", "English"}),
              (std::vector<SqliteService::Row>{{"Ie", "a", "Yes"}, {"", "b", "Café, \"you\""}, {"x", "c", ""}}));
    // Integers arrive as their digits, and NULL again as empty text.
    EXPECT_EQ(SqliteService(file).Select("texts", {"count"}), (std::vector<SqliteService::Row>{{"1"}, {"2"}, {""}}));
}

TEST_F(SqliteServiceTest, ItsOwnStatementsChangeTheFile) {
    Run("CREATE TABLE texts (id TEXT)");
    // This service object is gone at the end of the line. The next one finds the row, so the
    // change was written to the file.
    SqliteService(file).ExecuteQuery("INSERT INTO texts VALUES ('a')");
    EXPECT_EQ(SqliteService(file).Select("texts", {"id"}), (std::vector<SqliteService::Row>{{"a"}}));
    // A statement that SQLite refuses throws, so a failed change can't pass unnoticed.
    EXPECT_THROW(SqliteService(file).ExecuteQuery("INSERT INTO nowhere VALUES (1)"), std::runtime_error);
}

TEST_F(SqliteServiceTest, WhatIsMissingOrDamagedIsAnError) {
    // Comes before Run, while there is no file yet.
    EXPECT_THROW(SqliteService(file).Select("texts", {"id"}), std::runtime_error);
    EXPECT_FALSE(std::filesystem::exists(file)) << "and no new file is made";
    Run("CREATE TABLE texts (id TEXT)");
    EXPECT_TRUE(SqliteService(file).Select("texts", {"id"}).empty());
    EXPECT_THROW(SqliteService(file).Select("texts", {"Welsh"}), std::runtime_error);
    EXPECT_THROW(SqliteService(file).Select("other", {"id"}), std::runtime_error);
    EXPECT_THROW(SqliteService(file).Select("texts\" WHERE 1; --", {"id"}), std::runtime_error);
    // Overwrites the database with text that SQLite can't take for one; the table that could be
    // read above is gone.
    std::ofstream(file) << std::string(5000, 'x');
    EXPECT_THROW(SqliteService(file).Select("texts", {"id"}), std::runtime_error);
}
