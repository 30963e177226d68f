#pragma once

// The present that the update alert promises; it stands in assets/GameUpdateRewardCollection.json.
namespace Zelq::GameUpdateRewardManager {

// Once, to a player who went for the update and now runs it. Tickets in the list pay nothing.
void ManageGameUpdateReward();

}  // namespace Zelq::GameUpdateRewardManager
