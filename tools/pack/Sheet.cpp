/*
 * Reads tables from CSV into rows of text and finds cells by the name of their column. read()
 * joins all files of one table by column names, so they may differ in their columns and in the
 * order of them. After loading and after each join, every row is as long as columns; cell() relies
 * on this, and on getting a row of its own sheet. What is missing reads as an empty text, for
 * which number() takes the default.
 */
#include "Sheet.h"

#include <algorithm>
#include <cmath>
#include <set>
#include <stdexcept>

#include "Files.h"
#include "runtime/objects/Numbers.h"

namespace fs = std::filesystem;

namespace {

std::vector<Sheet::Row> readRows(std::string_view csv, const std::string& file) {
  std::vector<Sheet::Row> rows;
  int line = 1;
  Sheet::Row row{{""}, file + ":1"};
  bool quoted = false;
  auto endRow = [&] {
    // A blank line is one empty field and adds no row.
    if (row.size() > 1 || !row[0].empty()) rows.push_back(std::move(row));
    row = {{""}, file + ":" + std::to_string(line)};
  };
  constexpr std::string_view Mark = "\xEF\xBB\xBF";  // that some spreadsheets begin with
  for (std::size_t i = csv.starts_with(Mark) ? Mark.size() : 0; i < csv.size(); ++i) {
    char sign = csv[i];
    // Counted before anything else, so line ends inside quotes count too and endRow() already gets
    // the number of the next line. A row that spans several lines is named by its first.
    line += sign == '\n';
    // Inside quotes a doubled quote stands for one, and the second is stepped over so that it does
    // not end the quoting.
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
  if (quoted) throw std::runtime_error(row.place + ": a quote does not end");
  // The last line may lack its line end. If it has one, the row is empty here and is dropped.
  endRow();
  return rows;
}

}  // namespace

Sheet::Sheet(std::string_view csv, const std::string& file) : rows(readRows(csv, file)) {
  if (rows.empty()) throw std::runtime_error(file + ": the names of the columns are missing");
  columns = std::move(rows.front());
  rows.erase(rows.begin());
  for (Row& row : rows) {
    // A field beyond the last column would have no name to be found by, while missing ones at the
    // end are filled up as empty.
    if (row.size() > columns.size()) throw std::runtime_error(row.place + ": too many fields");
    row.resize(columns.size());
  }
}

Sheet Sheet::read(const fs::path& table) {
  // The set puts the files in order, so the rows come out the same on every machine. A file and a
  // folder of the same name both belong to the table, and with neither the sheet stays empty.
  std::set<fs::path> files;
  if (fs::path alone = table.string() + ".csv"; fs::exists(alone)) files.insert(alone);
  if (fs::is_directory(table)) {
    for (const auto& entry : fs::directory_iterator(table)) {
      if (entry.path().extension() == ".csv") files.insert(entry.path());
    }
  }
  Sheet sheet;
  for (const fs::path& file : files) sheet.join(Sheet(readFile(file), file.string()));
  return sheet;
}

std::map<std::string, Sheet> Sheet::readFolder(const fs::path& folder) {
  std::map<std::string, Sheet> sheets;
  for (const auto& entry : fs::directory_iterator(folder)) {
    std::string name = entry.path().stem().string();
    bool isTable = entry.is_directory() || entry.path().extension() == ".csv";
    // "a.csv" and a folder "a" give the same name, but read() takes both at once, so the second is
    // skipped.
    if (isTable && !sheets.contains(name)) sheets.emplace(name, read(folder / name));
  }
  return sheets;
}

void Sheet::join(const Sheet& other) {
  for (const std::string& column : other.columns) {
    if (!has(column)) columns.push_back(column);
  }
  // Rows already here get empty cells for the new columns. Joining name, id, cost to id, name
  // gives id, name, cost, and the loop below puts the other cells in that order.
  for (Row& row : rows) row.resize(columns.size());
  for (const Row& row : other.rows) {
    Row& joined = rows.emplace_back(Row{{}, row.place});
    for (const std::string& column : columns) joined.push_back(other.cell(row, column));
  }
}

bool Sheet::has(std::string_view column) const {
  return std::ranges::find(columns, column) != columns.end();
}

// Places are left out, so a row that only moves to another line changes nothing.
std::string Sheet::content() const {
  std::string all;
  for (const std::string& column : columns) all += column + '\n';
  for (const Row& row : rows) {
    for (const std::string& cell : row) all += cell + '\n';
  }
  return all;
}

const std::string& Sheet::cell(const Row& row, std::string_view column) const {
  // Static, because a reference to it is returned and has to stay valid after the call.
  static const std::string none;
  auto found = std::ranges::find(columns, column);
  return found == columns.end() ? none : row[std::size_t(found - columns.begin())];
}

double Sheet::number(const Row& row, std::string_view column, double byDefault) const {
  const std::string& text = cell(row, column);
  double number = text.empty() ? byDefault : runtime::textToNumber(text);
  // Text that cannot be read as a number comes back as NaN, which would otherwise spread unnoticed
  // through later sums.
  if (std::isnan(number)) {
    throw std::runtime_error(row.place + ": \"" + text + "\" in " + std::string(column) +
                             " is no number");
  }
  return number;
}
