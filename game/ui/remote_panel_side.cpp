// The remote configuration may move the panel of canvases while a level is being styled.
#include "game/foundation/constants/remote_intake.h"
#include "game/ui/screens.h"

[[maybe_unused]] static const int listener = RemoteIntake::remoteConfigTaken.Add([] {
  auto* styling = OpenScreen<StylingScreen>();
  if (styling && styling->IsActiveAndEnabled()) styling->SetCanvasPanelPos();
});
