#pragma once

#include <string>
#include <vector>

#include "analytics/Vocabulary.h"
#include "engine/ui/Text.h"
#include "home/RecommendationManager.h"
#include "store/screens/StoreSlot.h"

// Two things to try or to buy, over the home screen.
class RecommendationPopup final : public SlotHost {
 public:
  // The first is for tall screens.
  Ref<Node> iPhoneXPanel, iPADPanel;
  FIELDS(iPhoneXPanel, iPADPanel, OnClickNext, OnClickCloseButton)

  void OnClickNext();
  void OnClickCloseButton() { CloseBy("close"); }
  void OnClickDeviceBackButton() { CloseBy("device_backbutton"); }
  void BuyProduct(StoreSlot& slot) override;

  // ---- For its entries
  void ReportTap(int position, std::string buttonName) const;
  // The player stays at home, where the greeting goes on.
  void Close();
  // For what opens over the home screen: the reports go on telling who has led there.
  void MakeWay();

 protected:
  void OnStart() override;
  void OnDestroy() override;

 private:
  void ChooseSet();
  bool ManageLayout();
  bool AddOffer(const Zelq::RecommendationList& entry, Node& container);
  void CloseBy(std::string buttonName);

  std::vector<Zelq::RecommendationList> shownRecommendationListDatas_;
  bool isClosing_ = false;
};
