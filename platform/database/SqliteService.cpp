/*
 * Opens the file for one SQL statement, runs it and gives back the rows as texts. Select and
 * ExecuteQuery both go through Run and differ in the access they ask for; the connection ends with
 * each call.
 */
#include "platform/database/SqliteService.h"

#include <sqlite3.h>

#include <memory>
#include <stdexcept>

namespace Platform {
namespace {

std::string Quoted(const std::string& name) {
    std::string quoted = "\"";
    // A quote within a name is doubled, so a"b becomes "a""b" and stays one identifier.
    for (const char letter : name) quoted.append(letter == '"' ? 2 : 1, letter);
    return quoted + '"';
}

}  // namespace

std::vector<SqliteService::Row> SqliteService::Select(const std::string& table, const std::vector<std::string>& fields) const {
    std::string statement = "SELECT ";
    for (const std::string& field : fields) statement += (&field == &fields.front() ? "" : ", ") + Quoted(field);
    return Run(statement + " FROM " + Quoted(table), SQLITE_OPEN_READONLY);
}

void SqliteService::ExecuteQuery(const std::string& query) const {
    Run(query, SQLITE_OPEN_READWRITE);
}

std::vector<SqliteService::Row> SqliteService::Run(const std::string& text, int access) const {
    sqlite3* opened = nullptr;
    const int result = sqlite3_open_v2(file.c_str(), &opened, access, nullptr);
    // Owned before the result is checked, since SQLite can hand out a connection even when opening
    // fails, and the error message is read from it.
    const std::unique_ptr<sqlite3, int (*)(sqlite3*)> connection(opened, sqlite3_close);
    const auto check = [&](bool fine) {
        if (!fine) throw std::runtime_error(file.string() + ": " + sqlite3_errmsg(opened));
    };
    check(result == SQLITE_OK);
    sqlite3_db_config(opened, SQLITE_DBCONFIG_DQS_DML, 0, nullptr);  // else an unknown column reads as its own name

    sqlite3_stmt* prepared = nullptr;
    check(sqlite3_prepare_v2(opened, text.c_str(), -1, &prepared, nullptr) == SQLITE_OK);
    // Declared after the connection and so finalized before it: sqlite3_close refuses while a
    // statement is still alive.
    const std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)> statement(prepared, sqlite3_finalize);

    std::vector<Row> rows;
    int step;
    while ((step = sqlite3_step(prepared)) == SQLITE_ROW) {
        Row& row = rows.emplace_back();
        for (int i = 0; i < sqlite3_column_count(prepared); ++i) {
            // The text is fetched before its length, since fetching may convert the value and so
            // change the byte count.
            const auto text = reinterpret_cast<const char*>(sqlite3_column_text(prepared, i));
            row.emplace_back(text ? text : "", sqlite3_column_bytes(prepared, i));
        }
    }
    check(step == SQLITE_DONE);
    return rows;
}

}  // namespace Platform
