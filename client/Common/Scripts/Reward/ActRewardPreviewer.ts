import { component, copyNode, Label, Sprite, Widget, type Node, type Size, type SpriteFrame } from "engine";
import { RewardType, type ShownReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { UIView } from "client/Scripts/UI2/UIView2";
import { trunk } from "client/Scripts/Utils/ArrayFns";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { fillUp } from "client/Scripts/Utils/util/nodes";
import { ActRewardItem } from "./ActRewardItem";
import { showCardSkinPanel } from "./cardSkinPanel";
import { Mode, SCENE_PREVIEW } from "./rewardIcon";

export interface RewardPreview {
  rewardArray: readonly ShownReward[];
  /** `FINISHED` right after a claim; the other states only show what there is. */
  taskState?: TaskState;
  extra?: { audioName?: string; showDecoration?: boolean };
}

/** The list's scale when it has more than two rewards. */
const CROWDED_SCALE = 0.84;
/** The list shrinks further where it would leave the screen. */
const ROOM = { width: 670, height: 900 };
/** Design units between cells. The vertical gap holds their names, of up to two lines. */
const GAP = { x: 28, y: 88 };
/** Between the list and the sides of its panel. */
const MARGIN = 36;

/** Shows rewards large: those that a task would give, or those just received. */
@component("ActRewardPreviewer")
export class ActRewardPreviewer<Params extends RewardPreview = RewardPreview> extends UIView<Params> {
  content!: Node;
  /** Its first child is the cell that the others are copied from. Panel, title and button give way as it grows. */
  rewardListNode!: Node;
  panel!: Node;
  titleNode!: Node;
  btnNode!: Node;
  /** By state. Pictures, where given, take the place of the texts. */
  titleStr = ["奖励预览", "恭喜获得", "奖励预览"];
  btnLabelStr = ["我知道了", "开心收下", "我知道了"];
  titleSpriteFrames: SpriteFrame[] = [];
  btnSpriteFrames: SpriteFrame[] = [];
  decorationNode: Node | null = null;
  /** Light and confetti, shown only for rewards just received. */
  celebration: Node | null = null;

  override init({ rewardArray, taskState = TaskState.UNFINISHED, extra = {} }: Params): unknown {
    const isReceived = taskState === TaskState.FINISHED;
    if (isReceived) AudioUtil.playAudio(extra.audioName ?? AudioName.ActGetReward);
    if (this.celebration) this.celebration.active = isReceived;
    if (this.decorationNode) this.decorationNode.active = !!extra.showDecoration;

    const skin = rewardArray.find(({ type }) => type === RewardType.GameCard);
    const gameCardInfo = ConfigStore.getGameCardInfo(skin?.id);
    if (gameCardInfo) {
      this.content.active = false;
      const close = () => this.close();
      return showCardSkinPanel(this.node, { gameCardInfo, taskState, ToolBtnFun: close, onClose: close });
    }
    caption(this.titleNode, this.titleStr[taskState - 1], this.titleSpriteFrames[taskState - 1]);
    caption(this.btnNode, this.btnLabelStr[taskState - 1], this.btnSpriteFrames[taskState - 1]);
    return this.showList(rewardArray);
  }

  private showList(rewards: readonly ShownReward[]): void {
    const list = this.rewardListNode;
    const template = list.children[0]!;
    fillUp(list, rewards.length, () => copyNode(template));
    template.active = rewards.length > 0;
    for (const [index, reward] of rewards.entries()) {
      const cell = list.children[index]!;
      cell.need(ActRewardItem).render(reward, Mode.DETAIL);
      if (reward.type === RewardType.Scenes) makeRoomForScene(cell);
    }
    const { width, height } = arrangeCells(list.children);
    const scale = Math.min(rewards.length > 2 ? CROWDED_SCALE : 1, ROOM.width / width, ROOM.height / height);
    const growth = Math.max(0, height * scale - list.height);
    list.scale = scale;
    list.height += growth;
    this.panel.resize(Math.max(this.panel.width, width * scale + MARGIN * 2), this.panel.height + growth);
    this.titleNode.y += growth / 2;
    this.btnNode.y -= growth / 2;
    if (this.decorationNode) this.decorationNode.y += growth / 2;
  }
}

/** Places the cells in centred lines of three, or of four when there are more than nine. Returns their total size. */
function arrangeCells(cells: readonly Node[]): Size {
  const lines = trunk(cells, cells.length > 9 ? 4 : 3).map((line) => ({
    line,
    width: line.reduce((sum, cell) => sum + cell.width + GAP.x, 0),
    height: Math.max(...line.map((cell) => cell.height + GAP.y)),
  }));
  const height = lines.reduce((sum, line) => sum + line.height, 0);
  let top = height / 2;
  for (const line of lines) {
    let left = -line.width / 2;
    for (const cell of line.line) {
      cell.place(left + (cell.width + GAP.x) / 2, top - (line.height - GAP.y) / 2);
      left += cell.width + GAP.x;
    }
    top -= line.height;
  }
  return { width: Math.max(...lines.map(({ width }) => width)), height };
}

function caption(node: Node, text = "", picture?: SpriteFrame): void {
  if (picture) node.need(Sprite).frame = picture;
  else node.first(Label)!.text = text;
}

function makeRoomForScene(cell: Node): void {
  cell.resize(SCENE_PREVIEW.width, SCENE_PREVIEW.height);
  const ground = cell.find("Bg");
  if (ground) ground.active = false;
  cell.find("RewardName")?.get(Widget)?.arrange();
}
