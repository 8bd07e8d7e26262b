/*
 * Shows clans to players and lets captains and deputies found, change and dismiss them. Creating
 * and changing share `charterOf`, which checks name, icon and way of joining before any diamonds
 * are taken. Other routes find the caller's clan with `ledBy`, which also enforces the role. The
 * player's own clan record is built once for both the status route and the user record.
 */
import { CLAN_COSTS, contactProblem } from "client/Scripts/Service/clanRules";
import { TeamApplyType, TeamRoleType } from "client/Scripts/Service/Constant";
import type { TeamRecord } from "client/Scripts/Store/account/Progress";
import type { Additions } from "server/additions";
import { goods, pay } from "server/economy";
import { Refusal, type Call, type Routes } from "server/feature";
import { pageOf } from "server/fields";
import type { World } from "server/world";
import { seatsAt, xpToLeave, type Charter, type Clan } from "./clan";
import { Clans } from "./clans";

const { Captain, SubCaptain, Elite } = TeamRoleType;
const LONGEST = { name: 16, notice: 100 };
const BOT_APPLIES_MS = 5000;

export const routes: Routes = {
  "/team/get_team_status": ({ world, uid }) => ({ team_info: teamRecordOf(world, uid) }),

  "/clan_api/get_clan_info": ({ world, uid, fields }) => {
    const clan = world.part(Clans).get(fields.whole("clan_id"));
    // Undefined for a visitor, who then gets 0 for own power, role and applicants. Plain members
    // are not told the number of applicants either.
    const me = clan.members.get(uid);
    return {
      ...summaryOf(clan),
      team_id: clan.tid,
      level_info: { level: clan.level, xp: clan.xp, next_level_xp: xpToLeave(clan.level) },
      week_power: clan.weekPower,
      my_week_power: me?.weekPower ?? 0,
      estimate_reward: clan.rewardOf(uid),
      contact_wx: clan.contact,
      apply_type: clan.charter.applyType,
      apply_num: me && me.role <= Elite ? clan.applicants.size : 0,
      role: me?.role ?? 0,
    };
  },

  "/clan_api/get_recommend_list": ({ world, fields }) => {
    // Full clans are left out because `apply` would refuse the player anyway.
    const open = world
      .part(Clans)
      .all()
      .filter(({ isFull }) => !isFull);
    return pageOf(open, fields).map(summaryOf);
  },

  "/team/create": (call) => {
    const { world, uid } = call;
    const clans = world.part(Clans);
    // `found` seats the captain without any check, so this must come first. The charter is checked
    // before paying too, so a refused name costs nothing.
    clans.checkFree(uid);
    const charter = charterOf(call);
    pay(world, uid, goods.diamonds(CLAN_COSTS.create));
    const clan = clans.found(uid, charter);
    // By then the clan may be full or dismissed; `attractBot` looks again before it lets a bot
    // apply.
    world.timers.after(BOT_APPLIES_MS, () => clans.attractBot(clan));
    return {};
  },

  "/team/change": (call) => {
    const { world, uid } = call;
    const clan = world.part(Clans).ledBy(uid, Captain);
    // Passing the clan lets it keep its own name while the icon or the way of joining changes.
    const charter = charterOf(call, clan);
    pay(world, uid, goods.diamonds(CLAN_COSTS.modify));
    // Replaced whole, and after the payment, so a payment that throws leaves the old charter in
    // place.
    clan.charter = charter;
    return {};
  },

  "/team/update_notice": ({ world, uid, fields }) => {
    const [clan, notice] = [world.part(Clans).ledBy(uid, SubCaptain), fields.text("notice")];
    // Spreading counts code points, so an emoji such as 😀 counts as 1, where `length` would give
    // 2.
    if ([...notice].length > LONGEST.notice) throw new Refusal(500, "公告太长了");
    clan.notice = notice;
    return {};
  },

  "/clan_api/update_contact_wx": ({ world, uid, fields }) => {
    const [clan, contact] = [world.part(Clans).ledBy(uid, SubCaptain), fields.text("contact_wx", "")];
    // The problem is itself the text shown to the player; an empty result means the contact is
    // accepted.
    const problem = contactProblem(contact);
    if (problem) throw new Refusal(500, problem);
    clan.contact = contact;
    return {};
  },

  "/team/dismiss": ({ world, uid }) => {
    const clans = world.part(Clans);
    // Former members may join another clan at once, because `dismiss` records no exit times.
    clans.dismiss(clans.ledBy(uid, Captain));
    return {};
  },
};

/**
 * Without a clan the record gets neither field, rather than null values.
 */
export const additions: Additions = {
  userRecord({ world, uid }) {
    const team_info = teamRecordOf(world, uid);
    return team_info ? { team_info, clan_id: team_info.tid } : {};
  },
};

/**
 * `of` finds a clan by its members, so the member looked up below is sure to exist. Null means no
 * clan.
 */
function teamRecordOf(world: World, uid: number): TeamRecord | null {
  const clan = world.part(Clans).of(uid);
  if (!clan) return null;
  const [{ name, icon }, { role, weekPower }] = [clan.charter, clan.members.get(uid)!];
  return { tid: clan.tid, name, icon, level: clan.level, role, week_power: weekPower };
}

function summaryOf({ tid, charter: { name, icon }, level, members, notice, lastWeekPower }: Clan) {
  const size = { member_num: members.size, max_member: seatsAt(level) };
  return { tid, name, icon, level, notice, last_week_power: lastWeekPower, ...size };
}

function charterOf({ world, fields }: Call<"name" | "icon" | "apply_type">, own?: Clan): Charter {
  const [name, icon, applyType] = [
    fields.text("name").trim(),
    fields.text("icon"),
    fields.whole("apply_type"),
  ];
  // The name is trimmed first, so one made of spaces counts as empty, and the uniqueness check
  // below compares trimmed names.
  if (!name || name.length > LONGEST.name) throw new Refusal(400, "参数错误: name");
  // Both halves run from 1 to 10: "3-10" passes, while "0-4", "11-1" and "03-1" do not.
  if (!/^([1-9]|10)-([1-9]|10)$/.test(icon)) throw new Refusal(400, "参数错误: icon");
  // A numeric enum has its values as keys too, so `in` tells whether the number is a known one.
  if (!(applyType in TeamApplyType)) throw new Refusal(400, "参数错误: apply_type");
  // A new clan has no `own`, so its name is compared with those of all clans. Upper and lower case
  // count as different.
  const isTaken = world
    .part(Clans)
    .all()
    .some((clan) => clan !== own && clan.charter.name === name);
  if (isTaken) throw new Refusal(500, "战队名已被使用");
  return { name, icon, applyType };
}
