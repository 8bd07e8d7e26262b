import type { Component } from "engine";
import { provide, services } from "client/FirstScene/scripts/services";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { ZozStaticData } from "client/Scripts/ZozAdaptor/ZozStaticData";
import { TeamStore } from "./TeamStore";

/** The kinds of screen. Their texts also go to the server. */
export const SceneType = {
  Diru: DisplayNames.Diru,
  Zoz: DisplayNames.Angry,
  Chat: "连麦聊",
  FindMate: "找队友",
  IM: "单聊",
  Other: "其他",
  Match: "匹配",
  DiziVive: DisplayNames.DiziVive,
  RodUro: DisplayNames.RodUro,
} as const;
export type SceneType = (typeof SceneType)[keyof typeof SceneType];

/** Which kind of screen the player is in, and who plays there. */
class AppContextStore {
  /** Set by `setScene`. */
  scene: SceneType = SceneType.Other;
  /** For the home page to open as soon as it stands. */
  pageToShow: { uiName: string; params?: unknown } | null = null;
  /** The lobby is to offer the first-charge pack. */
  showFirstChargePackPop = false;

  get isGameScene(): boolean {
    return this.isZadoScene || this.scene === SceneType.Zoz;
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
    if (this.scene === SceneType.Diru) return services.gameStore.getGamer().map(({ uid }) => uid);
    return this.scene === SceneType.Zoz ? ZozStaticData.playerUids : [];
  }

  get gameType(): GamePlayType {
    if (TeamStore.teamInfo.gameType) return TeamStore.teamInfo.gameType;
    if (this.scene === SceneType.Diru) return GamePlayType.Diru;
    return this.scene === SceneType.Zoz ? GamePlayType.Angry : GamePlayType.DEFAULT;
  }

  get matchType(): number {
    if (this.scene === SceneType.Match) return TeamStore.teamInfo.matchType ?? 0;
    if (this.scene === SceneType.Diru) return services.gameStore.match_type;
    return this.scene === SceneType.Zoz ? ZozStaticData.mode : 0;
  }
}

export const AppContext = new AppContextStore();

/**
 * The player is in this kind of screen while a component of the class is enabled. When it closes, the kind from
 * before returns, unless another screen has taken over.
 */
export function setScene(kind: SceneType | (() => SceneType)) {
  return <C extends abstract new (...args: never[]) => Component>(
    type: C,
    _context?: ClassDecoratorContext<C>,
  ): void => {
    const { onEnable, onDisable } = type.prototype as Component;
    const entered = new WeakMap<Component, { own: SceneType; before: SceneType }>();
    type.prototype.onEnable = function (this: Component) {
      const own = typeof kind === "function" ? kind() : kind;
      entered.set(this, { own, before: AppContext.scene });
      AppContext.scene = own;
      console.log("设置场景值", own);
      return onEnable?.call(this);
    };
    type.prototype.onDisable = function (this: Component) {
      const scene = entered.get(this);
      if (scene && AppContext.scene === scene.own) {
        console.log("退出场景值", scene.own, this.node.name);
        AppContext.scene = scene.before;
      }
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
