import {
  areaUnder,
  clamp,
  component,
  cropPicture,
  stopTweens,
  tween,
  type Node,
  type NodeEvent,
  type Size,
  type Sprite,
} from "engine";
import { GestureType, type PinchGesture, type PressMoveGesture } from "client/Scripts/Component/Gesture";
import { UploadImgType } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { enableMultiTouch, noRepeat } from "client/Scripts/Utils/decorators";
import { ImageUtil } from "client/Scripts/Utils/ImageUtil";
import { withSpinner } from "client/Scripts/Utils/util/spinner";
import { uploadOwnFile } from "client/Scripts/Utils/uploads";

export const ImageCropEvent = { SAVE: "crop_save" } as const;

interface ImageCropParams {
  /** A file on the device. */
  url: string;
  cropSize: Size;
  /** In pixels; that of the frame where there is none. */
  exportSize?: Size;
}

/** A picture that is no more than this wider than the frame does not move sideways. */
const SIDEWAYS_SLACK = 20;
const SNAP_SECONDS = 0.2;

/** Frames a picture and uploads that part of it. Its node dispatches `SAVE` with the address. */
@component("ImageCrop")
@enableMultiTouch()
export class ImageCrop extends UIView<ImageCropParams> {
  picture!: Sprite;
  /** Lies on the origin of the picture's parent. */
  cropFrame!: Node;

  override onEnable(): void {
    this.whileEnabled.listen(this.node, GestureType.PRESS_MOVE, this.onDrag);
    this.whileEnabled.listen(this.node, GestureType.PINCH, this.onPinch);
    this.whileEnabled.listen(this.node, GestureType.TOUCH_END, this.keepCovered);
  }

  override init({ url, cropSize: { width, height } }: ImageCropParams): void {
    this.cropFrame.resize(width, height * 1.5);
    tween(this.cropFrame).to(0.4, { height }).start();
    ImageUtil.loadAvatar(this.picture, url, { objectFit: undefined }).then(() => this.snapBack());
  }

  @noRepeat()
  async onSave(): Promise<void> {
    const url = await withSpinner(this.export());
    if (!this.valid) return;
    if (!url) return uiManager.toast("图片上传失败");
    this.node.dispatch(ImageCropEvent.SAVE, { url });
    this.close();
  }

  private onDrag({ data: { delta } }: NodeEvent<PressMoveGesture>): void {
    const { node } = this.picture;
    node.y += delta.y;
    if (Math.abs(node.width * node.scale - this.route.params.cropSize.width) > SIDEWAYS_SLACK)
      node.x += delta.x;
  }

  private onPinch({ data }: NodeEvent<PinchGesture>): void {
    this.picture.node.scale = data.scale;
  }

  private async keepCovered(): Promise<void> {
    const { x, y, width, height, scale } = this.picture.node;
    const room = this.roomIn({ width: width * scale, height: height * scale });
    if (Math.abs(x) > room.x || Math.abs(y) > room.y) await this.snapBack();
  }

  /** To the smallest size that covers the frame, as near to where it is as that allows. */
  private async snapBack(): Promise<void> {
    const { node, frame } = this.picture;
    if (!this.valid || !frame) return;
    const { cropSize } = this.route.params;
    const factor = Math.max(cropSize.width / frame.size.width, cropSize.height / frame.size.height);
    const size = { width: frame.size.width * factor, height: frame.size.height * factor };
    const room = this.roomIn(size);
    const place = { x: clamp(node.x, -room.x, room.x), y: clamp(node.y, -room.y, room.y) };
    stopTweens(node);
    await tween(node)
      .to(SNAP_SECONDS, { ...size, ...place, scale: 1 }, { easing: "quartOut" })
      .promise();
  }

  /** How far a picture of that size can move from the middle and still cover the frame. */
  private roomIn({ width, height }: Size) {
    const { cropSize } = this.route.params;
    return { x: (width - cropSize.width) / 2, y: (height - cropSize.height) / 2 };
  }

  private async export(): Promise<string | null> {
    // A turn of the mouse wheel ends with no touch, and may have left the frame bare.
    await this.keepCovered();
    const { node, frame } = this.picture;
    if (!this.valid || !frame) return null;
    const { cropSize, exportSize = cropSize } = this.route.params;
    stopTweens(this.cropFrame);
    this.cropFrame.height = cropSize.height;
    const png = await cropPicture(frame, areaUnder(this.cropFrame, node, frame), exportSize);
    const [, url] = await uploadOwnFile(UploadImgType.Avatar, png);
    return url;
  }
}

declare module "engine" {
  interface NodeEvents {
    [ImageCropEvent.SAVE]: [NodeEvent<{ url: string }>];
  }
}
