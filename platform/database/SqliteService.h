#pragma once

#include <filesystem>
#include <string>
#include <vector>

namespace Platform {

// A SQLite file. It is open during a call only, so that it can be replaced. All throws std::runtime_error when the file, a table or a
// column is missing or damaged.
class SqliteService {
public:
    using Row = std::vector<std::string>;

    explicit SqliteService(std::filesystem::path databasePath) : file(std::move(databasePath)) {}

    // All rows of a table, each with these fields as texts; an empty one where the table holds NULL.
    std::vector<Row> Select(const std::string& table, const std::vector<std::string>& fields) const;
    // A statement of the program's own that gives no rows.
    void ExecuteQuery(const std::string& query) const;

private:
    std::vector<Row> Run(const std::string& statement, int access) const;

    std::filesystem::path file;
};

}  // namespace Platform
