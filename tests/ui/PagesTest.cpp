#include "../engine/ui/Phone.h"
#include "engine/ui/Layout.h"
#include "ui/pages/Carousel.h"
#include "ui/pages/InfiniteCarousel.h"
#include "ui/pages/InfiniteScroll.h"
#include "ui/widgets/UITransition.h"

namespace {

using ZelqControls::Carousel;
using ZelqControls::InfiniteCarousel;
using ZelqControls::Utilities::UITransition;

class Pages : public Phone {
 protected:
  // 720 wide, with three pages.
  template <class Kind>
  Kind& MakePages(Node& parent) {
    auto& pages = Place(parent, {100, 800, 720, 400}).Add<Kind>();
    pages.content = pages.node().AddChild("content");
    for (const char* name : {"a", "b", "c"}) pages.AddPage(screen.AddChild(name));
    return pages;
  }
  static void Swipe(Vec2 way, float seconds) {
    const Vec2 from{way.x < 0 ? 800.f : 120.f, 1000};
    Drag(from, from + way, static_cast<int>(seconds * 60));
    Lift(from + way);
    Frames(60);
  }
  static float X(const SnappingPages& pages, const char* name) {
    return pages.content->Find(name)->anchoredPosition().x;
  }
};

TEST_F(Pages, TurnOnAFlickAndElseSettleOnTheNearest) {
  auto& carousel = MakePages<Carousel>(screen);
  carousel.startPage = 1;
  Swipe({-500, 0}, 0.5f);
  EXPECT_EQ(carousel.CurrentPage(), 0) << "not refreshed yet";
  carousel.Refresh();
  EXPECT_EQ(carousel.CurrentPage(), 1);

  const struct {
    int from;
    float way, seconds;
    int to;
  } cases[] = {{1, -150, 0.2f, 2}, {1, 150, 0.2f, 0},  {1, -150, 0.5f, 1}, {1, -80, 0.1f, 1},
               {1, -500, 1, 2},    {2, -150, 0.2f, 2}, {0, 600, 1, 0}};
  for (const auto& each : cases) {
    carousel.RestOn(each.from);
    Swipe({each.way, 0}, each.seconds);
    EXPECT_EQ(carousel.CurrentPage(), each.to) << each.way << " in " << each.seconds;
    EXPECT_EQ(X(carousel, "a"), -720.f * static_cast<float>(each.to));
  }

  carousel.RestOn(0);
  Drag({800, 1000}, {600, 1000});
  Drag({800, 900}, {770, 900}, 1, 1);  // a second finger goes along, and lifts later
  Lift({600, 1000});
  Input::FingerMove(1, {740, 900});
  Frames(1);
  Lift({740, 900}, 1);
  Frames(60);
  EXPECT_EQ(carousel.CurrentPage(), 1);
}

TEST_F(Pages, LeaveADragAcrossThemToTheirList) {
  auto& list = Place(screen, {0, 0, 1000, 2000}).Add<ScrollView>();
  list.content = Place(list.node(), {0, 0, 1000, 4000});
  auto& pages = MakePages<SnappingPages>(*list.content);
  const float before = list.content->anchoredPosition().y;
  Swipe({-120, -400}, 0.2f);
  EXPECT_LT(list.content->anchoredPosition().y, before - 300);
  EXPECT_EQ(pages.CurrentPage(), 0);
}

TEST_F(Pages, GoRoundFromTheLastToTheFirstAndTellSo) {
  auto& pages = MakePages<SnappingPages>(screen);
  auto& round = screen.Add<InfiniteCarousel>();
  round.scrollSnap = pages;
  Story story;
  round.OnPageChangeStart.Add(round, [&] { story.push_back("start"); });
  round.OnPageChanged.Add(round, [&](int page) { story.push_back("to " + std::to_string(page)); });
  round.OnPageChangeEnd.Add(round, [&](int page) { story.push_back("on " + std::to_string(page)); });
  Frames(1);

  Swipe({200, 0}, 0.2f);
  round.JumpToPage(0);
  Frames(3);
  EXPECT_LT(X(pages, "c"), 0);
  EXPECT_NEAR(X(pages, "a") - X(pages, "c"), 720, 0.01) << "the first comes in behind the last";
  Frames(60);
  EXPECT_EQ(story, (Story{"start", "to 2", "on 2", "start", "to 0", "on 0"}));

  pages.RestOn(2);
  Node* first = round.RemovePage("a");
  EXPECT_EQ(X(pages, "c"), 0) << "what was looked at stays";
  EXPECT_EQ(round.CurrentPage(), 1);
  EXPECT_EQ(round.RemovePage(2), nullptr);
  EXPECT_EQ(round.RemoveAllPages().size(), 2u);
  round.JumpToPage(1);
  round.AddPage(*first);
  Swipe({-200, 0}, 0.2f);
  EXPECT_TRUE(first->active());
  EXPECT_EQ(X(pages, "a"), 0);
}

TEST_F(Pages, StayUnderTheFingerWhenOneIsAdded) {
  auto& pages = MakePages<SnappingPages>(screen);
  pages.PreviousScreen();
  Frames(20);
  Drag({200, 1000}, {700, 1000}, 30);
  const float held = X(pages, "c");
  pages.AddPage(screen.AddChild("d"));
  EXPECT_NEAR(X(pages, "c"), held, 0.01);
  Lift({700, 1000});
  Frames(60);
  EXPECT_EQ(X(pages, "b"), 0);
}

TEST_F(Pages, ShownBeforeTheirFirstFrameStayAndCanBeHidden) {
  Node &shown = screen.AddChild("shown"), &other = screen.AddChild("other");
  auto& transition = shown.Add<UITransition>();
  auto& later = other.Add<UITransition>();
  transition.Show(false);
  Frames(1);
  EXPECT_EQ(shown.scale().x, 1);
  EXPECT_EQ(other.scale().x, 0);
  transition.Hide(false);
  EXPECT_EQ(shown.scale().x, 0);

  later.Show(true, [&] { later.Hide(true); });
  Frames(15);
  EXPECT_GT(other.scale().x, 1);
  Frames(30);
  EXPECT_EQ(other.scale().x, 0);
  EXPECT_FALSE(later.IsEnabled());
}

TEST_F(Pages, AnEndlessListHasNoGapHoweverFarItMoves) {
  auto& list = Place(screen, {0, 500, 1000, 600}).Add<ScrollView>();
  Node& content = Place(list.node(), {0, -400, 1000, 1000});
  list.content = content;
  content.Add<VerticalLayout>();
  for (int i = 0; i < 10; ++i) content.AddChild("item").SetSize({1000, 100});
  list.node().Add<ZelqControls::Extensions::InfiniteScroll>();
  for (const float way : {30.f, -260.f, 4321.f, -9876.f}) {
    content.SetAnchoredPosition(content.anchoredPosition() + Vec2{0, way});
    Frames(1);
    for (float y = -300; y <= 300; y += 25) {
      const auto covers = [&](const auto& item) {
        const float middle = content.localPosition().y + item->localPosition().y + item->rect().center().y;
        return std::abs(middle - y) <= 50.1f;
      };
      EXPECT_TRUE(std::any_of(content.children().begin(), content.children().end(), covers))
          << way << " " << y;
    }
  }
}

}  // namespace
