import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Unit } from "client/Scripts/Utils/util/nodes";

/** The lower edge of the host's menu button, in design units from the top of the screen. */
export function menuButtonBottom(): number {
  const { top, height } = platform.menuButton;
  return Unit.toRpx(top + height);
}

/** The middle of the host's menu button, in design units from the top of the screen. */
export function menuButtonMiddle(): number {
  const { top, height } = platform.menuButton;
  return Unit.toRpx(top + height / 2);
}
