// What the address sanitizer asks every program for: leaks of others that are to be overlooked. libdbus has
// one when DISPLAY names a display that isn't there.
#if __has_feature(address_sanitizer)

extern "C" const char* __lsan_default_suppressions();  // NOLINT(bugprone-reserved-identifier)
const char* __lsan_default_suppressions() { return "leak:libfontconfig\nleak:libdbus-1\n"; }  // NOLINT

// The list of overlooked leaks would stand below the last message of every run.
extern "C" const char* __lsan_default_options();  // NOLINT(bugprone-reserved-identifier)
const char* __lsan_default_options() { return "print_suppressions=0"; }  // NOLINT

// The sanitizer misjudges now and then where the graphics driver keeps its threads' variables, and crashes.
extern "C" const char* __asan_default_options();  // NOLINT(bugprone-reserved-identifier)
const char* __asan_default_options() { return "intercept_tls_get_addr=0"; }  // NOLINT

#endif
