import { component, Component, type Node } from "engine";
import { ActRankItem } from "client/activities/Activity/Scripts/People/ActRankItem";
import type { ActRankData } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { initTransformChilds } from "client/Scripts/Utils/util/nodes";

export interface Standings {
  rank_array?: ActRankData[];
  self_rank: ActRankData;
}

/** Always shown, taken or not. */
const FIRST_PLACES = 10;

/** An activity's best pairs: a podium, rows that grow on request, and the player's own row. */
@component("PairRank")
export class PairRank extends Component {
  /** Whose rank it fetches whenever it comes into view; 0 where the owner calls `show`. */
  actId = 0;
  valuePrefix = "";
  colon = "：";
  /** Places for each tap on "more", and the last one that can be shown. */
  step = 10;
  lastPlace = 100;
  topRankList: ActRankItem[] = [];
  /** Its first child is the row that the others are copied from. */
  rankLayout!: Node;
  btnMore!: Node;
  rankSelf!: ActRankItem;

  private pairs: ActRankData[] = [];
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

  /** Costs nothing while the rank is out of view. A failure leaves what is shown. */
  async refresh(): Promise<void> {
    if (!this.actId || !this.isInView) return;
    const result = await this.standings.of(ApiAct.getActRankData(this.actId));
    if (result === GONE) return;
    const [error, standings] = result;
    if (error) uiManager.toast(error.getMessage());
    else this.show(standings);
  }

  show({ rank_array = [], self_rank: own }: Standings): void {
    const { rankSelf } = this;
    this.pairs = rank_array.slice(0, this.lastPlace);
    this.drawPlaces();
    rankSelf.node.active = true;
    rankSelf.cpAvatarComp.node.active = rankSelf.cpNickName.node.active = !!own.cp_uid;
    this.draw(rankSelf, own);
  }

  onTouchMore(): void {
    this.shown = Math.min(this.shown + this.step, this.pairs.length);
    this.drawPlaces();
  }

  private drawPlaces(): void {
    const { topRankList: podium, rankLayout, shown } = this;
    initTransformChilds(rankLayout, shown - podium.length);
    const rows = [...podium, ...rankLayout.children.map((row) => row.get(ActRankItem)!)];
    for (const [at, row] of rows.slice(0, shown).entries())
      this.draw(row, this.pairs[at] ?? { uid: 0, cp_uid: 0, rank: at + 1, value: 0 });
    this.btnMore.active = shown < this.pairs.length;
  }

  private draw(row: ActRankItem, { rank, value = 0, ...pair }: ActRankData): void {
    const { valuePrefix, colon, lastPlace } = this;
    row.setData({ ...pair, value, valuePrefix, colon, rank: rank && rank <= lastPlace ? rank : "未上榜" });
  }
}
