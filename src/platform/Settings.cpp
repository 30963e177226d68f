#include "base/AppSettings.h"
#include "platform/StandIn.h"

// All that can be set of the phone and of the services around it.
namespace StandIn {

// What can be told to misbehave.
static const AppSettings::Known operations(
    {"ads.start",       "ads.video",         "ads.video.load",  "ads.interstitial",   "ads.interstitial.load",
     "ads.banner.load", "analytics.start",   "analytics.log",   "consent.update",     "consent.form",
     "device.gallery",  "games.signin",      "games.open",      "games.read",         "games.commit",
     "games.delete",    "games.achievement", "installation.id", "installation.token", "purchase.start",
     "purchase.buy",    "purchase.restore",  "purchase.finish", "push.token",         "remote.fetch",
     "remote.activate", "web.clock",         "web.content",     "web.country",        "web.feedback",
     "web.game",        "web.promotions"},
    IsManner);

// Free texts, so no check is given. A name with a star stands for a family: SystemSheets::Show
// puts "sheet." before the name of the sheet's kind, which gives "sheet.video" or "sheet.consent",
// and the value is the name of a button.
static const AppSettings::Known thePhone({"device.country", "device.dpi", "device.id", "device.language",
                                          "device.locale", "device.memory", "device.model", "device.name",
                                          "device.network", "device.sdk", "device.system", "device.timezone",
                                          "device.version", "disk.free", "permission.*", "sheet.*"});

// Each of these has a form of its own, read where it is used: "game.looks" is a list of scores,
// "game.lost" three amounts, and "push.message" a JSON object that acts when it changes.
// "remote.value.*" ends in the key of the value it replaces.
static const AppSettings::Known theServices({"ads.interstitial.seconds",
                                             "ads.revenue",
                                             "ads.reward",
                                             "ads.video.seconds",
                                             "clock.ahead",
                                             "game.looks",
                                             "game.lost",
                                             "games.name",
                                             "games.picture",
                                             "push.message",
                                             "remote.value.*",
                                             "store.currency",
                                             "web.clock.address",
                                             "web.content.address",
                                             "web.country.address",
                                             "web.feedback.address",
                                             "web.game.address",
                                             "web.promotions.address",
                                             "web.clock.speed",
                                             "web.content.speed",
                                             "web.country.speed",
                                             "web.feedback.speed",
                                             "web.game.speed",
                                             "web.promotions.speed"});

}  // namespace StandIn
