/*
 * Loads the X11 library at run time and puts a handler that only logs in place of its own.
 */
#include "engine/app/display_errors.h"

#include <X11/Xlib.h>

#include "engine/core/late_library.h"
#include "engine/core/log.h"

namespace engine {

void SurviveDisplayErrors() {
  struct Xlib : LateLibrary {
    Xlib() : LateLibrary({"libX11.so.6"}) {}
    LATE_FUNCTION(XSetErrorHandler);
  };
  Guard("X11", [] {
    Xlib().XSetErrorHandler([](Display*, XErrorEvent* error) {
      LogWarning("the display reports error {} for request {}.{}", error->error_code, error->request_code,
                 error->minor_code);
      // Xlib ignores this value; that the handler returns at all keeps the program running.
      return 0;
    });
  });
}

}  // namespace engine
