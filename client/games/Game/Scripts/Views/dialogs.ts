import { component, Component, tween, type Label, type Node } from "engine";
import { GameStore } from "client/Scripts/Store/GameStore";
import { currentTable } from "../Manager/overlays";

function popIn(node: Node) {
  node.opacity = 0;
  node.scale = 0.6;
  return tween(node).to(0.1, { opacity: 255, scale: 1.1 }).to(0.05, { scale: 1 });
}

function popOut(node: Node) {
  return tween(node).to(0.1, { opacity: 0, scale: 0 });
}

/** Says for a moment that it is the viewer's turn. */
@component("TurnSelfView")
export class TurnSelfView extends Component {
  override async onLoad(): Promise<void> {
    await popIn(this.node).delay(0.4).sequence(popOut(this.node)).promise();
    this.node.destroy();
  }
}

/** Asks before the player leaves a running game. */
@component("QuitConfirm")
export class QuitConfirm extends Component {
  dialog!: Node;
  questionLabel!: Label;

  override onLoad(): void {
    if (GameStore.isRecording) this.questionLabel.text = "回放还没有结束，确定要退出吗？";
    popIn(this.dialog).start();
  }

  onConfirm(): void {
    currentTable().quit();
  }

  async hide(): Promise<void> {
    await popOut(this.dialog).promise();
    this.node.destroy();
  }
}

/** Not everybody came to the table in time. */
@component("StartTimeout")
export class StartTimeout extends Component {
  onExit(): void {
    currentTable().onExitGame();
  }
}
