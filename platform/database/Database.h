#pragma once

#include <filesystem>
#include <string>
#include <vector>

namespace Platform {

// A SQLite file that the game only reads. It is open during a question only, so that it can be replaced.
class Database {
public:
    using Row = std::vector<std::string>;

    explicit Database(std::filesystem::path file) : file(std::move(file)) {}

    // All rows of a table, each with these columns as texts; an empty one where the table holds NULL. Throws std::runtime_error when the
    // file, the table or a column is missing or damaged.
    std::vector<Row> Select(const std::string& table, const std::vector<std::string>& columns) const;

private:
    std::filesystem::path file;
};

}  // namespace Platform
