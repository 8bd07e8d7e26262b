import { component } from "engine";
import { DottedTask } from "client/activities/Activity/Scripts/Task/DottedTask";
import type { ClaimAnswer } from "client/Scripts/Service/routes/activityTable";
import { showWon } from "./showWon";

/** It shows the server's answer, because the day's last task pays more than its row offers. */
@component("ActLoveActionTaskItem")
export class ActLoveActionTaskItem extends DottedTask {
  protected showWon(answer: ClaimAnswer): void {
    showWon(answer);
  }
}
