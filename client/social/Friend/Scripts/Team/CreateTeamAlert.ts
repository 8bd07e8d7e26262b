/*
 * Runs one form for two jobs, founding a clan and changing one, with the texts, the request and
 * the price picked by the `type` parameter. The emblem comes back from the emblem popup as an
 * event, the joining rule from the toggles, and the name is read from its box when needed.
 * `onBtnClick` checks all of this locally, sends the request, and takes the price off the local
 * balance only after success.
 */
import { component, type EditBox, type Label, type Node, type Toggle, type ToggleGroup } from "engine";
import type { TeamAvatarComp } from "client/Scripts/Component/TeamAvatarComp";
import { Api } from "client/Scripts/Service/Api";
import { CLAN_COSTS } from "client/Scripts/Service/clanRules";
import { TeamApplyType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { ClanInfo } from "client/Scripts/Service/routes/clan";
import { Account } from "client/Scripts/Store/Account";
import { tooLittle } from "client/Scripts/UI2/tooLittle";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { hasPaid } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Util } from "client/Scripts/Utils/Util";
import { changeClan } from "./membership";

/**
 * The keys are also used to look up `CLAN_COSTS`, so a new mode needs a price there too.
 */
const modes = {
  create: { title: "创建战队", button: "创建", done: "创建成功", send: Api.createTeam },
  modify: { title: "修改战队信息", button: "修改", done: "修改成功", send: Api.modifiedTeamInfo },
};

/** In wide characters. */
const LONGEST_NAME = 8;

type Params = { type: keyof typeof modes; teamInfo?: ClanInfo };

/** Founds a clan, or changes the name, emblem and joining rule of the player's clan. */
@component("CreateTeamAlert")
export class CreateTeamAlert extends UIView<Params> {
  title!: Label;
  buttonLabel!: Label;
  costLabel!: Label;
  emblem!: TeamAvatarComp;
  /** In the emblem's place until one is chosen. */
  vacancy!: Node;
  nameBox!: EditBox;
  ways!: ToggleGroup;
  /**
   * Ground and crest joined by a hyphen, such as "3-7". It is empty until an emblem is chosen, and
   * `onBtnClick` then refuses to send.
   */
  private icon = "";
  private applyType = TeamApplyType.Check;

  override onLoad(): void {
    this.listen(Emitter, CustomMessage.UpdateTeamIcon, (ground, crest) => this.setIcon(`${ground}-${crest}`));
  }

  override init({ type, teamInfo }: Params): void {
    this.title.text = modes[type].title;
    this.buttonLabel.text = modes[type].button;
    this.costLabel.text = `需要${CLAN_COSTS[type]}钻石`;
    this.nameBox.text = teamInfo?.name ?? "";
    this.setIcon(teamInfo?.icon ?? "");
    // Anything but an explicit `Uncheck`, including a clan yet to be founded, starts with approval
    // required. The toggle nodes must be named "check" and "uncheck", since both this lookup and
    // `onApplyTypeChange` go by the name.
    const way = teamInfo?.apply_type === TeamApplyType.Uncheck ? "uncheck" : "check";
    this.ways.toggles.find(({ node }) => node.name === way)!.check(true, true);
  }

  /** A blank at the end stays while the player types on. */
  onTeamNameChanged(): void {
    if (this.clanName !== this.nameBox.text.trim()) this.nameBox.text = this.clanName;
  }

  onApplyTypeChange({ node }: Toggle): void {
    this.applyType = node.name === "check" ? TeamApplyType.Check : TeamApplyType.Uncheck;
  }

  onShowTeamIconAlert(): void {
    // With no emblem yet, the split leaves `icon` undefined, and the popup then falls back to its
    // own starting pair.
    const [bg, icon] = this.icon.split("-");
    uiManager.open(UI.ChooseTeamIconAlert, { bg, icon });
  }

  @noRepeat()
  async onBtnClick(): Promise<unknown> {
    const { type } = this.route.params;
    if (!this.icon) return uiManager.toast("请选择战队图标");
    if (!this.clanName) return uiManager.toast("战队名不能为空");
    const cost = CLAN_COSTS[type];
    // An unknown balance counts as 0. A balance equal to the cost is enough: with a cost of 100,
    // 100 passes and 99 stops here.
    if ((Account.getDiamond() ?? 0) < cost) return tooLittle("钻石");
    const request = modes[type].send(this.clanName, this.icon, this.applyType);
    // On failure the form stays open with its input, and the balance is left alone.
    if (!(await changeClan(request, hasPaid("diamond", cost)))) return;
    Account.addDiamond(-cost);
    uiManager.toast(modes[type].done);
    this.close();
    const clan = Account.getUserTeamInfo();
    // A changed clan already has its page, which asks for fresh data on this event. Only founding
    // goes on to open a page.
    if (type === "modify") return Emitter.fire(CustomMessage.UpdateTeamInfo);
    // The list of clans may not be open, in which case there is no node to pass on. Without a clan
    // in the account no page is opened.
    const clansToJoin = uiManager.getUI(UI.RecommendTeam)?.node;
    return clan && uiManager.replaceViewOf(clansToJoin, UI.Team, { tid: clan.tid });
  }

  /**
   * The form's single source for the name: the box, the empty check and the request all use this
   * clamped text, so no longer name is sent.
   */
  private get clanName(): string {
    return Util.strClamp(this.nameBox.text, LONGEST_NAME, "");
  }

  private setIcon(icon: string): void {
    this.icon = icon;
    this.vacancy.active = !icon;
    this.emblem.init({ icon });
  }
}
