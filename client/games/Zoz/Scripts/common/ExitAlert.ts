import { component, Component, type Label, type Node } from "engine";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import { app } from "../App";
import { reqQuit, succeeds } from "../net/requests";

export enum DialogType {
  quitGame,
  startFail,
}

/** Goes home without waiting for the answer. The request is sent first, because leaving clears the game's id. */
export function quitGame(): void {
  succeeds(reqQuit());
  BgmMgr.stopBgm();
  app.platform.clickExit();
}

/** Asks a player who wants to leave a running game, or says that the game did not start. */
@component("ExitAlert")
export class ExitAlert extends Component {
  titleLabel!: Label;
  contentLabel!: Label;
  quitButtons!: Node;
  failButton!: Node;

  show(type: DialogType): void {
    const isQuitting = type === DialogType.quitGame;
    this.titleLabel.text = isQuitting ? "退出游戏" : "匹配失败";
    this.contentLabel.text = isQuitting
      ? "游戏进行中，现在离开将不会计算您的名次，并扣除所有入场金币，真的要离开吗？"
      : "有玩家未加入游戏，请返回重试";
    this.contentLabel.align = isQuitting ? "left" : "center";
    this.quitButtons.active = isQuitting;
    this.failButton.active = !isQuitting;
  }

  onClickExit(): void {
    this.node.active = false;
    quitGame();
  }

  onClickCancel(): void {
    this.node.active = false;
  }
}
