#pragma once

#include <string>
#include <string_view>

#include "base/Event.h"
#include "base/Request.h"

// The phone the game believes to run on. Nothing here comes from the computer: each fact has the setting
// named beside it, and whatever the game asks the phone to do is shown as the phone would and noted in the
// Outbox.
namespace Device {

enum class Network { None, Mobile, Wifi };
Network Reachability();  // "device.network": none, mobile, wifi
bool IsOnline();

int DotsPerInch();         // "device.dpi"
int MemoryMegabytes();     // "device.memory"
int SdkLevel();            // "device.sdk"
std::string AppVersion();  // "device.version"
std::string Id();          // "device.id"
std::string Model();       // "device.model"
std::string Name();        // "device.name"
std::string System();      // "device.system"
std::string Language();    // "device.language", in English: "French"; if not set, that of the locale
std::string Locale();      // "device.locale": "fr_FR"
std::string Country();     // "device.country": "FR"; if not set, that of the locale

void OpenLink(std::string_view address);
// The picture is a PNG file's content, or nothing. Without a title the phone has its own.
void Share(std::string_view text, std::string_view picture = {}, std::string_view subject = {},
           std::string_view title = {});
// The address of the new picture in the player's gallery. Fails when it was not kept: "device.gallery".
Request<std::string> AddToGallery(std::string png, std::string_view title, std::string_view description);
void ShowToast(std::string_view text);

void SetClipboard(std::string_view text);

// The screen does not darken while the player only watches.
void KeepAwake(bool awake);
bool StaysAwake();

// ShouldAsk: refused, but the system will show its question again.
enum class Permission { Denied, Granted, ShouldAsk };
// By the system's name: "android.permission.POST_NOTIFICATIONS". The setting "permission." and the name's
// last part (denied, granted, ask) stands for the player's choice.
Permission PermissionFor(std::string_view name);
Request<Permission> AskPermission(std::string_view name);
// The app's page in the system's settings, where the player can grant what was denied.
void OpenAppSettings();

}  // namespace Device
