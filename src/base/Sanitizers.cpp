// What the address sanitizer asks every program for: leaks of others that are to be overlooked. libdbus has
// one when DISPLAY names a display that isn't there.
#if __has_feature(address_sanitizer)

extern "C" const char* __lsan_default_suppressions();  // NOLINT(bugprone-reserved-identifier)
const char* __lsan_default_suppressions() { return "leak:libfontconfig\nleak:libdbus-1\n"; }  // NOLINT

// Their list would stand below the last message of every run.
extern "C" const char* __lsan_default_options();  // NOLINT(bugprone-reserved-identifier)
const char* __lsan_default_options() { return "print_suppressions=0"; }  // NOLINT

// It guesses where the graphics driver keeps its threads' variables, now and then wrongly, and crashes there.
extern "C" const char* __asan_default_options();  // NOLINT(bugprone-reserved-identifier)
const char* __asan_default_options() { return "intercept_tls_get_addr=0"; }  // NOLINT

#endif
