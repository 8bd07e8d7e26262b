import { component, Component, Node, Sprite, stage, VideoPlayer } from "engine";

const videos = new Map<string, SharedVideo>();

/** Loops a silent video on the sprite. All sprites with the same address share one decoder and one texture. */
export function decodeVideo(url: string, sprite: Sprite): void {
  const video = videos.get(url) ?? open(url);
  video.viewers.add(sprite);
}

/** Takes the video off the sprite. The last sprite to leave closes the decoder. */
export function removeVideo(url: string, sprite: Sprite): void {
  const video = videos.get(url);
  if (!video?.viewers.delete(sprite)) return;
  if (sprite.valid && sprite.frame === video.screen.frame) sprite.frame = null;
  if (video.viewers.size) return;
  videos.delete(url);
  video.node.destroy();
}

function open(url: string): SharedVideo {
  const node = new Node("SharedVideo");
  node.opacity = 0;
  const screen = node.add(Sprite);
  const player = Object.assign(node.add(VideoPlayer), { silent: true, loop: true, url });
  player.play();
  const video = Object.assign(node.add(SharedVideo), { screen, player });
  stage.persist(node);
  videos.set(url, video);
  return video;
}

/** Plays on an invisible node and hands the picture to its viewers. It pauses while none of them is shown. */
@component("SharedVideo")
class SharedVideo extends Component {
  readonly viewers = new Set<Sprite>();
  screen!: Sprite;
  player!: VideoPlayer;

  override update(): void {
    const shown = [...this.viewers].filter((sprite) => sprite.running);
    const { frame } = this.screen;
    this.player.enabled = shown.length > 0;
    // The texture changes in place; setting the frame again has the sprite drawn anew.
    if (frame) for (const sprite of shown) sprite.frame = frame;
  }
}
