import { component, Component, type Node } from "engine";
import { ActRankItem } from "client/activities/Activity/Scripts/People/ActRankItem";
import type { ActRankData } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { initTransformChilds } from "client/Scripts/Utils/util/nodes";
import { fetchCouples } from "./fetchCouples";

export interface Standings {
  rank_array?: ActRankData[];
  self_rank: ActRankData;
}

/** So many places are always shown, taken or not. */
const FIRST_PLACES = 10;

/** An activity's best pairs: a podium, rows that grow on request, and the player's own row. */
@component("PairRank")
export class PairRank extends Component {
  /** The activity whose rank is fetched each time this comes into view; 0 where the owner calls `show`. */
  actId = 0;
  valuePrefix = "";
  colon = "：";
  /** Takes the place of a score of 0, where it is set. */
  noScore = "";
  hasVipColours = false;
  /** Places for each tap on "more", and the last one that can be shown. */
  step = 10;
  lastPlace = 100;
  topRankList: ActRankItem[] = [];
  /** Its first child is the row that the others are copied from. */
  rankLayout!: Node;
  btnMore!: Node;
  rankSelf!: ActRankItem;

  private pairs: ActRankData[] = [];
  private own: ActRankData | null = null;
  private shown = FIRST_PLACES;
  private isInView = false;
  private readonly standings = new Latest(this);

  override onEnable(): void {
    this.isInView = true;
    this.drawPlaces();
    this.refresh();
  }

  override onDisable(): void {
    this.isInView = false;
  }

  /** It sends no request while the rank is out of view. After a failure the old rows stay. */
  async refresh(): Promise<void> {
    if (!this.actId || !this.isInView) return;
    const result = await this.standings.of(ApiAct.getActRankData(this.actId));
    if (result === GONE) return;
    const [error, standings] = result;
    if (error) uiManager.toast(error.getMessage());
    else await this.show(standings);
  }

  async show({ rank_array = [], self_rank }: Standings): Promise<void> {
    this.pairs = rank_array.slice(0, this.lastPlace);
    this.own = self_rank;
    await fetchCouples(this.pairs);
    if (this.valid) this.drawPlaces();
  }

  onTouchMore(): void {
    this.shown = Math.min(this.shown + this.step, this.pairs.length);
    this.drawPlaces();
  }

  private drawPlaces(): void {
    const { topRankList: podium, rankLayout, rankSelf, own, shown } = this;
    initTransformChilds(rankLayout, shown - podium.length);
    const rows = [...podium, ...rankLayout.children.map((row) => row.get(ActRankItem)!)];
    for (const [at, row] of rows.slice(0, shown).entries())
      this.draw(row, this.pairs[at] ?? { uid: 0, cp_uid: 0, rank: at + 1, value: 0 });
    this.btnMore.active = shown < this.pairs.length;
    rankSelf.node.active = !!own;
    if (!own) return;
    rankSelf.cpAvatarComp.node.active = !!own.cp_uid;
    rankSelf.cpNickName.node.opacity = own.cp_uid ? 255 : 0;
    this.draw(rankSelf, own);
  }

  private draw(row: ActRankItem, { rank, value = 0, ...pair }: ActRankData): void {
    const { valuePrefix, colon, hasVipColours, noScore } = this;
    const place = rank && rank <= this.lastPlace ? rank : "未上榜";
    row.setData({ ...pair, value, valuePrefix, colon, hasVipColours, rank: place });
    if (!value && noScore) row.rankScore.text = noScore;
  }
}
