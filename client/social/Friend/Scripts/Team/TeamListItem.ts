/*
 * Draws one row of a clan's member list and, in the player's own clan, lets a captain or deputy
 * act on that member. The menu offers what the player's role allows; the chosen operation is
 * confirmed, sent through `changeClan` and then announced by `Emitter` events. `awaited` is shared
 * by all rows, because a row may show another member before the answer for the first one arrives.
 */
import { component, type Label, type Node, type Sprite } from "engine";
import { showClanRole } from "client/Scripts/Component/clanRole";
import { Api } from "client/Scripts/Service/Api";
import { CLAN_COSTS } from "client/Scripts/Service/clanRules";
import { TeamHandle, TeamRoleType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import { tooLittle } from "client/Scripts/UI2/tooLittle";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Util } from "client/Scripts/Utils/Util";
import { changeClan, holdsRole, type Member } from "./membership";
import { PlayerRow } from "./PlayerRow";

const { Captain, SubCaptain, Elite, Normal } = TeamRoleType;
const { Appoint, Kick, Transfer } = TeamHandle;

interface Operation {
  text: string;
  type: TeamHandle;
  role?: TeamRoleType;
}

const KICK: Operation = { text: "踢出战队", type: Kick };

/** What a captain may do, by the member's role. A deputy may only kick. */
const CAPTAINS_CHOICES: Readonly<Record<number, Operation[]>> = {
  [SubCaptain]: [
    { text: "移交战队", type: Transfer },
    { text: "撤销副队", type: Appoint, role: Normal },
    KICK,
  ],
  [Elite]: [{ text: "撤销精英", type: Appoint, role: Normal }, KICK],
  [Normal]: [
    { text: "设置为副队", type: Appoint, role: SubCaptain },
    { text: "设置为精英", type: Appoint, role: Elite },
    KICK,
  ],
};

/** A member as strangers see them. */
@component("TeamMemberCell")
export class TeamMemberCell extends PlayerRow {
  role!: Sprite;

  show(member: Member): void {
    this.showPlayer(member);
    showClanRole(this.role, member.role);
  }
}

/** A member of the player's own clan. */
@component("TeamListItem")
export class TeamListItem extends TeamMemberCell {
  power!: Label;
  menuButton!: Node;
  private member!: Member;

  init(member: Member): void {
    this.member = member;
    this.show(member);
    this.power.text = `${member.week_power}/${member.power}`;
    // `holdsRole` counts smaller numbers as higher roles, so this admits the captain and the
    // deputy. Nobody gets a menu for themselves or for the captain.
    this.menuButton.active =
      holdsRole(myRole(), SubCaptain) && !Account.isSelf(member.uid) && member.role !== Captain;
  }

  /** The member is read at once, since the row may be recycled before the player chooses. */
  onShowMenu(): void {
    const { member } = this;
    // A deputy, or a captain facing a role that the table lacks, is left with the kick alone.
    const choices = (myRole() === Captain && CAPTAINS_CHOICES[member.role]) || [KICK];
    uiManager.open(UI.ActionSheet, {
      options: choices.map(({ text }) => text),
      onSelect: async (option, closeSheet) => {
        // The sheet gives back only the text, so the texts within one list of choices must differ.
        const operation = choices.find(({ text }) => text === option)!;
        const isConfirmed = await uiManager.confirm(questionFor(operation, member));
        closeSheet();
        if (isConfirmed) await this.manage(operation, member);
      },
    });
  }

  private async manage({ type, role }: Operation, { uid }: Member): Promise<void> {
    // Checked before anything is sent. A balance not yet known counts as 0.
    if (type === Transfer && (Account.getDiamond() ?? 0) < CLAN_COSTS.transfer)
      return tooLittle("钻石", { opensStore: true });
    // Several members may be thrown out in a row, but none twice, and a clan is handed over once.
    if (awaited.has(uid) || (type === Transfer && awaited.size)) return;
    awaited.add(uid);
    // Where the answer is lost, the roles that the server now lists decide. For a kick `role` is
    // undefined, which matches a member who is no longer found; without a list of roles the
    // request counts as not done.
    const isDone = await changeClan(Api.manageTeam(uid, type, role), async () => {
      const [, roles] = await Api.getClanMemberRole(Account.getTeamId()!);
      const roleNow = roles?.role_array?.find((one) => one.uid === uid)?.role;
      return !!roles && roleNow === (type === Transfer ? Captain : role);
    });
    awaited.delete(uid);
    if (!isDone) return;
    uiManager.toast("操作成功");
    if (type === Kick) Emitter.fire(CustomMessage.DelTeamListItem, uid);
    else Emitter.fire(CustomMessage.UpdateTeamListInfo);
    Emitter.fire(CustomMessage.UpdateTeamInfo);
    // Taken off the client's own count only after success: 600 diamonds become 400.
    if (type === Transfer) Account.addDiamond(-CLAN_COSTS.transfer);
  }
}

/** The members about whom the server has not answered yet. */
const awaited = new Set<number>();

/**
 * Read anew at each call, since the player's own role can change, as it does by a handover.
 */
const myRole = () => Account.getUserTeamInfo()?.role;

/**
 * The title of a kick shortens the name to fit, while the description gives it whole along with
 * the power that the clan loses. The price is named for a handover only.
 */
function questionFor(
  { text, type }: Operation,
  { uid, nickname = UserCache.nameOf(uid), week_power }: Member,
) {
  if (type === Kick) {
    const desc = `${nickname}本周战力为${week_power}, 踢出后战队将扣除${week_power}战力`;
    return { title: `确定踢出${Util.strClamp(nickname, 6)}吗？`, desc };
  }
  const cost = `(需要花费${CLAN_COSTS.transfer}钻石且转移后30天内不能再次移交)`;
  return {
    title: text,
    desc:
      type === Transfer ? `确认要${text}给【${nickname}】吗?${cost}` : `确认要将【${nickname}】${text}吗？`,
  };
}
