import { extensions, ExtensionType, glUploadImageResource, type GLTextureUploader } from "pixi.js";

/** About a quarter of a megabyte. */
const STRIP_PIXELS = 64_000;

/**
 * Chromium converts a bitmap for the graphics card in new memory of the bitmap's size, which for a sheet takes longer
 * than a frame. For one strip after the other it uses the same small piece again.
 */
const inStrips: GLTextureUploader = {
  id: "image",
  upload(source, texture, gl, version, ...rest) {
    const { resource, pixelWidth: width, pixelHeight: height } = source;
    if (version < 2 || !(resource instanceof ImageBitmap))
      return glUploadImageResource.upload(source, texture, gl, version, ...rest);
    const { target, internalFormat, format, type } = Object.assign(texture, { width, height });
    const rows = Math.ceil(STRIP_PIXELS / width);
    gl.texImage2D(target, 0, internalFormat, width, height, 0, format, type, null);
    for (let top = 0; top < height; top += rows) {
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, top);
      gl.texSubImage2D(target, 0, 0, top, width, Math.min(rows, height - top), format, type, resource);
    }
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
  },
};

// Other browsers may convert the whole bitmap for each strip.
if (navigator.userAgent.includes("Chrome/"))
  extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: "image", ref: inStrips });
