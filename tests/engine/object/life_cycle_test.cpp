/*
 * Records the calls a component receives in story and compares them with the expected order.
 * Teller writes its word and the name of the call, Frame runs one whole frame, and Told hands out
 * the text and empties it, so each check covers what happened since the last one. Other tests
 * follow references, scene loads, positions and delayed calls through the same frames.
 */
#include <gtest/gtest.h>

#include "engine/scene/scenes.h"

using namespace engine;

namespace {

std::string story;  // what happened, in order

class Teller : public Component {
 public:
  COMPONENT_TYPE(Teller)
  std::string word = "?";
  Ref<Object> friendly;
  int order = 0;
  void Say(const char* what) { story += word + what + " "; }
  void OnCreate() override { Say(".create"); }
  void OnEnable() override { Say(".enable"); }
  void OnStart() override { Say(".start"); }
  void OnUpdate() override { Say(".update"); }
  void OnDisable() override { Say(".disable"); }
  void OnDestroy() override { Say(".destroy"); }
  // Lower numbers start first: in the first test b with 0 starts before a with 5, though a was
  // created earlier.
  int StartOrder() const override { return order; }
};
COMPONENT(Teller, (word, friendly, order), ())

Teller* Tell(const char* word, Object* object) {
  // On an active object, Add would call OnCreate before the word is set and tell "?.create". The
  // object sleeps meanwhile and then gets its former state back.
  bool active = object->IsActive();
  object->SetActive(false);
  auto* teller = object->Add<Teller>();
  teller->word = word;
  object->SetActive(active);
  return teller;
}

std::string Told() { return std::exchange(story, ""); }

void Frame(double seconds = 0.1) {
  World::Step(seconds);
  World::EndFrame();
}

TEST(LifeCycle, SceneIsMadeThenAnnouncedThenStarted) {
  Scenes::Define("Home", [] {
    // Made inactive, so that nothing is told until the whole tree stands and is switched on in one
    // go.
    Object* first = Object::Make("first", nullptr, false);
    first->Add<Teller>()->word = "a";
    first->Get<Teller>()->order = 5;
    Object* second = Object::Make("second", first);
    second->Add<Teller>()->word = "b";
    first->SetActive(true);
  });
  Scenes::loaded.Add([](const std::string& name, LoadMode) { story += name + " "; });
  auto load = Scenes::Load("Home");
  EXPECT_FALSE(load->Done());
  // A load is carried out at the end of the frame, not inside the call.
  World::EndFrame();
  EXPECT_TRUE(load->Done());
  // The parent comes before its child, and the scene is announced after both. Starting waits for
  // the next frame.
  EXPECT_EQ(Told(), "a.create a.enable b.create b.enable Home ");
  Frame();
  EXPECT_EQ(Told(), "b.start a.start a.update b.update ");
}

TEST(LifeCycle, HiddenTemplatesSleepUntilShown) {
  Object* object = Object::Make("hidden", nullptr, false);
  Teller* teller = object->Add<Teller>();
  teller->word = "t";
  Object* copy = Object::Copy(object);
  Frame();
  EXPECT_EQ(Told(), "");
  copy->SetActive(true);
  // One word each: the copy wakes and the original stays asleep.
  EXPECT_EQ(Told(), "t.create t.enable ");
  // Hidden and shown again before its first frame, the copy is not created anew and starts just
  // once.
  copy->SetActive(false);
  copy->SetActive(true);
  Frame();
  EXPECT_EQ(Told(), "t.disable t.enable t.start t.update ");
}

TEST(LifeCycle, DestroyedObjectsAreGoneForLookUpsAtOnceAndForReferencesAfterTheFrame) {
  Object* parent = Object::Make("parent");
  Ref<Object> child = Object::Make("child", parent);
  Tell("c", child.Get());
  child->Destroy();
  EXPECT_TRUE(parent->Children().empty());
  EXPECT_EQ(parent->Find("child"), nullptr);
  EXPECT_TRUE(child);
  Told();
  Frame();
  // An object marked for destruction still lives through the frame, so it even starts and updates
  // before it goes.
  EXPECT_EQ(Told(), "c.start c.update c.disable c.destroy ");
  EXPECT_FALSE(child);
  EXPECT_THROW(child->SetActive(false), MissingReference);
}

TEST(LifeCycle, ObjectMayDestroyItselfAndItsParentInOneCall) {
  Object* parent = Object::Make("parent");
  Ref<Object> child = Object::Make("child", parent);
  child->DestroyNow();
  // The parent is put down for the end of the frame and then destroyed at once; the frame must not
  // destroy it again.
  parent->Destroy();
  parent->DestroyNow();
  Frame();
  EXPECT_FALSE(child);
}

TEST(LifeCycle, CopiesPointIntoThemselves) {
  Object* original = Object::Make("card", nullptr, false);
  Object* inner = Object::Make("inner", original);
  Object* outside = Object::Make("outside");
  Teller* toInner = original->Add<Teller>();
  // This reference points into the copied tree and has to move to the copy's own inner object. The
  // one to outside stays as it is.
  toInner->friendly = inner;
  inner->Add<Teller>()->friendly = outside;
  Object* copy = Object::Copy(original);
  EXPECT_EQ(copy->Get<Teller>()->friendly, copy->Find("inner"));
  EXPECT_EQ(copy->Find("inner")->Get<Teller>()->friendly, outside);
}

TEST(LifeCycle, SingleLoadKeepsOnlyWhatSurvives) {
  Ref<Object> music = Object::Make("music");
  music->SurviveSceneLoads();
  Ref<Object> button = Object::Make("button");
  Scenes::Define("Next", [] { Object::Make("new"); });
  // A scene that is not defined must not clear the present one away.
  Scenes::Load("Unknown");
  World::EndFrame();
  EXPECT_TRUE(button);
  Scenes::Load("Next");
  // The first load replaces the open scenes and this one adds to them, so two scenes called Next
  // are open.
  Scenes::Load("Next", LoadMode::Additive);
  World::EndFrame();
  EXPECT_TRUE(music);
  EXPECT_FALSE(button);
  EXPECT_EQ(Scenes::Open().size(), 2u);
  Scenes::Unload("Next");
  World::EndFrame();
  EXPECT_EQ(Scenes::Active(), Scenes::Open().front());
}

TEST(LifeCycle, WorldPlaceIsKeptWhenTheParentChanges) {
  Object* parent = Object::Make("parent");
  parent->SetLocalPosition({10, 5, 0});
  parent->SetLocalScale({2, 2, 2});
  parent->SetLocalRotation({0, 0, 90});
  Object* child = Object::Make("child");
  child->SetLocalPosition({10, 7, 0});
  // The child lies 2 above the parent. Turned back by 90 degrees that is 2 along x, and halved by
  // the scale it is 1.
  child->SetParent(parent);
  EXPECT_NEAR(child->LocalPosition().x, 1, 1e-5);
  EXPECT_NEAR(child->LocalRotation().z, -90, 1e-3);
  parent->SetLocalPosition({0, 0, 0});
  // The way back: 1 along x, doubled and turned by 90 degrees, is 2 along y.
  EXPECT_NEAR(child->WorldPosition().y, 2, 1e-5);
}

TEST(DelayedCalls, RunByNameInGameTimeAndEndWithTheirOwner) {
  Object* object = Object::Make("caller");
  Teller* teller = object->Add<Teller>();
  // Delayed calls run even while the object is hidden.
  object->SetActive(false);
  Told();
  teller->CallLater("once", 0.25, [] { story += "once "; });
  teller->CallRepeating("again", 0, 0.1, [] { story += "again "; });
  Frame();
  Frame();
  Frame();
  // The single call is due at 0.25, which the third frame passes at 0.3.
  EXPECT_EQ(Told(), "again again again once ");
  teller->CancelCalls("again");
  EXPECT_FALSE(teller->IsCallPending("again"));
  teller->CallLater("never", 0, [] { story += "never "; });
  // The call is still waiting, and its owner goes before the next frame.
  object->DestroyNow();
  Told();
  Frame();
  EXPECT_EQ(Told(), "");
}

}  // namespace
