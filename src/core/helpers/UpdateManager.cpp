#include "core/helpers/UpdateManager.h"

#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"

static const ComponentType<UpdateManager> type;

Ref<UpdateManager> UpdateManager::instance;
SharedEvent<> UpdateManager::OnUpdateAction, UpdateManager::OnLateUpdateAction,
    UpdateManager::OnFixedUpdateAction;

void UpdateManager::OnCreate() { StayAsTheOnlyOne(*this, instance); }
