import { uiManager } from "client/Scripts/UI2/UIManager2";
import type { UIName } from "client/Scripts/UI2/UIOptions";
import type { OpenArgs } from "client/Scripts/UI2/UIViews";
import type { MicroQueue } from "./MicroQueue";

/** A popup as a step of a presentation: it ends when the popup is gone, or at once where it does not open. */
export async function showPopup<Name extends UIName>(
  steps: MicroQueue,
  name: Name,
  ...args: OpenArgs<Name>
): Promise<void> {
  // A popup reads the game when it has loaded, however long that takes. Until then the game must not go on.
  const popup = await uiManager.openWhenFree(name, ...args);
  // The presentation may have been dropped while the popup was loading.
  if (steps.isDropped) popup?.close();
  const node = popup?.node;
  await steps.step(new Promise<void>((resolve) => (node?.valid ? node.whenGone(resolve) : resolve())));
}
