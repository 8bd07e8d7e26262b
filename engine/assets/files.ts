import type { HostSound } from "../host";
import { Asset, type Address } from "./asset";
import type { SpriteFrame } from "./pictures";

export class SoundClip extends Asset {
  constructor(
    address: Address,
    public sound: HostSound | null,
    readonly seconds: number,
  ) {
    super(address);
  }

  /** A sound that is still playing keeps its data until it ends. */
  protected free(): void {
    this.sound = null;
  }
}

/** A file's content: lives in ordinary memory, so that there is nothing to free. */
abstract class FileAsset<T> extends Asset {
  constructor(
    address: Address,
    readonly content: T,
  ) {
    super(address);
  }

  protected free(): void {}
}

export class JsonAsset extends FileAsset<unknown> {}
export class TextAsset extends FileAsset<string> {}
export class BinaryAsset extends FileAsset<ArrayBuffer> {}

/** The three files of a skeleton, as they came. */
export class SkeletonFiles extends Asset {
  constructor(
    address: Address,
    readonly json: unknown,
    readonly atlas: string,
    readonly picture: SpriteFrame,
  ) {
    super(address);
    picture.retain();
  }

  protected free(): void {
    this.picture.release();
  }
}
