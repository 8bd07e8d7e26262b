import { app } from "../App";

type SoundName =
  | ("dealCard" | "takeCard" | "selectCard" | "playCard" | "playCardEffect" | "flipCard" | "flipCardGirl")
  | ("yourTurn" | "card2Effect" | "exchange" | "cardExchangeEffect" | "turnDirection" | "speedUpEffect")
  | ("scoreAdd" | "scoreSub" | "x10" | "zado" | "outEffect" | "out" | "timeEnd" | "gameOver")
  | `${"card_num_" | "card_type_" | "catIdle"}${number}`
  | `catup${number}_${number}`;

const FOLDER = "audio/sound/";
/** Only these stages of the cat have an idle sound. */
const GROWLING_STAGES = [5, 6, 7];

class AudioUtils {
  private idleStage = 0;

  playSound(name: SoundName, loop = false): void {
    app.platform.PlayGameEffect(FOLDER + name, loop);
  }

  stopSound(name: SoundName): void {
    app.platform.StopGameEffect(FOLDER + name);
  }

  playCatIdle(stage: number): void {
    if (stage === this.idleStage) return;
    this.stopCatIdle();
    if (!GROWLING_STAGES.includes(stage)) return;
    this.idleStage = stage;
    this.playSound(`catIdle${stage}`, true);
  }

  stopCatIdle(): void {
    if (this.idleStage) this.stopSound(`catIdle${this.idleStage}`);
    this.idleStage = 0;
  }

  /** Only a rise by one stage has a sound. */
  playCatUp(from: number, to: number): void {
    if (to === from + 1) this.playSound(`catup${from}_${to}`);
  }
}

export const audioUtils = new AudioUtils();
