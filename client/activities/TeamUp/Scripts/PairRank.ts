import { component, Component, type Node } from "engine";
import { ActView } from "client/activities/Activity/Scripts/ActView";
import { ActRankItem, type RankLook } from "client/activities/Activity/Scripts/People/ActRankItem";
import type { ActRankData } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { Need } from "client/Scripts/Utils/need";
import { initTransformChilds } from "client/Scripts/Utils/util/nodes";

export interface Standings {
  rank_array?: ActRankData[];
  self_rank: ActRankData;
}

/** So many places are always shown, taken or not. */
const FIRST_PLACES = 10;
/** Where the player's name stands in the own row, in design units from the partner's name. */
const OWN_NAME = { paired: { x: 0, y: 36 }, single: { x: -72, y: 18 } };

/** Holds the player's own row in a poster's footer, where the poster's `PairRank` fills it. */
@component("FixedOwnRank")
export class FixedOwnRank extends Component {
  row!: ActRankItem;
}

/** An activity's best pairs: a podium, rows that grow on request, and the player's own row. */
@component("PairRank")
export class PairRank extends Component {
  /** The activity whose rank is fetched each time this comes into view; 0 where the owner calls `show`. */
  actId = 0;
  look: RankLook = {};
  /** Takes the place of a score of 0, where it is set. */
  noScore = "";
  /** Pairs without points get no row, and the player's own has no place after `lastPlace`. */
  isTopList = false;
  /** Places for each tap on "more", and the last one that can be shown. */
  step = 10;
  lastPlace = 100;
  topRankList: ActRankItem[] = [];
  /** Its first child is the row that the others are copied from. */
  rankLayout!: Node;
  btnMore!: Node;
  /** Null where the own row is fixed in the poster's footer. */
  rankSelf: ActRankItem | null = null;

  private pairs: ActRankData[] = [];
  private own: ActRankData | null = null;
  private shown = FIRST_PLACES;
  private readonly standings = new Need(
    this,
    () => (this.actId ? ApiAct.getActRankData(this.actId) : null),
    this.show,
    { tells: true },
  );

  override onEnable(): void {
    this.drawPlaces();
  }

  /** For new points. A rank that is out of view asks when it comes back. */
  refresh(): void {
    if (this.running) this.standings.ask();
  }

  show({ rank_array = [], self_rank }: Standings): void {
    this.pairs = rank_array.filter(({ value }) => value || !this.isTopList).slice(0, this.lastPlace);
    this.own = self_rank;
    this.drawPlaces();
  }

  onTouchMore(): void {
    this.shown = Math.min(this.shown + this.step, this.pairs.length);
    this.drawPlaces();
  }

  private drawPlaces(): void {
    const { topRankList: podium, rankLayout, shown } = this;
    initTransformChilds(rankLayout, shown - podium.length);
    const rows = [...podium, ...rankLayout.children.map((row) => row.need(ActRankItem))];
    for (const [at, row] of rows.slice(0, shown).entries())
      this.draw(row, this.pairs[at] ?? { uid: 0, cp_uid: 0, rank: at + 1, value: 0 });
    this.btnMore.active = shown < this.pairs.length;
    this.drawOwn();
  }

  private drawOwn(): void {
    const { own } = this;
    const row = this.rankSelf ?? this.node.enclosing(ActView)!.node.first(FixedOwnRank)!.row;
    row.node.active = !!own;
    if (!own) return;
    row.cpAvatarComp.node.active = !!own.cp_uid;
    row.cpNickName.node.opacity = own.cp_uid ? 255 : 0;
    const { x, y } = own.cp_uid ? OWN_NAME.paired : OWN_NAME.single;
    row.nickName.node.place(row.cpNickName.node.x + x, row.cpNickName.node.y + y);
    this.draw(row, own);
  }

  private draw(row: ActRankItem, { rank, value = 0, ...pair }: ActRankData): void {
    const { look, noScore, isTopList, lastPlace } = this;
    const place = rank && !(isTopList && rank > lastPlace) ? rank : "未上榜";
    row.setData({ ...pair, ...look, value, rank: place });
    if (!value && noScore) row.rankScore.text = noScore;
  }
}
