#pragma once
// What the player's figure has with her makes room for the others of a party.

class CharacterModel;

// A parasol and balloons rise behind the others, so that they hide no face. In a pair the companion stands where
// her table or her luggage was: that moves to her other side, behind her wheelchair and beside her pet. Answers how
// far the pair then steps to the left, so that all of it is seen.
float MakeRoom(CharacterModel& model, bool isPair);
