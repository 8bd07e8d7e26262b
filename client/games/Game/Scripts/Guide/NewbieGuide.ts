import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import type { CardType } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { sceneCanvas } from "../Manager/overlays";
import type { NewbieGuideAlert } from "./NewbieGuideAlert";

/** The state of the scripted tutorial game, which every part of the table may ask. */
export class NewbieGuide {
  /** The step shown last. */
  static step = 0;
  /** The only card type that the player may use; 0 while none is prescribed. */
  static allowCardType: CardType | 0 = 0;
  /** The only player who may be chosen; 0 while none is prescribed. */
  static allowTarget = 0;
  private static inGuideGame = false;
  private static comp: NewbieGuideAlert | null = null;

  static async setup(): Promise<void> {
    this.inGuideGame = true;
    const canvas = sceneCanvas();
    const prefab = await AssetsHandler.loadPrefab("Game", "Prefab/NewbieGuide/NewbieGuide", canvas);
    if (!prefab) return uiManager.toast("新手引导加载失败，请退出重试");
    if (!canvas.valid) return;
    const overlay = prefab.create();
    canvas.append(overlay);
    this.comp = overlay.get<NewbieGuideAlert>("NewbieGuideAlert");
  }

  static isInGuide(): boolean {
    return this.inGuideGame;
  }

  /** Whether the tutorial wants another type of card to be used. */
  static forbids(type: CardType | 0): boolean {
    return this.inGuideGame && !!this.allowCardType && type !== this.allowCardType;
  }

  static forbidsTarget(uid: number): boolean {
    return this.inGuideGame && !!this.allowTarget && uid !== this.allowTarget;
  }

  static showGuideStep(step: number): void {
    if (!this.comp?.valid) return;
    this.step = step;
    this.comp.setup(step);
  }

  static hideGuideStep(): void {
    if (this.comp?.valid) this.comp.hide();
  }

  static setGuideEnd(): void {
    this.inGuideGame = false;
  }
}
