/*
 * Turns described values into JSON text and back. Write lets a Writer walk the value and append to
 * one string. Reading goes through a tree: ParseJson measures the nesting, Builder makes the tree
 * from the parser's events, and Fill then walks tree and description side by side, storing as it
 * goes. Broken text ends in a JsonError before anything is stored; a value of the wrong kind may
 * do so halfway.
 */
#include "engine/core/json.h"

#include <algorithm>
#include <charconv>
#include <climits>
#include <cmath>
#include <nlohmann/json.hpp>
#include <unordered_map>

namespace engine {

namespace {

using Kind = TypeInfo::Kind;

template <class Real>
void AppendReal(std::string& out, Real value) {
  if (!std::isfinite(value)) {  // JSON has no form for it
    out += '0';
    return;
  }
  char digits[40];
  // Gives the shortest digits that read back to the same Real. So the type matters: a float 0.1 is
  // written as 0.1, but widened to double it would be 0.10000000149011612.
  auto end = std::to_chars(digits, digits + sizeof digits, value).ptr;
  out.append(digits, end);
}

void AppendText(std::string& out, std::string_view text) {
  // Bytes that are no UTF-8 are replaced: the reader would refuse the whole text for them.
  if (std::ranges::any_of(text, [](unsigned char c) { return c >= 0x80; })) {
    // The dump brings its own quotes, hence the return before the ones below.
    out += Json(text).dump(-1, ' ', false, Json::error_handler_t::replace);
    return;
  }
  out += '"';
  for (unsigned char c : text) {
    switch (c) {
      case '"': out += "\\\""; break;
      case '\\': out += "\\\\"; break;
      case '\n': out += "\\n"; break;
      case '\r': out += "\\r"; break;
      case '\t': out += "\\t"; break;
      default:
        if (c < 0x20) {
          constexpr char hex[] = "0123456789abcdef";
          out += "\\u00";
          out += hex[c >> 4];
          out += hex[c & 15];
        } else {
          out += static_cast<char>(c);
        }
    }
  }
  out += '"';
}

class Writer {
 public:
  explicit Writer(int indent) : indent_(indent) {}

  void Value(const TypeInfo& type, const void* value) {
    // The description's item and at take a plain pointer; nothing is written through it here.
    void* place = const_cast<void*>(value);
    switch (type.kind) {
      case Kind::Bool: out += type.getInteger(value) ? "true" : "false"; break;
      case Kind::Integer:
      case Kind::Enum: out += std::to_string(type.getInteger(value)); break;
      case Kind::Float: AppendReal(out, *static_cast<const float*>(value)); break;
      case Kind::Double: AppendReal(out, *static_cast<const double*>(value)); break;
      case Kind::Text: AppendText(out, *static_cast<const std::string*>(value)); break;
      case Kind::Value: AppendText(out, type.print(value)); break;
      // An empty pointer is written as a default value, not as null.
      case Kind::Shared: Value(type.element(), type.look(value)); break;
      case Kind::Reference: out += "null"; break;
      case Kind::Record: {
        Open('{');
        Fields(type, place);
        Close('}');
        break;
      }
      case Kind::List: {
        Open('[');
        for (std::size_t i = 0, n = type.size(value); i < n; ++i) {
          Next();
          Value(type.element(), type.item(place, i));
        }
        Close(']');
        break;
      }
      case Kind::Map: {
        Open('{');
        for (std::size_t i = 0, n = type.size(value); i < n; ++i) {
          Key(type.key(value, i));
          Value(type.element(), type.item(place, i));
        }
        Close('}');
        break;
      }
    }
  }

  std::string out;

 private:
  void Fields(const TypeInfo& type, void* record) {
    // The base gets the same address as the whole record, so a described base must lie at its very
    // start.
    if (type.base) Fields(type.base(), record);
    for (const FieldInfo& field : type.fields) {
      Key(field.name);
      Value(field.type(), field.at(record));
    }
  }
  void Open(char c) {
    out += c;
    ++depth_;
    first_ = true;
  }
  // The depth drops before the line break, so that the bracket lines up with the line that opened
  // it. An empty container gets no break: with indent 2, a record with an empty list "a" ends its
  // only inner line in "a": []. Afterwards first_ is false, because the closed container was
  // itself an item of the outer one.
  void Close(char c) {
    --depth_;
    if (!first_) Line();
    out += c;
    first_ = false;
  }
  void Next() {
    if (!first_) out += ',';
    first_ = false;
    Line();
  }
  void Key(std::string_view key) {
    Next();
    AppendText(out, key);
    out += indent_ < 0 ? ":" : ": ";
  }
  // Indent 0 still breaks lines; a negative one keeps everything on one line.
  void Line() {
    if (indent_ >= 0) out.append("\n").append(static_cast<std::size_t>(indent_ * depth_), ' ');
  }

  int indent_, depth_ = 0;
  bool first_ = true;
};

// Never returns, so Fill can read the value right after the check, without an else.
[[noreturn]] void Wrong(const TypeInfo& type, const Json& tree) {
  throw JsonError("expected " + std::string(type.name) + ", found " + tree.type_name());
}

// The text form of a small value, which may also be written as its parts: {"x": 1, "y": 2} is "1 2".
std::string ValueText(const Json& tree) {
  if (tree.is_string()) return tree.get<std::string>();
  // Anything but an object leaves this empty, and the type's own parse decides about that.
  std::string text;
  for (const Json& part : tree.is_object() ? tree : Json::object())
    text += (text.empty() ? "" : " ") + part.dump();
  return text;
}

// A number that its field cannot hold becomes the nearest one of 32 bits, not what is left of its bits.
void SetInteger(const TypeInfo& type, void* value, const Json& tree) {
  // Fractions are cut off: 2.7 becomes 2. The limit of 9e18 lies just inside 64 bits, as
  // converting a larger double would be undefined.
  const std::int64_t number =
      tree.is_number_float() ? static_cast<std::int64_t>(std::clamp(tree.get<double>(), -9e18, 9e18))
      : tree.is_number_unsigned()
          ? static_cast<std::int64_t>(std::min<std::uint64_t>(tree.get<std::uint64_t>(), INT64_MAX))
          : tree.get<std::int64_t>();
  type.setInteger(value, number);
  // Reading back shows whether the field held the number. 3000000000 in a 32-bit int reads as
  // -1294967296, so 2147483647 is stored instead.
  if (type.getInteger(value) != number)
    type.setInteger(value, std::clamp<std::int64_t>(number, INT_MIN, INT_MAX));
}

// Reads over what is there: fields that the tree lacks, or has as null, keep their values.
void Fill(const TypeInfo& type, void* value, const Json& tree) {
  if (tree.is_null()) return;  // reads as absent
  switch (type.kind) {
    case Kind::Enum:
      if (tree.is_string()) {
        const auto named = type.ValueOf(tree.get_ref<const std::string&>());
        if (!named) throw JsonError(tree.dump() + " is no " + std::string(type.name));
        type.setInteger(value, *named);
        break;
      }
      // A number is taken as it is, even when the enumeration has no name for it.
      [[fallthrough]];
    case Kind::Bool:
    case Kind::Integer:
      if (tree.is_boolean()) type.setInteger(value, tree.get<bool>());
      else if (tree.is_number()) SetInteger(type, value, tree);
      else Wrong(type, tree);
      break;
    case Kind::Float:
      if (!tree.is_number()) Wrong(type, tree);
      *static_cast<float*>(value) = tree.get<float>();
      break;
    case Kind::Double:
      if (!tree.is_number()) Wrong(type, tree);
      *static_cast<double*>(value) = tree.get<double>();
      break;
    case Kind::Text:
      if (!tree.is_string()) Wrong(type, tree);
      *static_cast<std::string*>(value) = tree.get_ref<const std::string&>();
      break;
    case Kind::Value:
      if (!type.parse(value, ValueText(tree))) Wrong(type, tree);
      break;
    // Others may share the old record, so a copy is filled and they see no change.
    case Kind::Shared: Fill(type.element(), type.renew(value), tree); break;
    case Kind::Reference: break;
    case Kind::Record:
      if (!tree.is_object()) Wrong(type, tree);
      for (const auto& [key, child] : tree.items()) {
        const FieldInfo* field = type.FindField(key);
        // Unknown keys are skipped, so a text may carry more than the record knows.
        if (!field) continue;
        try {
          Fill(field->type(), field->at(value), child);
        } catch (const JsonError& error) {
          // Each record on the way out puts its key in front: "price: coins: expected whole
          // number, found string".
          throw JsonError(key + ": " + error.what());
        }
      }
      break;
    case Kind::List:
      if (!tree.is_array()) Wrong(type, tree);
      // Unlike a record, a list is replaced, not merged.
      type.clear(value);
      // The item is added before it is filled, so null still takes its place: [1, null, 3] gives
      // 1, 0, 3.
      for (const Json& child : tree) Fill(type.element(), type.append(value), child);
      break;
    case Kind::Map:
      if (!tree.is_object()) Wrong(type, tree);
      type.clear(value);
      for (const auto& [key, child] : tree.items()) Fill(type.element(), type.entry(value, key), child);
      break;
  }
}

// Trees are copied, compared and written by recursion, which a text must not be able to drive off the stack.
bool IsTooDeep(std::string_view text) {
  constexpr int deepest = 64;
  // Depth 64 passes, 65 ends the scan. Whether brackets pair up is left to the parser.
  int depth = 0;
  bool isInText = false;
  for (std::size_t at = 0; at < text.size() && depth <= deepest; ++at) {
    const char c = text[at];
    // Brackets inside a text do not count. There a backslash also skips the next character, so
    // that an escaped quote does not end the text.
    if (c == '"') isInText = !isInText;
    else if (isInText) at += c == '\\';
    else depth += (c == '[' || c == '{') - (c == ']' || c == '}');
  }
  return depth > deepest;
}

// The library's own builder looks for each key among all before it: a server could hold up the game for minutes
// with one large object.
class Builder : public Json::json_sax_t {
 public:
  Json root;

  bool null() override { return Put(nullptr); }
  bool boolean(bool value) override { return Put(value); }
  bool number_integer(std::int64_t value) override { return Put(value); }
  bool number_unsigned(std::uint64_t value) override { return Put(value); }
  bool number_float(double value, const std::string&) override { return Put(value); }
  bool string(std::string& value) override { return Put(std::move(value)); }
  bool binary(Json::binary_t& value) override { return Put(std::move(value)); }
  bool start_object(std::size_t) override { return Open(Json::object()); }
  bool start_array(std::size_t) override { return Open(Json::array()); }
  bool end_object() override { return Close(); }
  bool end_array() override { return Close(); }
  bool key(std::string& name) override {
    place_ = &Entry(open_.back(), name);
    return true;
  }
  bool parse_error(std::size_t, const std::string&, const nlohmann::json::exception& error) override {
    throw JsonError(error.what());
  }

 private:
  struct Level {
    // Stays valid while the level is open, since only the innermost container grows.
    Json* tree;
    std::unordered_map<std::string, std::size_t> places;  // of the keys, once there are many
  };

  // The last of several equal keys counts.
  static Json& Entry(Level& level, const std::string& name) {
    constexpr std::size_t kFew = 16;
    auto& object = level.tree->get_ref<Json::object_t&>();
    if (object.size() < kFew) return object[name];
    if (level.places.empty())
      for (const auto& [key, value] : object) level.places.emplace(key, level.places.size());
    // The map holds positions, not addresses, which growth would change. After 16 different keys
    // at 0 to 15, a new one gets 16; a repeated one finds its old position and its value is
    // overwritten there.
    const auto [place, isNew] = level.places.try_emplace(name, object.size());
    if (isNew) object.emplace_back(name, nullptr);
    return (object.begin() + static_cast<std::ptrdiff_t>(place->second))->second;
  }

  bool Put(Json value) {
    Json& place = Place();
    place = std::move(value);
    return true;
  }
  bool Open(Json container) {
    Json& place = Place();
    place = std::move(container);
    // The container is moved into the tree first, and its address there is kept, so its children
    // are built in place and Close has nothing to hand over.
    open_.push_back({&place, {}});
    return true;
  }
  bool Close() {
    open_.pop_back();
    return true;
  }
  Json& Place() {
    if (open_.empty()) return root;
    // In an object the parser reports a key before each value, so place_ is always set anew before
    // it is used, even after a nested container has changed it.
    return open_.back().tree->is_array() ? open_.back().tree->emplace_back() : *place_;
  }

  std::vector<Level> open_;
  Json* place_ = nullptr;  // of the value that follows the last key
};

}  // namespace

Json ParseJson(std::string_view text) {
  if (IsTooDeep(text)) throw JsonError("is nested too deeply");
  Builder builder;
  // The result needs no check: every handler answers true, and parse_error throws.
  Json::sax_parse(text, &builder);
  return std::move(builder.root);
}

namespace json {

std::string Write(const TypeInfo& type, const void* value, int indent) {
  Writer writer(indent);
  writer.Value(type, value);
  return std::move(writer.out);
}

void Read(const TypeInfo& type, void* value, const Json& tree) { Fill(type, value, tree); }
void Read(const TypeInfo& type, void* value, std::string_view text) { Fill(type, value, ParseJson(text)); }

}  // namespace json
}  // namespace engine
