/*
 * Puts avatars on sprites, builds addresses of smaller pictures and uploads files. Uploading and
 * loading a frame answer an error-first pair, so callers check the first item instead of catching.
 * An upload gets its token first, then sends the form, and builds the final address from the same
 * key.
 */
import { SpriteFrame, type Sprite } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { Log } from "client/FirstScene/scripts/Log";
import { Settings } from "client/FirstScene/scripts/Settings";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { uploadForm } from "client/Scripts/Service/form";
import { AssetUtil } from "./AssetUtil";
import type { RemotePictureOptions } from "./asset/pictures";

export class ImageUtil {
  /** `url` may also be a host's file, or "Bundle|path". */
  static async loadAvatar(
    sprite: Sprite | null | undefined,
    url: string | null | undefined,
    options: RemotePictureOptions = {},
  ): Promise<void> {
    // A missing value can arrive as the text "undefined", and only that takes the fallback here.
    // With null the sprite is left as it is.
    const source = url === "undefined" ? options.fallback : url;
    if (!sprite?.valid || !source) return;
    // Web addresses, host files, root paths and blobs load as remote pictures, where `options` may
    // override the Fill fit. Anything else is taken as a bundle path, without the options.
    if (/^(http|wxfile|\/|blob:)/.test(source)) {
      await AssetUtil.setRemoteSpriteFrame(sprite, source, {
        objectFit: AssetUtil.ObjectFit.Fill,
        ...options,
      });
    } else {
      await AssetUtil.setSpriteFrameByUrl(sprite, source);
    }
  }

  /** A square of that many pixels, where the picture lies on the avatar server. */
  static qnCrop(url: string | null | undefined, size = 138): string {
    if (!url) return "";
    // With the default size the address ends in "?imageView2/1/w/138/h/138/q/75". It must not have
    // a query yet, as this one is appended with its own "?".
    return url.includes(Settings.avatarHost) ? `${url}?imageView2/1/w/${size}/h/${size}/q/75` : url;
  }

  static getAvatarThumbnail(url: string): string {
    if (!url.includes(Settings.contentBaseUrl)) return url;
    // Also appended as a new query; pictures from elsewhere keep their address.
    return `${url}?x-oss-process=image/resize,w_160,h_160,m_fill`;
  }

  /** Answers the address that the file then has. */
  static async uploadFile(file: {
    filePath: string | Uint8Array<ArrayBuffer>;
    dir: string;
    fileName: string;
  }): Promise<[error: Error, url: null] | [error: null, url: string]> {
    // A token is asked for on each upload; without one nothing is sent.
    const [refused, signed] = await Api.getAliyunToken();
    if (refused) return [new Error("获取上传token失败", { cause: refused }), null];
    // The key goes into the form and the answered address alike: "cover" and "a.png" give
    // "cover/a.png" below the upload domain.
    const key = `${file.dir}/${file.fileName}`;
    const formData = uploadForm(key, signed);
    const { uploadDomain } = Enviroment;
    const { filePath } = file;
    const [error] = await platform.uploadFile({ url: uploadDomain, filePath, formData });
    if (error) {
      Log.log("上传失败", error);
      return [error, null];
    }
    const url = `${uploadDomain}/${key}`;
    Log.log("上传成功", url);
    return [null, url];
  }

  /** The frame belongs to the caller, who releases it. */
  static async loadSpriteFrame(
    url: string,
  ): Promise<[error: Error, frame: null] | [error: null, frame: SpriteFrame]> {
    try {
      return [null, await AssetsHandler.loadRemoteSpriteFrame(url)];
    } catch (error) {
      // A rejected load becomes the first item of the pair, so callers need no `catch`.
      return [error as Error, null];
    }
  }
}
