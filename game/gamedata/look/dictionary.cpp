// The look dictionary: a look as the look file stores it.
#include <fmt/format.h>

#include <nlohmann/json.hpp>

#include "game/gamedata/look/event_info.h"

using engine::Json;
using engine::JsonError;
using MyGame::Category;

namespace {

// The item numbers in their order in the file. Looks of old versions lack the optional ones.
struct Key {
  const char* name;
  Category category;
  // An entry that gives only a key and a category is optional, so a required one has to say so.
  bool isOptional = true;
};
constexpr bool kRequired = false;
// Serialise and Deserialise both walk this table, so one new entry is both written and read. It
// should be optional, or looks stored without it fail to load. The names are the stored keys and
// may differ from the enum, as "Bodyart" does; changing one loses the number in existing files.
// Each category needs a number behind NumberOf, because Deserialise writes through the pointer it
// returns.
constexpr Key kItems[] = {{"Dress", Category::Dress, kRequired},
                          {"Top", Category::Top, kRequired},
                          {"Bottom", Category::Bottom, kRequired},
                          {"Shoes", Category::Shoes, kRequired},
                          {"Bag", Category::Bag, kRequired},
                          {"Handbag", Category::Handbag},
                          {"Hair", Category::Hair, kRequired},
                          {"Accessory", Category::Accessory, kRequired},
                          {"Beach", Category::Beach, kRequired},
                          {"Jewellery", Category::Jewellery, kRequired},
                          {"Prop", Category::Prop, kRequired},
                          {"Rudedizaface", Category::Rudedizaface},
                          {"Eyes", Category::Eyes, kRequired},
                          {"Lips", Category::Lips, kRequired},
                          {"BG", Category::BG, kRequired},
                          {"Skintone", Category::Skintone, kRequired},
                          {"Face", Category::Face},
                          {"Wheelchair", Category::Wheelchair},
                          {"Crown", Category::Crown},
                          {"Companion", Category::Companion},
                          {"Furniture", Category::Furniture},
                          {"Pet", Category::Pet},
                          {"Bodyart", Category::BodyArt},
                          {"Effects", Category::Effects},
                          {"Music", Category::Music},
                          {"Groom", Category::Groom},
                          {"Outerwear", Category::Outerwear},
                          {"Vehicle", Category::Vehicle},
                          {"Food", Category::Food},
                          {"Jumpsuit", Category::Jumpsuit},
                          {"Trail", Category::Trail},
                          {"Eyeliner", Category::Eyeliner},
                          {"Eyelashes", Category::Eyelashes},
                          {"EyeColor", Category::EyeColor},
                          {"Contour", Category::Contour},
                          {"Blush", Category::Blush},
                          {"Highlighter", Category::Highlighter},
                          {"Freckles", Category::Freckles},
                          {"Filters", Category::Filters},
                          {"Undergarment", Category::Undergarment},
                          {"MYDDress", Category::MYDDress}};

// The caller passes the Json test that the value must meet, such as is_string. The result refers
// into the look and is valid only as long as that lives.
const Json& Need(const Json& look, const char* key, bool (Json::*isKind)() const noexcept) {
  auto value = look.find(key);
  if (value == look.end()) throw JsonError(fmt::format("The look has no \"{}\"", key));
  if (!(value.value().*isKind)())
    throw JsonError(fmt::format("\"{}\" of the look is {}", key, value->dump()));
  return *value;
}

// The value must be stored as an integer: 3 is read, while 3.0 throws.
int Number(const Json& look, const char* key) {
  return static_cast<int>(Need(look, key, &Json::is_number_integer).get<std::int64_t>());
}

// Enums are stored by name, so their order may change without harm to stored looks, but a name
// that is no longer known throws.
template <class Enum>
Enum Name(const Json& look, const char* key) {
  const auto& name = Need(look, key, &Json::is_string).get_ref<const std::string&>();
  auto value = engine::ValueOf<Enum>(name);
  if (!value) throw JsonError(fmt::format("\"{}\" of the look is \"{}\"", key, name));
  return *value;
}

// A whole score has no fraction in the file.
// Others have the shortest digits that read back to the same score.
Json Score(float score) {
  // 87.0 is written as 87, and Deserialise therefore accepts any kind of number for the score.
  if (score == static_cast<float>(static_cast<int>(score))) return static_cast<int>(score);
  // Going through text avoids the digits that widening a float brings: 87.3 would otherwise be
  // written as about 87.30000305.
  return std::stod(fmt::format("{}", score));
}

}  // namespace

// Each category gives a single number through getDressIndex, so of several accessories, jewels or
// face paints only the last is stored.
Json EventInfo::Serialise() const {
  Json look = Json::object();
  look["eventID"] = eventID;
  look["multiplayerOfflineID"] = multiplayerOfflineID;
  look["type"] = engine::NameOf(type);
  look["currentCat"] = engine::NameOf(currentCat);
  look["isCracked"] = isCracked;
  look["score"] = Score(score);
  look["ModelNum"] = Model_No;
  for (const Key& item : kItems) look[item.name] = getDressIndex(item.category);
  return look;
}

// Everything is read into a fresh look that replaces this one in the last step, so an exception on
// the way leaves this look as it was. Whatever the dictionary does not hold, such as crackedTime,
// the slots and the design pieces, is back at its default afterwards.
void EventInfo::Deserialise(const Json& dictionary) {
  if (!dictionary.is_object()) throw JsonError("The look is no JSON object");
  EventInfo read;
  read.eventID = Number(dictionary, "eventID");
  read.multiplayerOfflineID = Number(dictionary, "multiplayerOfflineID");
  read.type = Name<MyGame::EventCategory>(dictionary, "type");
  read.currentCat = Name<Category>(dictionary, "currentCat");
  read.isCracked = Need(dictionary, "isCracked", &Json::is_boolean).get<bool>();
  read.score = Need(dictionary, "score", &Json::is_number).get<float>();
  read.Model_No = Number(dictionary, "ModelNum");
  for (const Key& item : kItems) {
    auto value = dictionary.find(item.name);
    // An optional item that is missing or no integer becomes 0, no item. A required one goes to
    // Number in the same case, which throws with the key in its message: a bad "Crown" gives 0, a
    // bad "Dress" stops the reading.
    bool isThere = value != dictionary.end() && value->is_number_integer();
    *read.NumberOf(item.category) = isThere || !item.isOptional ? Number(dictionary, item.name) : 0;
  }
  *this = std::move(read);
}

// These are the fields of the record JSON, a list separate from the dictionary above. It has
// crackedTime and the design pieces, which the dictionary lacks, but not the numbers by category.
// A new field that must survive in both forms has to be added in both places.
DESCRIBE_HERE(EventInfo, eventID, multiplayerOfflineID, type, currentCat, Model_No, isCracked, score,
              MYDDress, patternItemsInstanceIdsForMYDDressing, AccessoryToBeCleared, RudeDizafaceToBeCleared,
              JewelleryToBeCleared, mydItemsList, crackedTime)
