import { createMp3Encoder } from "wasm-media-encoders";
import { sampleRate } from "./synth";

/** One channel at 48 kbit/s: 6 kB for a second. */
export async function encodeMp3(samples: Float32Array): Promise<Buffer> {
  const encoder = await createMp3Encoder();
  encoder.configure({ channels: 1, sampleRate, outputSampleRate: sampleRate, bitrate: 48 });
  // The encoder lends its own memory, which the next call writes over.
  const body = Buffer.from(encoder.encode([samples]));
  return Buffer.concat([body, encoder.finalize()]);
}
