#pragma once

#include <string>

#include "engine/Component.h"

namespace ZelqPlugin::DevConsole {

// What a tab of the console shows. It is enabled for as long as it can be seen.
class PanelBase : public Component {
 public:
  std::string m_name;
  FIELDS(m_name)

  const std::string& Name() const { return m_name.empty() ? node().name() : m_name; }

  // Both also reach a panel that is hidden, or was never shown.
  virtual void Init() {}
  virtual void MainPanelDisable() {}
};

}  // namespace ZelqPlugin::DevConsole
