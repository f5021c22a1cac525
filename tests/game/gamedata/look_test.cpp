/*
 * Checks how a look remembers what is worn: an index for a category, slot lists for accessories
 * and jewellery, and MYD pieces that can be undone. Items go in through PutOn, setValues and
 * SetCatValue, are asked for by category, and travel through a JSON dictionary and back. MYD
 * pieces are seen in two places, mydItems() and StoredPieces(), and a reset can empty the one and
 * leave the other. The tests build their own looks and share only the pieceCounter hook, which one
 * of them replaces.
 */
#include <gtest/gtest.h>

#include <nlohmann/json.hpp>

#include "game/gamedata/items/table.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/owners.h"

using MyGame::Category;
using Numbers = std::vector<int>;

namespace {

// Adds up the lists because their number tells nothing: mydItems() still has eight lists when no
// piece is left.
std::size_t PieceCount(const std::vector<MYDCategoryItems>& lists) {
  std::size_t count = 0;
  for (const MYDCategoryItems& list : lists) count += list.items.size();
  return count;
}

TEST(Looks, EverySlotHoldsOneItem) {
  EventInfo look;
  look.PutOn(Category::Accessory, 3, "head");
  look.PutOn(Category::Accessory, 7, "neck");
  look.PutOn(Category::Accessory, 5, "head");
  look.PutOn(Category::Accessory, 5, "head");
  // Item 5 takes the head slot from 3, so 3 drops out of the list and 5 stands behind 7. Putting 5
  // on again adds no second entry.
  EXPECT_EQ(look.AccessoryToBeCleared, (Numbers{7, 5}));
  EXPECT_EQ(look.GetAccList(), (EventInfo::Slots{{"head", 5}, {"neck", 7}}));
  EXPECT_EQ(look.GetOutfitID(Category::Accessory), "accessory_5");

  look.PutOn(Category::Accessory, 9, "");  // an item without a slot
  EXPECT_EQ(look.getDressIndex(Category::Accessory), 9);
  EXPECT_EQ(look.AccessoryToBeCleared, (Numbers{7, 5}));

  // With the head slot emptied the index falls back from 9 to 7, the item still held in a slot.
  // The slot itself stays in the list, with -1.
  look.RemoveSpecificItem(Category::Accessory, "head");
  EXPECT_EQ(look.getDressIndex(Category::Accessory), 7);
  EXPECT_EQ(look.GetAccList().at("head"), -1);
}

TEST(Looks, TakingEverythingOffLeavesTheCategoryUnset) {
  EventInfo look;
  look.PutOn(Category::Jewellery, 3, "ear");
  look.PutOn(Category::Jewellery, 4, "neck");
  auto slotOf = [](int item) { return item == 3 ? "ear" : "neck"; };
  look.RemoveItems(
      Category::Jewellery, [](int item) { return item == 4; }, slotOf);
  EXPECT_EQ(look.getDressIndex(Category::Jewellery), 3);
  EXPECT_EQ(look.GetJwlList().at("neck"), -1);
  // Once the last item goes, the slot list is emptied altogether; after the partial removal above,
  // the neck slot was kept with -1.
  look.RemoveItems(
      Category::Jewellery, [](int) { return true; }, slotOf);
  EXPECT_EQ(look.getDressIndex(Category::Jewellery), -1);
  EXPECT_TRUE(look.GetJwlList().empty());
}

TEST(Looks, ClearedHairIsNoHairAndNotUnset) {
  EventInfo look;
  look.setValues(Category::Hair, -1);
  look.setValues(Category::Dress, -1);
  EXPECT_EQ(look.getDressIndex(Category::Hair), 0);
  EXPECT_EQ(look.GetPath(Category::Hair), "hair/hair_0");
  EXPECT_EQ(look.GetPath(Category::Dress), "");
  // SetCatValue stores the -1 as it is, while setValues above turned it into 0 for hair, a value
  // with a path of its own.
  look.SetCatValue(Category::Hair, -1);
  EXPECT_EQ(look.getDressIndex(Category::Hair), -1);
  EXPECT_EQ(look.getDressIndex(Category::InnerwearTop), -1);
  look.setValues(Table("swim_3"));
  EXPECT_EQ(look.GetOutfitID(Category::Beach), "swim_3");
  EXPECT_EQ(look.SelectedCategory(), Category::Beach);
}

TEST(Looks, AreFilledFromOthersWhereTheyLackSomething) {
  EventInfo makeOver, look;
  makeOver.SetCatValue(Category::Dress, 4);
  makeOver.SetCatValue(Category::Shoes, 5);
  makeOver.SetCatValue(Category::Ring, 6);
  makeOver.MYDDress = -1;
  auto piece = makeOver.AddMYDItem(Category::MYDBelt, 2, {1, 1}, 0);
  look.SetCatValue(Category::Dress, 9);
  look.MYDDress = 3;
  // The dress 9 stays because the look has one, and the missing shoes come from the other look.
  // MYDDress is taken over even though it was set: 3 becomes -1.
  look.CopyItemsFormOther(&makeOver);
  EXPECT_EQ(look.getDressIndex(Category::Dress), 9);
  EXPECT_EQ(look.getDressIndex(Category::Shoes), 5);
  EXPECT_EQ(look.getDressIndex(Category::Ring), 0);
  EXPECT_EQ(look.MYDDress, -1);
  // The copied piece must be an object of its own. If both looks shared it, moving this one to 50
  // would move the other's as well.
  piece->position.x = 50;
  EXPECT_EQ(look.GetMYDAppliedItem(Category::MYDBelt, piece->instanceId, 2)->position.x, 1);
}

TEST(Looks, KeepTheFirstCompletionAndTheBestScore) {
  EventInfo look;
  look.levelComplete(80);
  // Set by hand so that a second completion which wrote the time again would show.
  look.crackedTime = 5;
  look.levelComplete(60);
  EXPECT_EQ(look.crackedTime, 5);
  EXPECT_EQ(look.score, 80);
}

TEST(LookDictionary, ReadsBackWhatItWrites) {
  EventInfo look;
  look.eventID = 12;
  look.type = MyGame::EventCategory::OnlineContest;
  look.isCracked = true;
  look.score = 87.3f;
  look.SetCatValue(Category::BodyArt, 4);
  look.SetCatValue(Category::Ring, 4);
  auto dictionary = look.Serialise();
  EXPECT_EQ(dictionary.size(), 48u);
  // The text is compared from its start, so the order of the keys counts too. The score must
  // appear as 87.3 and not with the further digits a float gains when widened to double.
  EXPECT_TRUE(dictionary.dump().starts_with(
      R"({"eventID":12,"multiplayerOfflineID":0,"type":"OnlineContest","currentCat":"Dress","isCracked":true,"score":87.3,)"));

  EventInfo read(dictionary);
  EXPECT_EQ(read.Serialise(), dictionary);
  EXPECT_EQ(read.getDressIndex(Category::Ring), 0);
  // A whole score is written without a decimal part, as 90 and not 90.0.
  look.score = 90;
  EXPECT_EQ(look.Serialise()["score"].dump(), "90");
}

TEST(LookDictionary, OldFilesLackKeysAndBadOnesChangeNothing) {
  EventInfo look;
  look.SetCatValue(Category::Face, 8);
  auto dictionary = look.Serialise();
  dictionary.erase("Face");
  // A missing Face reads as 0, whereas a missing Dress makes the whole reading fail.
  EXPECT_EQ(EventInfo(dictionary).getDressIndex(Category::Face), 0);
  dictionary.erase("Dress");
  EXPECT_THROW(look.Deserialise(dictionary), engine::JsonError);
  dictionary["Dress"] = 1.5;
  EXPECT_THROW(look.Deserialise(dictionary), engine::JsonError);
  // Dress is made valid again, so that the unknown type name alone causes the next failure.
  dictionary["Dress"] = 1;
  dictionary["type"] = "Nothing";
  EXPECT_THROW(look.Deserialise(dictionary), engine::JsonError);
  // The dictionary has no Face, so a reading that had got partway would have left 0 here. The old
  // 8 shows that a failed one changes nothing.
  EXPECT_EQ(look.getDressIndex(Category::Face), 8);
}

TEST(Pieces, ChosenAgainAreTheSameUntilTheyAreCountedOn) {
  EventInfo look;
  // Static, because the hook reads it without a capture and may outlive this test's locals.
  static int counter = 1;
  Qorv::Ask().pieceCounter = [](Category, const std::string& key) {
    return key == "mydsleeve_3" ? counter : 99;
  };
  look.SetCatValue(Category::MYDSleeve, 3);
  look.SetCatValue(Category::MYDSleeve, 3);
  look.SetCatValue(Category::MYDSleeve, -1);
  EXPECT_EQ(PieceCount(look.mydItems()), 1u);
  // The count ends the piece's id. Choosing sleeve 3 twice at count 1 gives the same id and so one
  // piece, and the -1 does not remove it; count 2 below makes a second.
  EXPECT_TRUE(look.GetMYDAppliedItem(Category::MYDSleeve, "MYDSleeve_MYD_mydsleeve_3_1", 3));
  counter = 2;
  look.SetCatValue(Category::MYDSleeve, 3);
  EXPECT_EQ(PieceCount(look.StoredPieces()), 2u);
  EXPECT_EQ(look.UndoLastMYD(Category::MYDSleeve)->instanceId, "MYDSleeve_MYD_mydsleeve_3_2");
  EXPECT_EQ(look.getDressIndex(Category::MYDSleeve), 3);
  EXPECT_EQ(look.getDressIndex(Category::MYDBelt), -1);
}

TEST(Pieces, SurviveANewTryInTheStoredForm) {
  EventInfo look;
  look.AddMYDItem(Category::MYDTrail, 2, {1, 2}, 30);
  // The reset clears the pieces being worked on but keeps the stored one, which the dictionary
  // then carries into the look read below.
  look.ResetItemId();
  EXPECT_EQ(PieceCount(look.mydItems()), 0u);
  EXPECT_EQ(look.mydItems().size(), 8u);
  EXPECT_EQ(PieceCount(look.StoredPieces()), 1u);

  auto read = engine::FromJson<EventInfo>(engine::ToJson(look));
  ASSERT_EQ(PieceCount(read.mydItems()), 1u);
  EXPECT_EQ(read.getDressIndex(Category::MYDTrail), 2);
  EXPECT_FALSE(read.RemoveMYDAppliedItem(Category::MYDTrail, "other", 2));
  read.ResetItemId();  // what was read is one with what is worked on
  EXPECT_EQ(PieceCount(read.StoredPieces()), 0u);
}

}  // namespace
