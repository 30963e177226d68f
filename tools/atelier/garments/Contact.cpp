#include "garments/Contact.h"

Drawing BehindArms(const Body& body, const Drawing& garment, double from) {
  if (body.IsInTray()) return garment;
  return garment.Outside(body.BareArm(Limb::LeftArm, from) + body.BareArm(Limb::RightArm, from), 1.5);
}

Drawing BehindHand(const Body& body, const Drawing& held) {
  if (body.IsInTray()) return held;
  return held.Outside(body.BareHand(body.CarryingArm()), 1.2);
}

Drawing ArmShadow(const Body& body, Colour cloth) {
  if (body.IsInTray()) return {};
  Drawing shadow;
  for (Limb arm : arms) shadow += Soft(body.BareArm(arm, .35), Dark(cloth, .75), 4, .4);
  return shadow.Moved({5, 8});
}

Drawing ShadowOnSkin(const Body& body, const Path& garment, double strength, double drop) {
  if (body.IsInTray()) return {};
  return Soft(garment, "#5a2018", 5, strength).Moved({2, drop}).Inside(body.Outline().Whole());
}
