#include "Sheet.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <stdexcept>

#include "Files.h"
#include "runtime/objects/Numbers.h"

namespace {

std::vector<Sheet::Row> readRows(std::string_view csv) {
  std::vector<Sheet::Row> rows;
  Sheet::Row row{""};
  bool quoted = false;
  auto endRow = [&] {
    if (row.size() > 1 || !row[0].empty()) rows.push_back(std::move(row));
    row = {""};
  };
  constexpr std::string_view Mark = "\xEF\xBB\xBF";  // that some spreadsheets begin with
  for (std::size_t i = csv.starts_with(Mark) ? Mark.size() : 0; i < csv.size(); ++i) {
    char sign = csv[i];
    if (sign == '"' && quoted && csv.substr(i + 1).starts_with('"')) {
      row.back() += csv[++i];
    } else if (sign == '"') {
      quoted = !quoted;
    } else if (sign == ',' && !quoted) {
      row.emplace_back();
    } else if (sign == '\n' && !quoted) {
      endRow();
    } else if (sign != '\r') {
      row.back() += sign;
    }
  }
  if (quoted) throw std::runtime_error("a quote does not end");
  endRow();
  return rows;
}

}  // namespace

Sheet::Sheet(std::string_view csv) : rows(readRows(csv)) {
  if (rows.empty()) throw std::runtime_error("the names of the columns are missing");
  columns = std::move(rows.front());
  rows.erase(rows.begin());
  for (Row& row : rows) {
    if (row.size() > columns.size()) {
      throw std::runtime_error("the row that begins with \"" + row[0] + "\" has too many fields");
    }
    row.resize(columns.size());
  }
}

Sheet Sheet::read(const std::filesystem::path& file) {
  try {
    return Sheet(readFile(file));
  } catch (const std::exception& error) {
    throw std::runtime_error(file.string() + ": " + error.what());
  }
}

std::map<std::string, Sheet> Sheet::readFolder(const std::filesystem::path& folder) {
  std::map<std::string, Sheet> sheets;
  for (const auto& entry : std::filesystem::directory_iterator(folder)) {
    if (entry.path().extension() != ".csv") continue;
    sheets.emplace(entry.path().stem().string(), read(entry.path()));
  }
  return sheets;
}

const std::string& Sheet::cell(const Row& row, std::string_view column) const {
  static const std::string none;
  auto found = std::ranges::find(columns, column);
  return found == columns.end() ? none : row[std::size_t(found - columns.begin())];
}

double Sheet::number(const Row& row, std::string_view column, double byDefault) const {
  const std::string& text = cell(row, column);
  double number = text.empty() ? byDefault : runtime::textToNumber(text);
  if (std::isnan(number)) {
    throw std::runtime_error("\"" + text + "\" in " + std::string(column) + " is no number");
  }
  return number;
}
