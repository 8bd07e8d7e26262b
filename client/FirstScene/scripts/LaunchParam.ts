import type { Size } from "engine";

/**
 * The window and design sizes at the start, for views that lay themselves out by them. The first scene sets
 * them.
 */
export class LaunchParam {
  static defaultWinSize: Size | null = null;
  static defaultDesignResolution: Size | null = null;
}
