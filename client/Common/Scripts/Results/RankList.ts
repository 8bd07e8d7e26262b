import {
  component,
  Component,
  Layout,
  Sprite,
  tween,
  type Node,
  type Prefab,
  type SpriteFrame,
} from "engine";
import type { MatchType } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";
import { trunk } from "client/Scripts/Utils/ArrayFns";
import { RankItem, Team3v3RankItem, type RowEntry } from "./RankItem";

/** The two mates of a 2v2 game, and their place. */
@component("TeamRankGroup")
export class TeamRankGroup extends Component {
  rankItems: RankItem[] = [];
  rankSprite!: Sprite;
  rankSpriteFrames: SpriteFrame[] = [];
  activeBgNode!: Node;

  init(entries: RowEntry[], position: number): void {
    for (const [index, entry] of entries.entries()) this.rankItems[index]?.init(position, entry);
    this.rankSprite.frame = this.rankSpriteFrames[position] ?? null;
    this.activeBgNode.active = entries.some(({ rankInfo }) => Account.isSelf(rankInfo.uid));
  }
}

/** One side of a 3v3 game. */
@component("Team3v3RankGroup")
export class Team3v3RankGroup extends Component {
  init(entries: RowEntry[], position: number): void {
    const rows = this.node.all(Team3v3RankItem);
    for (const [index, entry] of entries.entries()) rows[index]?.init(position, entry);
  }
}

/** Design units between the sides. */
const SPACING = { "1v1": 0, "2v2": 16, "3v3": 28 };
/** Seconds between one side's entrance and the next one's. */
const STAGGER = 0.08;

/** The placing of a game: rows of single players, pairs, or two sides of three. */
@component("RankList", { requires: [Layout, Sprite] })
export class RankList extends Component {
  rankItemPrefab!: Prefab;
  teamRankItemPrefab!: Prefab;
  team3v3RankGroupPrefab!: Prefab;
  /** After a win, and after a loss. */
  bgSpriteFrames: SpriteFrame[] = [];

  /** The entries come first place first. Answers the viewer's coin icon where a single player has won coins. */
  show(entries: RowEntry[], matchType: MatchType | null, isWin: boolean): Node | null {
    const kind = TeamHelper.is3v3(matchType) ? "3v3" : TeamHelper.is2v2(matchType) ? "2v2" : "1v1";
    this.node.destroyChildren();
    this.node.need(Layout).gapY = SPACING[kind];
    this.node.need(Sprite).frame = this.bgSpriteFrames[isWin ? 0 : 1] ?? null;
    if (kind === "1v1") {
      const icons = entries.map((entry, place) =>
        this.add(this.rankItemPrefab, place).need(RankItem).init(place, entry),
      );
      return icons.find(Boolean) ?? null;
    }
    for (const [place, side] of trunk(entries, kind === "2v2" ? 2 : 3).entries()) {
      if (kind === "2v2") this.add(this.teamRankItemPrefab, place).need(TeamRankGroup).init(side, place);
      else this.add(this.team3v3RankGroupPrefab, place).need(Team3v3RankGroup).init(side, place);
    }
    return null;
  }

  rowOf(uid: number): RankItem | undefined {
    return this.node.all(RankItem).find((row) => row.uid === uid);
  }

  private add(prefab: Prefab, place: number): Node {
    const node = prefab.create();
    this.node.append(node);
    Object.assign(node, { opacity: 0, scale: 0.85 });
    tween(node)
      .delay(place * STAGGER)
      .to(0.25, { opacity: 255, scale: 1 }, { easing: "backOut" })
      .start();
    return node;
  }
}
