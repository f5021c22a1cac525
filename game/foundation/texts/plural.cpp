/*
 * Picks the form from a number's last one or two digits.
 */
#include "game/foundation/texts/plural.h"

std::size_t PluralForm(std::string_view language, unsigned number) {
  if (number == 1) return 0;
  const unsigned ones = number % 10, belowHundred = number % 100;
  if (language == "ro") return number == 0 || (belowHundred >= 1 && belowHundred <= 19) ? 1 : 2;
  if (language != "ru" && language != "uk" && language != "pl") return 1;
  // 12 and 112 end here, before their last digit counts.
  if (belowHundred / 10 == 1) return 2;
  // 21 gives 0 in Russian but 2 in Polish.
  if (ones == 1 && language != "pl") return 0;
  return ones >= 2 && ones <= 4 ? 1 : 2;
}
