#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <string_view>
#include <vector>

/// A table as spreadsheets write it: fields between commas, with quotes where they hold commas,
/// quotes or line breaks. The first line names the columns.
class Sheet {
 public:
  /// One cell a column.
  struct Row : std::vector<std::string> {
    std::string place;  ///< "file:line"
  };

  Sheet() = default;
  /// These throw for what is no such table.
  explicit Sheet(std::string_view csv, const std::string& file = "");
  /// The file `table`.csv joined with every .csv file in the folder `table`, by their names. The
  /// files may have different columns; without any the table is empty.
  static Sheet read(const std::filesystem::path& table);
  /// Every table of a folder, by its name.
  static std::map<std::string, Sheet> readFolder(const std::filesystem::path& folder);

  bool has(std::string_view column) const;
  /// The cell, "" where there is no such column.
  const std::string& cell(const Row& row, std::string_view column) const;
  /// Throws when the cell holds anything but a number.
  double number(const Row& row, std::string_view column, double byDefault = 0) const;
  /// All that the table holds, for telling whether it changed.
  std::string content() const;

  std::vector<std::string> columns;
  std::vector<Row> rows;

 private:
  void join(const Sheet& other);
};
