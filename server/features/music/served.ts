/*
 * Arranges each score and serves it under the path that follows `/files/` in its `audioUrl`.
 */
import type { ServedSounds } from "server/content/sounds";
import { arrange, atLevel } from "tools/sound/kit";
import { scores } from "./scores";

export const sounds: ServedSounds = Object.fromEntries(
  Object.entries(scores).map(([id, score]) => [`song/${id}.mp3`, atLevel("normal", arrange(score))]),
);
