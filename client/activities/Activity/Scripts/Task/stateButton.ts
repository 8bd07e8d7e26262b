import { Button, type Sprite } from "engine";
import { TaskState } from "client/Scripts/Service/Constant";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";

/** The pictures of a task's button, by state. `canGo` says that an unfinished task leads somewhere. */
export function statePictures(canGo = false): string[] {
  return [canGo ? "go" : "todo", "claim", "claimed"].map((name) => `Activity|Texture/State/${name}`);
}

/** For a button that claims, outside a task row. */
export function showTaskState(button: Sprite, state: TaskState, canGo = false): void {
  AssetUtil.setSpriteFrameByUrl(button, statePictures(canGo)[state - 1]!);
  const press = button.node.get(Button);
  if (press) press.interactable = state === TaskState.FINISHED || (state === TaskState.UNFINISHED && canGo);
}
