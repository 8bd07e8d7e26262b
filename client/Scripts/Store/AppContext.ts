import type { Component } from "engine";
import { provide } from "client/FirstScene/scripts/services";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { ReportNames } from "client/Scripts/Service/DisplayNames";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { ZozStaticData } from "client/Scripts/ZozAdaptor/ZozStaticData";
import { GameStore } from "./GameStore";
import { TeamStore } from "./TeamStore";

/** The kinds of screen. Their texts also go to the server. */
export const SceneType = {
  Diru: ReportNames.Diru,
  Zoz: ReportNames.Angry,
  Chat: "连麦聊",
  FindMate: "找队友",
  IM: "单聊",
  Other: "其他",
  Match: "匹配",
  DiziVive: ReportNames.DiziVive,
  RodUro: ReportNames.RodUro,
} as const;
export type SceneType = (typeof SceneType)[keyof typeof SceneType];

type PageToShow =
  | { uiName: UINameFor; params?: undefined }
  | { uiName: "NewbieTaskList" | "ReturnTaskList"; params: { animate: boolean } };

/** Which kind of screen the player is in, and who plays there. */
class AppContextStore {
  /** The view that the home page opens once it has loaded. */
  pageToShow: PageToShow | null = null;
  /** The lobby is to offer the first-charge pack. */
  showFirstChargePackPop = false;
  /** The open screens, the newest last. */
  private readonly screens = new Map<object, SceneType>();

  get scene(): SceneType {
    return [...this.screens.values()].at(-1) ?? SceneType.Other;
  }

  /** For `setScene`. */
  enter(screen: object, kind: SceneType): void {
    this.screens.set(screen, kind);
    console.log("设置场景值", kind);
  }

  leave(screen: object): void {
    console.log("退出场景值", this.screens.get(screen));
    this.screens.delete(screen);
  }

  get isGameScene(): boolean {
    return this.isZadoScene || this.scene === SceneType.Zoz;
  }

  get isMatchOrGameScene(): boolean {
    return this.isGameScene || this.scene === SceneType.Match;
  }

  get isPartyScene(): boolean {
    return this.isPartyGameScene || this.scene === SceneType.Chat || this.scene === SceneType.FindMate;
  }

  get isPartyGameScene(): boolean {
    return this.isRodUroScene || this.scene === SceneType.DiziVive;
  }

  get isRodUroScene(): boolean {
    return this.scene === SceneType.RodUro;
  }

  /** The classic game. */
  get isZadoScene(): boolean {
    return this.scene === SceneType.Diru;
  }

  get playerUids(): number[] {
    if (this.scene === SceneType.Diru) return GameStore.getGamer().map(({ uid }) => uid);
    return this.scene === SceneType.Zoz ? ZozStaticData.playerUids : [];
  }

  get gameType(): GamePlayType {
    if (TeamStore.teamInfo.gameType) return TeamStore.teamInfo.gameType;
    if (this.scene === SceneType.Diru) return GamePlayType.Diru;
    return this.scene === SceneType.Zoz ? GamePlayType.Angry : GamePlayType.DEFAULT;
  }

  get matchType(): number {
    if (this.scene === SceneType.Match) return TeamStore.teamInfo.matchType ?? 0;
    if (this.scene === SceneType.Diru) return GameStore.match_type;
    return this.scene === SceneType.Zoz ? ZozStaticData.mode : 0;
  }
}

export const AppContext = new AppContextStore();

/** While a component of the class is enabled, the player is in this kind of screen, or in a newer one. */
export function setScene(kind: SceneType | (() => SceneType)) {
  return <C extends abstract new (...args: never[]) => Component>(
    type: C,
    _context?: ClassDecoratorContext<C>,
  ): void => {
    const { onEnable, onDisable } = type.prototype as Component;
    type.prototype.onEnable = function (this: Component) {
      AppContext.enter(this, typeof kind === "function" ? kind() : kind);
      return onEnable?.call(this);
    };
    type.prototype.onDisable = function (this: Component) {
      AppContext.leave(this);
      return onDisable?.call(this);
    };
  };
}

declare module "client/FirstScene/scripts/services" {
  interface Services {
    appContext: AppContextStore;
  }
}
provide("appContext", AppContext);
