#pragma once

#include <string>

#include "engine/References.h"
#include "ui/TextLocalize.h"

// One thing that the customer wishes for. Its template is "CustomerRequest".
class CRPatchUI final : public Component {
 public:
  Ref<TextLocalize> info;
  FIELDS(info)

  void InitCustomerRequestPatch(const std::string& localizeKey);
  // Puts one for each wish of the selected level in the place of what `list` holds, in rows, and tells how
  // many.
  static int ListRequests(Node& list);
};
