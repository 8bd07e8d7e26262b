/*
 * Plays the game's sound effects by short name through the app's platform object. One exported
 * instance is shared, and its only state is the stage whose idle loop is running, so that the loop
 * can later be stopped by name. Preloading and releasing both work on a table from name to
 * address, which is built anew from the list at each call.
 */
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { app } from "../App";

/**
 * The numbered patterns accept any number, so the type doesn't prove that a sound exists; `SOUNDS`
 * lists the ones that are preloaded.
 */
type SoundName =
  | ("dealCard" | "takeCard" | "selectCard" | "playCard" | "playCardEffect" | "flipCard" | "flipCardGirl")
  | ("yourTurn" | "card2Effect" | "exchange" | "cardExchangeEffect" | "turnDirection" | "speedUpEffect")
  | ("scoreAdd" | "scoreSub" | "x10" | "zado" | "outEffect" | "out" | "timeEnd" | "gameOver")
  | `${"card_num_" | "card_type_" | "catIdle"}${number}`
  | `catup${number}_${number}`;

const FOLDER = "audio/sound/";
/** Only these stages of the cat have an idle sound. */
const GROWLING_STAGES = [5, 6, 7];
/** All that a game may need, what is heard first at the top. */
const SOUNDS: SoundName[] = [
  ...(["dealCard", "flipCard", "flipCardGirl", "x10", "scoreAdd", "yourTurn", "selectCard"] as const),
  ...(["playCard", "playCardEffect", "takeCard"] as const),
  ...[0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map((score) => `card_num_${score}` as const),
  ...[2, 3, 4, 5].map((type) => `card_type_${type}` as const),
  ...(["scoreSub", "turnDirection", "card2Effect", "exchange", "cardExchangeEffect"] as const),
  ...[1, 2, 3, 4, 5, 6].map((stage) => `catup${stage}_${stage + 1}` as const),
  ...GROWLING_STAGES.map((stage) => `catIdle${stage}` as const),
  ...(["zado", "outEffect", "out", "speedUpEffect", "timeEnd", "gameOver"] as const),
];

class AudioUtils {
  private idleStage = 0;

  /** Until `release` the sounds start without a download. */
  preload(): Promise<void> {
    return AudioUtil.preloadAudio(this.table);
  }

  release(): void {
    AudioUtil.releaseAudioAssets(this.table);
  }

  playSound(name: SoundName, loop = false): void {
    app.platform.PlayGameEffect(FOLDER + name, loop);
  }

  stopSound(name: SoundName): void {
    app.platform.StopGameEffect(FOLDER + name);
  }

  playCatIdle(stage: number): void {
    // A repeated call for the running stage leaves its loop undisturbed instead of starting it
    // over.
    if (stage === this.idleStage) return;
    this.stopCatIdle();
    // This comes after the stop, so going from stage 6 to 3 ends the old loop, starts none and
    // leaves `idleStage` at 0.
    if (!GROWLING_STAGES.includes(stage)) return;
    this.idleStage = stage;
    this.playSound(`catIdle${stage}`, true);
  }

  stopCatIdle(): void {
    // 0 stands for no running loop, so a second call stops nothing.
    if (this.idleStage) this.stopSound(`catIdle${this.idleStage}`);
    this.idleStage = 0;
  }

  /** Only a rise by one stage has a sound. */
  playCatUp(from: number, to: number): void {
    if (to === from + 1) this.playSound(`catup${from}_${to}`);
  }

  private get table(): Record<string, string> {
    return Object.fromEntries(SOUNDS.map((name) => [name, app.platform.urlOf(FOLDER + name)]));
  }
}

export const audioUtils = new AudioUtils();
