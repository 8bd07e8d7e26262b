import { systemEvents, type Component } from "engine";
import { DailyShare } from "client/Scripts/PlatformShare/PlatformShare";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";

/** While the owner lives, each share that the player comes back from is reported; `then` follows a success. */
export function onShareReported(owner: Component, then?: () => unknown): void {
  owner.listen(systemEvents, CustomMessage.DaylyShare, () =>
    DailyShare.onShareSuccess().then(then, (error: unknown) =>
      console.warn("The share was not counted:", error),
    ),
  );
}
