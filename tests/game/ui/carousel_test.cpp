/*
 * Checks the carousel from its arithmetic up to a finger on the screen. CarouselPages is tried
 * without a scene: where the content must stand for a page, and on which page a drag ends.
 * Carousel is then dragged and tapped in a laid-out scene, with waits of 1.5 seconds so that a
 * turn is over before its result is read. The transition and the page markers are tried by
 * themselves.
 */
#include "game/ui/carousels/carousel.h"

#include <gtest/gtest.h>

#include "engine/layout/layouts.h"
#include "engine/testing/playtest.h"
#include "game/ui/carousels/page_markers.h"
#include "game/ui/carousels/ui_transition.h"

using namespace engine;
using QorvControls::Carousel;
using QorvControls::CarouselPages;

TEST(CarouselPages, PagesStandAroundTheMiddle) {
  // The width is cut to a whole 720, so the content is 3 * 720 = 2160 wide. The positions are
  // those of the content, not of the pages: it moves to 720 to bring the first of three to the
  // middle. Downwards the first position is the negative one.
  const CarouselPages across(true, 720.9f, 3), down(false, 500, 2);
  EXPECT_EQ(across.ContentSize(), glm::vec2(2160, 0));
  EXPECT_EQ(across.pagePositions, (std::vector<glm::vec2>{{720, 0}, {0, 0}, {-720, 0}}));
  EXPECT_EQ(down.pagePositions, (std::vector<glm::vec2>{{0, -250}, {0, 250}}));
}

TEST(CarouselPages, EndOfADrag) {
  const CarouselPages pages(true, 720, 3);
  struct Case {
    const char* name;
    float way, seconds;
    int from, to;
  };
  // A quick drag turns the page with 150 of 720 but not with 100. A slow one ends at the nearest
  // page: 400 is more than half of 720, 150 is not. A drag over two pages lands two further on,
  // and there is nothing beyond the last page.
  for (const Case& test : {
           Case{"quick to the left", -150, 0.2f, 0, 1},
           Case{"quick to the right", 150, 0.2f, 1, 0},
           Case{"slow and short", -150, 0.4f, 0, 0},
           Case{"slow and far", -400, 0.8f, 0, 1},
           Case{"quick and too short", -100, 0.2f, 0, 0},
           Case{"quick, over a whole page", -1440, 0.2f, 0, 2},
           Case{"quick beyond the last page", -150, 0.2f, 2, 2},
       }) {
    const glm::vec2 start = pages.pagePositions[static_cast<std::size_t>(test.from)];
    EXPECT_EQ(pages.AfterDrag(start, start + glm::vec2(test.way, 0), test.seconds, test.from, {}), test.to)
        << test.name;
  }
}

TEST(Carousel, TurnsByFingerAndByIcons) {
  Playtest game;
  Layouts::Define("scenes/Pages", R"(<scene><canvas name="Canvas">
      <box name="View" at="0 300 1080 600"><ScrollView content="@Content" vertical="no"/>
        <Carousel prev-button="@Previous" next-button="@Next" pages="@Icons" pagination="@Icons" show-pagination="yes"
          unselected-page="kit/star-off" selected-page="kit/star"/>
        <box name="Content"><image name="One"/><image name="Two"/><image name="Three"/></box>
      </box>
      <row name="Icons" at="0 1000 1080 130"><button name="First" sprite="kit/star-off"/><button sprite="kit/star-off"/>
        <button name="Last" sprite="kit/star-off"/></row>
      <button name="Previous" at="0 1200 100 100"/><button name="Next" at="900 1200 100 100"/>
    </canvas></scene>)");
  game.Load("Pages");
  auto& carousel = *game.Find("View").Get<Carousel>();
  carousel.Refresh();
  EXPECT_FALSE(game.IsShown("Previous"));
  game.Drag("View", {-200, 0}, 0.15);
  game.Wait(1.5);
  EXPECT_EQ(carousel.CurrentPage(), 0) << "it cannot be dragged yet";

  // The second Refresh lets it be dragged. The 200 pixels are less than half of a page 1080 wide,
  // so the page turns because the drag is quick.
  carousel.Refresh();
  game.Drag("View", {-200, 0}, 0.15);
  game.Wait(1.5);
  EXPECT_EQ(carousel.CurrentPage(), 1);
  EXPECT_NEAR(game.Find("Two").WorldPosition().x, 540, 1) << "its middle is that of the screen";
  EXPECT_TRUE(game.IsShown("Previous"));
  game.Tap("Last");
  game.Wait(1.5);
  EXPECT_EQ(carousel.CurrentPage(), 2);
  EXPECT_EQ(game.Find("Last").Get<Image>()->GetSprite()->name, "star");
  EXPECT_FALSE(game.IsShown("Next"));
  game.Tap("Previous");
  game.Wait(1.5);
  EXPECT_NEAR(game.Find("Two").WorldPosition().x, 540, 1);
  EXPECT_EQ(game.Errors(), "");
}

TEST(UITransition, CallsBackInEveryCase) {
  Playtest game;
  Layouts::Define("scenes/Shown", R"(<scene><canvas name="Canvas"><image name="Panel"><UITransition/></image>
      </canvas></scene>)");
  game.Load("Shown");
  auto& panel = *game.Find("Panel").Get<QorvControls::UITransition>();
  int calls = 0;
  auto count = [&] { ++calls; };
  panel.Show(true, count);
  panel.Hide(true, count);
  // The Hide that came too early calls back at once and hides nothing. Show's own callback still
  // comes when the panel has arrived, which makes two.
  EXPECT_EQ(calls, 1) << "it is on its way in: only the callback";
  game.Wait(0.4);
  EXPECT_EQ(calls, 2);
  EXPECT_TRUE(panel.IsShown);
  // Without motion the scale is 0 and the callback is done when Hide returns, so no wait is
  // needed.
  panel.Hide(false, count);
  EXPECT_EQ(calls, 3);
  EXPECT_EQ(game.Find("Panel").LocalScale().x, 0);
}

TEST(PageUI, ShowsTheNumberOfStepsThatAreAhead) {
  using State = PaginationManager::State;
  Playtest game;
  Layouts::Define("scenes/Marker", R"(<scene><canvas name="Canvas"><object name="Marker">
      <object name="Locked"/><object name="Active"/><object name="Unlocked"/><text name="Number"/>
      <PageUI locked-state="@Locked" active-state="@Active" unlocked-state="@Unlocked" page-number-text="@Number"/>
    </object></canvas></scene>)");
  game.Load("Marker");
  auto& marker = *game.Find("Marker").Get<PageUI>();
  // Pages count from 0 and their labels from 1, so page 4 reads 5.
  marker.SetState(State::Locked, 4);
  EXPECT_EQ(game.TextOf("Number"), "5");
  EXPECT_FALSE(game.IsShown("Unlocked"));
  marker.SetState(State::Unlocked, 4);
  EXPECT_FALSE(game.IsShown("Number"));
  EXPECT_TRUE(game.IsShown("Unlocked"));

  PaginationManager pages(2);
  pages.SetPageState(1, State::Active);
  EXPECT_EQ(pages.GetPageState(1), State::Active);
  // Two pages are 0 and 1, so 2 is already outside.
  EXPECT_THROW(pages.SetPageState(2, State::Active), std::out_of_range);
}
