/*
 * Draws one player of the invitation rank with avatar, name, count and place. The place appears as
 * a medal, a number, or a mark for those without a rank, depending on `rank` and on how many medal
 * frames there are.
 */
import { component, Component, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { InviteRankRow } from "client/Scripts/Service/inviteRecords";
import { UserCache } from "client/Scripts/Store/UserCache";
import { strClamp } from "client/Scripts/Utils/util/text";

/**
 * The last rank that is written as a number.
 */
const LAST_NUMBERED = 10;

@component("InviteRanker")
export class InviteRanker extends Component {
  rankSp!: Sprite;
  /** The medals, best first. */
  rankSpriteFrames: SpriteFrame[] = [];
  rank!: Label;
  rankFailed!: Node;
  avatarComp!: AvatarComp;
  nickName!: Label;
  count!: Label;
  splitLine!: Node;

  setData({ uid, rank = 0, invite_count }: InviteRankRow, showSplitLine: boolean): void {
    // Rank 1 takes frame 0. Rank 0 looks up index -1 and so finds no medal.
    const [user, medal] = [UserCache.getUserInfo(uid), this.rankSpriteFrames[rank - 1]];
    this.node.active = true;
    // A player whose record isn't cached still gets an avatar by uid.
    this.avatarComp.init(user ?? { uid });
    this.nickName.text = strClamp(user?.nickname, 6);
    this.count.text = String(invite_count);
    this.rankSp.frame = medal ?? null;
    // With three medals, ranks 4 to 10 show a number and rank 11 shows neither.
    this.rank.text = rank && !medal && rank <= LAST_NUMBERED ? String(rank) : "";
    this.rankFailed.active = !rank;
    this.splitLine.active = showSplitLine;
  }
}
