#pragma once

#include <string>

// Saves what the window shows as a PNG file. False: the log says why not.
bool SaveScreenshot(const std::string& path);
