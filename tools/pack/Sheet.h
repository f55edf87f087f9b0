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
  using Row = std::vector<std::string>;  ///< one cell a column

  /// These throw for what is no such table.
  explicit Sheet(std::string_view csv);
  static Sheet read(const std::filesystem::path& file);
  /// Every .csv file of a folder, by its name without the ending.
  static std::map<std::string, Sheet> readFolder(const std::filesystem::path& folder);

  /// The cell, "" where there is no such column.
  const std::string& cell(const Row& row, std::string_view column) const;
  /// Throws when the cell holds anything but a number.
  double number(const Row& row, std::string_view column, double byDefault = 0) const;

  Row columns;
  std::vector<Row> rows;
};
