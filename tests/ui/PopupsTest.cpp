#include <gtest/gtest.h>

#include "../engine/Frames.h"
#include "../state/StateTest.h"
#include "../state/TablesOfTheModes.h"
#include "base/Log.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/Resources.h"
#include "engine/input/Presses.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/LookSale.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"
#include "ui/popups/ModalPopUp.h"
#include "ui/popups/NoInternetAlert.h"
#include "ui/popups/PopUp.h"
#include "ui/popups/PopupTransaction.h"
#include "ui/popups/PrivacyPolicyScript.h"
#include "ui/popups/ProgressFoundData.h"
#include "ui/popups/ScreenPopup.h"
#include "ui/popups/ToastMessage.h"

namespace {

// With the game's own scenes and panels.
class Popups : public StateTest {
 protected:
  Popups() {
    Resources::AddFolder(ASSETS);
    World::Root().AddChild("LevelLoader").Add<LevelLoader>();
  }

  static void Open(std::string_view scene, std::string_view panel) {
    LevelLoader::LoadLevelAdditive(scene, panel);
    RunSeconds(1);
  }
  static void Tap(std::string_view button) {
    World::Root().FindBelow(button)->Get<Button>()->Tap();
    RunSeconds(1);
  }
  static bool IsOpen(std::string_view scene) { return Scenes::IsLoaded(scene); }

 private:
  TablesOfTheModes tables_;
};

TEST_F(Popups, TheBackKeyDoesWhatEachPanelWants) {
  struct Case {
    const char* panel;
    bool closes, tells;
  };
  constexpr Case cases[] = {{"StorageFull", true, true},
                            {"GracePlayPanel", true, false},
                            {"RestoreSuccess", true, false},
                            {"HairColorFeature", false, false},
                            {"PopUpThanks", false, false},
                            {"CancelDownload", false, false},
                            {"IAPWaitResponsePopup", false, false},
                            {"RestorWaitResponsePopup", false, false},
                            {"InstagramScreen", false, false}};
  for (const Case& each : cases) {
    Open("PopUp", each.panel);
    int told = 0, pressed = 0;
    const Object listener;
    PopUp::OnBackButtonEvent.Add(listener, [&] { ++pressed; });
    PopUp::OnBackButtonCloseEvent.Add(listener, [&] { ++told; });
    Open("NoInternet", "NoInternetPanel");
    BackKey::Press();
    RunSeconds(1);
    EXPECT_FALSE(IsOpen("NoInternet"));
    ASSERT_TRUE(IsOpen("PopUp")) << each.panel << " lay below the alert";
    BackKey::Press();
    RunSeconds(1);
    EXPECT_EQ(IsOpen("PopUp"), !each.closes) << each.panel;
    EXPECT_EQ(told, each.tells ? 1 : 0) << each.panel;
    EXPECT_EQ(pressed, each.panel == std::string_view("HairColorFeature") ? 0 : 1) << each.panel;
    if (IsOpen("PopUp")) LevelLoader::UnloadAdditive("PopUp");
    RunFrames(2);
    EXPECT_EQ(LevelLoader::activePanel, "");
    EXPECT_FALSE(PopUp::instance);
  }
}

TEST_F(Popups, OneWithinAScreenHasTheBackKeyWhileItIsShown) {
  Node& screen = World::Root().AddChild("screen");
  screen.Add<Canvas>();
  int left = 0, answered = 0;
  BackKey::Take(BackRank::Settings, screen.Add<Component>(), [&] { ++left; });
  auto& popup = *Resources::Instantiate("ScreenPopup", screen).Get<ScreenPopup>();
  popup.node().AddChild("window").Add<PopupTransaction>();
  const auto press = [&] {
    BackKey::Press();
    RunSeconds(1);
  };
  popup.Show();
  RunSeconds(1);
  press();
  EXPECT_FALSE(popup.IsShown());

  const Object question;
  popup.back.Add(question, [&] { ++answered; });
  popup.Show();
  RunSeconds(1);
  press();
  EXPECT_TRUE(popup.IsShown() && answered == 1) << "it does what it was told, and no more";
  EXPECT_EQ(left, 0);
  popup.Hide();
  RunSeconds(1);
  press();
  EXPECT_EQ(left, 1);
}

TEST_F(Popups, TwoButtonsAskForTheListOfSinglePlayer) {
  for (const auto button : {&PopUp::onClickSTYLEDIARY, &PopUp::onClickPlayNowSTYLEDIARY}) {
    Open("PopUp", "StorageFull");
    GameDatas::instance.GameMode = GameMode::Multiplayer;
    ZelqGameConstants::clickedOnStyleEvent = true;
    std::string source;
    const Object home;
    PopUp::onClickStyleDiary.Add(home, [&](const std::string& given) { source = given; });
    (*PopUp::instance.*button)();
    EXPECT_EQ(GameDatas::instance.GameMode, GameMode::SinglePlayer);
    EXPECT_FALSE(ZelqGameConstants::clickedOnStyleEvent);
    EXPECT_TRUE(std::exchange(ZelqGameConstants::clickedOnStyleDiary, false));
    EXPECT_TRUE(std::exchange(Zelq::GameManager::doOpenStyleDiary, false));
    const bool opensHome = button == &PopUp::onClickPlayNowSTYLEDIARY;
    EXPECT_EQ(source, opensHome ? "" : "se_locked_popup");
  }
}

TEST_F(Popups, ButtonsOfOlderPanelsPayOnceAndLeadOn) {
  const int before = ZelqPlayerState::CoinBalance;
  Zelq::GameManager::Instance().totalReward = 250;  // of the player's contests
  for (int i = 0; i < 2; ++i) {
    Open("PopUp", "PopUpThanks");
    PopUp::instance->getReward();
    RunSeconds(1);
    EXPECT_FALSE(IsOpen("PopUp"));
  }
  EXPECT_EQ(ZelqPlayerState::CoinBalance, before + 250);

  int handedIn = 0;
  const Object stylingScreen;
  PopUp::uploadPicOnServer.Add(stylingScreen, [&] { ++handedIn; });
  Open("PopUp", "SignInPanel");
  Tap("other");
  EXPECT_EQ(handedIn, 1);

  Open("PopUp", "AssignmentPending");
  Zelq::GameManager::styleEventClicked = true;
  PopUp::instance->openStore();
  EXPECT_EQ(ZelqGameConstants::storeAccessed, "locked_popup_se");
}

TEST_F(Popups, WhatDoesNotExistIsAnErrorAndLeavesNoVeil) {
  int errors = 0;
  SetLogListener([&](LogKind kind, std::string_view text) {
    if (kind == LogKind::Error && text.find("NoSuch") != text.npos) ++errors;
  });
  Open("PopUp", "NoSuchPopup");
  Open("NoInternet", "NoSuchPanel");
  LevelLoader::LoadLevel("NoSuchScreen", "");
  RunSeconds(1);
  SetLogListener({});
  EXPECT_EQ(errors, 3);
  EXPECT_FALSE(IsOpen("PopUp") || IsOpen("NoInternet")) << "no backdrop that nothing closes";
}

TEST_F(Popups, APieceOfSomebodyElsesLookIsAnnouncedByItsName) {
  TextLocalization::Load("KEY,English\nitem_added_makeup,1\nitem_added_closet,2\nitem_added_bg,3\n");
  TextLocalization::SelectLanguage("English");
  struct : LookSale {
  } sale;
  for (const auto& [item, key] : {std::pair("eyes_3", "item_added_makeup"),
                                  {"face_3", "item_added_closet"},
                                  {"bg_3", "item_added_bg"},
                                  {"dress_3", "item_added_closet"}}) {
    sale.currentItem = item;
    Open("NoInternet", "ItemAdded");
    EXPECT_EQ(World::Root().FindBelow("itemAddedText")->Get<Text>()->text, TextLocalization::Get(key))
        << item;
    LevelLoader::UnloadAdditive("NoInternet");
    RunFrames(2);
  }
}

TEST_F(Popups, OneOverAnotherClosesFirst) {
  Open("PopUp", "StorageFull");
  Open("PopUp", "NeedNetwork");
  PopUp::instance->OnBackButtonHandler();
  RunSeconds(1);
  ASSERT_TRUE(PopUp::instance);
  EXPECT_TRUE(PopUp::IsShowing("StorageFull"));
  PopUp::instance->OnBackButtonHandler();
  RunSeconds(1);
  EXPECT_FALSE(IsOpen("PopUp"));
}

TEST_F(Popups, EachPanelIsTheOneThatWasAskedFor) {
  LevelLoader::LoadLevelAdditive("PopUp", "StorageFull");
  LevelLoader::LoadLevelAdditive("PopUp", "NeedNetwork");
  Open("PopUp", "AdRemoved");
  for (const char* panel : {"StorageFull", "NeedNetwork", "AdRemoved"}) EXPECT_TRUE(PopUp::IsShowing(panel));
  PopUp::Dismiss("NeedNetwork");
  LevelLoader::UnloadAdditive("PopUp");
  RunFrames(1);
  ASSERT_TRUE(PopUp::instance);
  EXPECT_TRUE(PopUp::instance->Shows("StorageFull"));

  LevelLoader::ReplacePopup("RestorWaitResponsePopup");
  Open("PopUp", "IAPResponsePopup");
  PopUp::Dismiss("RestorWaitResponsePopup");
  Tap("ok");
  EXPECT_FALSE(IsOpen("PopUp")) << "a wait ends also under another popup";

  LevelLoader::LoadLevelAdditive("PopUp", "RestorWaitResponsePopup");
  PopUp::Dismiss("RestorWaitResponsePopup");
  RunFrames(3);
  EXPECT_FALSE(IsOpen("PopUp")) << "and before it has opened";
}

TEST_F(Popups, OneThatLeavesWhileItGrowsStillGoesAndGivesThePressesBack) {
  LevelLoader::LoadLevelAdditive("PopUp", "StorageFull");
  RunFrames(2);
  int left = 0;
  for (int i = 0; i < 2; ++i) PopUp::instance->Leave([&] { ++left; });
  EXPECT_FALSE(Presses::Admit());
  RunSeconds(1.5f);
  EXPECT_EQ(left, 1);
  EXPECT_FALSE(IsOpen("PopUp"));
  EXPECT_TRUE(Presses::Admit());
  EXPECT_FALSE(Presses::Admit()) << "a second finger in the same frame";
}

TEST_F(Popups, TheVeilStaysOnlyWhileSomebodyWaitsForSpace) {
  Open("PopUp", "NotEnoughSpace");
  Tap("ok");
  EXPECT_FALSE(IsOpen("PopUp"));

  Node& downloader = World::Root().AddChild("downloader");
  PopUp::waitsForSpace = downloader.Add<PopupPanel>();
  Open("PopUp", "NotEnoughSpace");
  Tap("ok");
  EXPECT_TRUE(IsOpen("PopUp"));
  downloader.Destroy();
  RunSeconds(1);
  EXPECT_FALSE(IsOpen("PopUp"));
}

TEST_F(Popups, ARetryThatAsksAgainAtOnceIsAnsweredAgain) {
  const Object owner;
  int answers = 0;
  std::function<void(bool)> ask = [&](bool) {
    if (answers++ < 2) NoInternetAlert::OpenNoInternetWithCallback(owner, ask);
  };
  ask(true);
  RunSeconds(1);
  Tap("retry");
  Tap("retry");
  EXPECT_EQ(answers, 3);
  EXPECT_FALSE(IsOpen("NoInternet"));
}

TEST_F(Popups, TheBackKeyEndsTheSearchForAVideo) {
  NoInternetAlert::isCheckingForRewardedInterestital = true;
  AppSettings::Set("device.network", "none");
  LevelLoader::LoadLevelAdditive("NoInternet", "NoVideoAvailable");
  RunSeconds(0.95f);  // its next look falls into the closing motion
  NoInternetAlert::Instance->OnBackButtonHandler();
  RunSeconds(1);
  EXPECT_FALSE(IsOpen("NoInternet"));
  EXPECT_FALSE(NoInternetAlert::isCheckingForRewardedInterestital);
}

TEST_F(Popups, AModalTellsWhenItIsThereAndWhenItHasGone) {
  auto& modal = *Resources::Instantiate("ModalMessage", World::Root()).Get<ModalPopUp>();
  Story story;
  modal.OnShown = [&] { story.push_back("shown"); };
  modal.OnHidden = [&] { story.push_back("hidden"); };
  for (int i = 0; i < 2; ++i) {
    modal.Show("title", "message", "ok");
    RunSeconds(1);
    Tap("dismiss");
  }
  EXPECT_EQ(story, (Story{"shown", "hidden", "shown", "hidden"}));
}

TEST_F(Popups, AQuestionIsAnsweredOnce) {
  struct Case {
    std::vector<const char*> buttons;  // none: the back key
    std::vector<bool> answers;
  };
  const Case cases[] = {
      {{"retry"}, {true}}, {{"cancel", "yes"}, {false}}, {{"cancel", "no"}, {true}}, {{}, {}}};
  for (const Case& each : cases) {
    std::vector<bool> answers;
    const Object owner;
    NoInternetAlert::OpenNoInternetWithCallback(owner, [&](bool again) { answers.push_back(again); });
    RunSeconds(1);
    for (const char* button : each.buttons) Tap(button);
    if (each.buttons.empty()) NoInternetAlert::Instance->OnBackButtonHandler();
    RunSeconds(1);
    EXPECT_EQ(answers, each.answers);
    EXPECT_FALSE(IsOpen("NoInternet"));
  }
}

TEST_F(Popups, TheSearchForAVideoGivesUpInTime) {
  AppSettings::Set("ads.video.load", "fail");
  ZelqGameConstants::LookingForAdTime = 5;
  Open("NoInternet", "NoVideoAvailable");
  const auto label = [] { return World::Root().FindBelow("countdownText")->Get<Text>()->text; };
  EXPECT_EQ(label(), "5");
  RunSeconds(1.5f);
  EXPECT_EQ(label(), "3");
  RunSeconds(3);
  EXPECT_TRUE(World::Root().FindBelow("TryAgainPanel")->active());
  Tap("yes");
  EXPECT_TRUE(World::Root().FindBelow("SpinPanel")->active());
  Tap("cancel");
  EXPECT_FALSE(IsOpen("NoInternet"));
}

TEST_F(Popups, OnlyAgreeingClosesThePrivacyPopup) {
  int closed = 0;
  const Object listener;
  PrivacyPolicyScript::OnPopupClosedEvent.Add(listener, [&] { ++closed; });
  Open("ConsentPopup", "");
  EXPECT_TRUE(PrivacyPolicyScript::instance->IsZelqPrivacyPopupActive());
  Tap("policy");
  EXPECT_FALSE(ZelqGameConstants::HasAgreedConsent);
  EXPECT_EQ(closed, 0);
  Tap("accept");
  EXPECT_EQ(closed, 1);
  EXPECT_TRUE(ZelqGameConstants::HasAgreedConsent);
  EXPECT_EQ(ZelqGameConstants::ZelqConsentShown, 1);
  EXPECT_FALSE(IsOpen("ConsentPopup"));
  Open("ConsentPopup", "");
  EXPECT_EQ(closed, 2) << "an answered one goes at once";
  EXPECT_FALSE(IsOpen("ConsentPopup"));
}

TEST_F(Popups, EachWayPastThePrivacyPopupTellsWhoWaitsForIt) {
  using Popup = PrivacyPolicyScript;
  for (void (Popup::*const leave)() :
       {&Popup::closePrivacyPopup, &Popup::RequestPermission, &Popup::OpenNativePopup,
        &Popup::AskLocationPermission, &Popup::loadMainMenu}) {
    int closed = 0;
    const Object listener;
    Popup::OnPopupClosedEvent.Add(listener, [&] { ++closed; });
    ZelqGameConstants::ZelqConsentShown = 0;
    Open("ConsentPopup", "");
    if (leave == &Popup::AskLocationPermission) ZelqGameConstants::ZelqConsentShown = 1;
    (*Popup::instance.*leave)();
    RunSeconds(2);
    EXPECT_EQ(closed, 1);
    EXPECT_EQ(ZelqGameConstants::ZelqConsentShown, 1);
    EXPECT_FALSE(IsOpen("ConsentPopup"));
  }
}

TEST_F(Popups, ATransitionCallsBackOnceAndCanBeCutOff) {
  Node& node = World::Root().AddChild("popup");
  auto& transition = node.Add<PopupTransaction>();
  Story story;
  const auto tell = [&](bool isOpen) { story.push_back(isOpen ? "open" : "closed"); };
  RunFrames(3);
  EXPECT_LT(node.scale().x, 0.01f) << "it must not flash before it opens";
  transition.DisablePanel(tell);  // it is still opening
  RunSeconds(1);
  EXPECT_FLOAT_EQ(node.scale().x, 1);
  EXPECT_TRUE(story.empty());

  transition.DisablePanel(tell);
  RunFrames(2);
  node.SetActive(false);
  node.SetActive(true);
  RunSeconds(1);
  transition.DisablePanel(tell);
  RunSeconds(1);
  EXPECT_EQ(story, (Story{"closed"})) << "one that was switched off half-way can be closed later";

  transition.m_transactionType = PopupTransaction::TransactionType::None;
  transition.EnablePanel(tell);
  EXPECT_EQ(story, (Story{"closed", "open"})) << "without motion at once";
}

TEST_F(Popups, AToastGoesByItselfWithTheLastText) {
  auto& toast = *Resources::Instantiate("SpeechBubble", World::Root()).Get<ToastMessage>();
  const Node& anchor = World::Root().AddChild("anchor");
  toast.Show("first", anchor, ToastMessage::ToastSize::Medium, false);
  RunSeconds(1);
  toast.Show("second", anchor, ToastMessage::ToastSize::Large, true);
  EXPECT_EQ(toast.messageText->text, "second");
  EXPECT_EQ(toast.dialogImage->size(), (Vec2{420, 220}));
  EXPECT_EQ(toast.dialogImage->scale().x, -1);
  RunSeconds(2.9f);
  EXPECT_TRUE(toast.node().active());
  RunSeconds(0.5f);
  EXPECT_FALSE(toast.node().active());
}

TEST(ProgressFoundData, ReadsFromASavedPlayerAndIsAheadInAnything) {
  const ProgressFoundData device{.CoinBalance = 500, .LevelsPlayed = 9};
  const auto cloud = ProgressFoundData::OfCopy(
      R"({"Other": 3, "CoinBalance": 501, "DiamondBalance": -7, "LevelsPlayed": 2})");
  ASSERT_TRUE(cloud);
  EXPECT_TRUE(cloud->IsGreaterThan(device));
  EXPECT_TRUE(device.IsGreaterThan(*cloud));
  EXPECT_FALSE(ProgressFoundData().IsGreaterThan(device));
  EXPECT_EQ(cloud->ToString(), "Coin = 501, Diamond = 0, Ticket = 0, TotalLevels = 2");
}

}  // namespace
