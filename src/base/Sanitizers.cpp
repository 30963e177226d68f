// What the address sanitizer asks every program for: leaks of others that are to be overlooked.
#if __has_feature(address_sanitizer)

extern "C" const char* __lsan_default_suppressions();  // NOLINT(bugprone-reserved-identifier)
const char* __lsan_default_suppressions() { return "leak:libfontconfig\n"; }  // NOLINT

#endif
