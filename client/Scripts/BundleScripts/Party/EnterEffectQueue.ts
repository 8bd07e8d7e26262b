import { Singleton } from "client/Scripts/Utils/Singleton";

/** Somebody who comes into a party room with an animation. */
export interface Entrance {
  rid: number;
  sendNick: string;
  svga: string;
}

/** Shows entrances on the room's page. The player's own waits for that page to open. */
export class EnterEffectQueue extends Singleton<EnterEffectQueue>() {
  private waiting: Entrance[] = [];
  private show: ((entrance: Entrance) => void) | null = null;

  /** A room's page is on screen. */
  get isShown(): boolean {
    return !!this.show;
  }

  pushMessage(entrance: Entrance): void {
    if (this.show) this.show(entrance);
    else this.waiting.push(entrance);
  }

  /** Hands over at once what has been waiting. */
  subscribe(show: (entrance: Entrance) => void): { unsubscribe(): void } {
    const { waiting } = this;
    this.clear();
    this.show = show;
    for (const entrance of waiting) show(entrance);
    return {
      unsubscribe: () => {
        if (this.show === show) this.show = null;
      },
    };
  }

  clear(): void {
    this.waiting = [];
  }
}
