export { Canvas } from "./arrange/canvas";
export { Layout } from "./arrange/layout";
export { Widget } from "./arrange/widget";
export { Asset, hold, loaded, type Address, type AssetClass } from "./assets/asset";
export type { Bundle, Progress } from "./assets/bundle";
export { bundles, installBundles } from "./assets/bundles";
export { areaUnder, cropPicture } from "./assets/crop";
export { BinaryAsset, JsonAsset, SkeletonFiles, SoundClip, TextAsset } from "./assets/files";
export type { BundleManifest, SkeletonUrls } from "./assets/manifest";
export { SpriteFrame, Texture } from "./assets/pictures";
export { PrefabAsset } from "./assets/prefabAsset";
export { loadRemote, loadRemoteSkeleton } from "./assets/remote";
export { loadScene, runningScene, runScene } from "./assets/scenes";
export { Music, music, sounds, type EffectOptions } from "./audio/sounds";
export { Button } from "./controls/button";
export { PageView } from "./controls/pageView";
export { ProgressBar } from "./controls/progressBar";
export { ScrollView } from "./controls/scrollView";
export { Slider } from "./controls/slider";
export { Toggle, ToggleGroup } from "./controls/toggle";
export { Component } from "./core/component";
export { Events, type EventArgs, type EventSource, type Listener } from "./core/events";
export type { GameEvents, NodeEvents, SystemEvents } from "./core/eventTables";
export type { Lifetime, Stop } from "./core/lifetime";
export {
  clamp,
  contains,
  distance,
  multiply,
  overlaps,
  transform,
  type Matrix,
  type Point,
  type Rect,
  type Size,
} from "./core/geometry";
export { Node } from "./core/node";
export { NodeEvent } from "./core/nodeEvent";
export { NodePool, type Reusable } from "./core/nodePool";
export { component, type ComponentClass, type ConcreteClass } from "./core/registry";
export { guarded, report, setReporter } from "./core/report";
export { DESIGN, gameEvents, stage, systemEvents } from "./core/stage";
export { EditBox, type InputKind, type ReturnKind } from "./draw/editBox";
export type { FontFamily } from "./draw/font";
export { PictureFont, type GlyphTable } from "./draw/fontPictures";
export { Graphics, type Step } from "./draw/graphics";
export { Grey } from "./draw/grey";
export { Label, type Overflow } from "./draw/label";
export { Mask, type MaskShape } from "./draw/mask";
export { Pieces, type Piece } from "./draw/pieces";
export { RichText } from "./draw/richText";
export { markup, trustedMarkup, type Markup, type RichContent } from "./draw/markup";
export { readColor } from "./draw/richTextMarkup";
export { SharedView } from "./draw/sharedView";
export { SplitSprite } from "./draw/splitSprite";
export { Sprite, type Fill, type SizeMode, type SpriteKind } from "./draw/sprite";
export type { Outline, Shadow } from "./draw/textBlock";
export { WebFrame } from "./draw/webFrame";
export { host, installHost, RequestTimeout, type Host, type HostResponse, type HostSocket } from "./host";
export { inTime } from "./inTime";
export { clip, type Clip, type ClipEvent } from "./motion/clip";
export { ClipPlayer } from "./motion/clipPlayer";
export { easeInOut, type Ease, type Easing, type EasingName } from "./motion/easing";
export { Particles } from "./motion/particles";
export { coins, confetti, sparkles, type ParticleStyle } from "./motion/particleStyle";
export { BoneFollower } from "./motion/skeleton/boneFollower";
export type { Bone, Slot } from "./motion/skeleton/bones";
export { Skeleton, type PlayOptions } from "./motion/skeleton/skeleton";
export { Streak } from "./motion/streak";
export { isTweening, stopTweens, tween, type Tween } from "./motion/tween";
export { VideoPlayer } from "./motion/video";
export * from "./portable";
export { copyLook, copyNode } from "./prefab/copy";
export { prefab, type Prefab } from "./prefab/prefab";
export type { Content, NodeProps } from "./prefab/spec";
export { Action, wire, type Ref, type Wire } from "./prefab/wire";
export { storage } from "./storage";
export { BlockInput } from "./touch/blockInput";
export { letTouchesThrough } from "./touch/find";
export { TouchEvent, WheelEvent, type Finger } from "./touch/touch";
export { touches } from "./touch/touches";
export type { ComponentProps } from "./prefab/jsx-runtime";
