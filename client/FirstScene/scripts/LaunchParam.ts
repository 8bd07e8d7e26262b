import type { Size } from "engine";

/** How large everything was at start, for views that lay themselves out against it. Set by the first scene. */
export class LaunchParam {
  static defaultWinSize: Size | null = null;
  static defaultDesignResolution: Size | null = null;
}
