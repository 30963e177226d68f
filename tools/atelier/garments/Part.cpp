/*
 * Joins the drawings of several parts, in list order, into one.
 */
#include "garments/Part.h"

Drawing DrawAll(const std::vector<Part>& parts, const Body& body) {
  Drawing art;
  for (const Part& part : parts) art += part(body);
  return art;
}
