/** The dark line around everything. */
export const ink = "#4a2a1c";

/** A material: its light upper side, its body, its shaded lower side. */
export interface Tone {
  light: string;
  body: string;
  shade: string;
}

export const tones = {
  cream: { light: "#fffdf4", body: "#fff3d9", shade: "#f0d5a4" },
  orange: { light: "#ffd15c", body: "#ffa72e", shade: "#e97c14" },
  green: { light: "#b9ec5e", body: "#79cf3a", shade: "#4aa623" },
  blue: { light: "#8fe0ff", body: "#48b6f5", shade: "#2786d2" },
  red: { light: "#ff9d86", body: "#f5604d", shade: "#c93a30" },
  grey: { light: "#e9e4dc", body: "#c9c0b5", shade: "#9f958a" },
  yellow: { light: "#fff08a", body: "#ffd93b", shade: "#eda911" },
  pink: { light: "#ffc2d4", body: "#ff8fb1", shade: "#e0648c" },
  purple: { light: "#d5b8ff", body: "#a983f2", shade: "#7c57c9" },
  brown: { light: "#c98d5c", body: "#a5683c", shade: "#7c4826" },
  white: { light: "#ffffff", body: "#ffffff", shade: "#e6e2dc" },
  /** Greys for a picture that its node tints: the light side takes the whole colour. */
  tint: { light: "#ffffff", body: "#ebebeb", shade: "#b4b4b4" },
  dark: { light: "#7a5a4a", body: "#5d4034", shade: "#442c22" },
} satisfies Record<string, Tone>;

export type Color = keyof typeof tones;
