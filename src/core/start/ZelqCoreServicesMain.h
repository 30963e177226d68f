#pragma once

// Creates the services that run from the first scene to the end of the app.
class ZelqCoreServicesMain {
 public:
  // One node for each class derived from `BaseManager`, at once; only the first call does anything.
  static void Initialize();

  static int managersInstantiatedCount;
  // The outside analytics services can be used.
  static bool IsFirebaseInitied;

 private:
  static bool _hasInitied;
};
