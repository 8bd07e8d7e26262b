/** What the build writes down about a bundle, so that sizes are known before any picture has arrived. */
export interface BundleManifest {
  name: string;
  /** Addresses of the picture sheets. */
  sheets: string[];
  /** By path inside the bundle without extension, as "Texture/star". */
  frames: Record<string, FrameData>;
  sounds: Record<string, SoundData>;
  /** Every other file (JSON, atlas text, video …) by path without extension. */
  files: Record<string, FileData>;
  /** By the path that the three files share. */
  skeletons?: Record<string, SkeletonUrls>;
}

/** A picture's place on its sheet. All numbers are design units; the sheet holds `density` pixels for each. */
export interface FrameData {
  sheet: number;
  density: number;
  /** The trimmed picture on the sheet, from the sheet's upper left. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** The size before trimming, and where the trimmed part lies in it, from the upper left. */
  rawWidth: number;
  rawHeight: number;
  trimX: number;
  trimY: number;
  /** Borders that a sliced picture keeps: left, top, right, bottom. */
  border?: [left: number, top: number, right: number, bottom: number];
}

export interface SoundData {
  url: string;
  seconds: number;
}

export interface FileData {
  url: string;
  type: "json" | "text" | "binary";
}

export interface SkeletonUrls {
  /** Bones, slots, skins and animations as JSON. */
  json: string;
  /** Which part of the picture is which, as text. */
  atlas: string;
  picture: string;
}
