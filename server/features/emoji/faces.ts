/** The faces of party rooms: name, emoji, and how it moves. Their ids count from 1. */
export const faces = [
  ["大笑", "grinning-squinting-face", "bounce"],
  ["哭泣", "loudly-crying-face", "sway"],
  ["生气", "angry-face", "shake"],
  ["爱心", "smiling-face-with-heart-eyes", "throb"],
  ["惊讶", "face-screaming-in-fear", "shake"],
  ["思考", "thinking-face", "sway"],
  ["得意", "smiling-face-with-sunglasses", "bounce"],
  ["飞吻", "face-blowing-a-kiss", "throb"],
  ["鼓掌", "clapping-hands", "shake"],
  ["点赞", "thumbs-up", "bounce"],
  ["猜拳", "victory-hand", "hands"],
  ["骰子", "game-die", "die"],
] as const;
