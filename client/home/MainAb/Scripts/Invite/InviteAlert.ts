import { component, Widget, type Label, type Node, type Toggle, type ToggleGroup } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import { tellOpenData } from "client/Scripts/MiniPlatform/openData";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { PartyRodUroShare, PartyShare } from "client/Scripts/PlatformShare/PlatformShare";
import { Api } from "client/Scripts/Service/Api";
import { ApiFriend } from "client/Scripts/Service/ApiFriend";
import { MatchType } from "client/Scripts/Service/Constant";
import type { Result } from "client/Scripts/Service/http";
import type { kmatch } from "client/Scripts/Service/protobuf";
import type { Invitee } from "client/Scripts/Service/routes/friend";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need } from "client/Scripts/Utils/need";
import { listenToPushes } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { inviteThroughHost, showHostFriends } from "./hostInvitations";
import { InviteListItem } from "./InviteListItem";

type Tab = "Friend" | "Team" | "WeChat";

export interface InviteParams {
  /** The first tab is open at the start. "WeChat" also shows the share button, which in a browser shares a link. */
  visibleTabs?: Tab[];
  /** The match type of the team to fill. */
  matchType?: MatchType;
}

/** The list's lower margin in design units, with the share button and without. */
const [BUTTON_ROOM, EDGE] = [154, 44];
/** Milliseconds for which somebody stays invited. His dialog refuses after 10 s, if it has reached him at all. */
const INVITED_MS = 20_000;
/** Design units by which the panel is lower on OPPO, which cannot share. */
const OPPO_CUT = 98;

/** Friends and members of the clan who may be invited into the team. */
@component("InviteAlert")
export class InviteAlert extends UIView<InviteParams | undefined> {
  panel!: Node;
  tabs!: ToggleGroup;
  list!: List;
  /** The frame around the list. */
  well!: Widget;
  emptyNode!: Node;
  /** The area in which WeChat draws the player's friends. */
  hostFriends!: Node;
  shareButton!: Node;
  shareLabel!: Label;
  private tab: Tab | "" = "";
  private isHostPrepared = false;
  private matchType: MatchType | undefined;
  /** The last list that the server sent for each tab. */
  private readonly people = new Map<Tab | "", readonly Invitee[]>();
  /** Who has been asked a moment ago, and has not declined. */
  private readonly invited = new Set<number>();
  private readonly answer = new Need(this, () => this.fetch(), this.showPeople, {
    spins: true,
    awaited: true,
  });

  override onLoad(): void {
    const hostName = platform.isWeChat ? "微信" : platform.isQQ ? "QQ" : platform.isDouyin ? "抖音" : "";
    if (hostName) this.shareLabel.text = `${hostName}邀请`;
    if (platform.isOPPO) cutFromBelow(this.panel, OPPO_CUT);
    inviteThroughHost();
    listenToPushes({ "kmatch.PushAcceptInvite": ({ body }) => this.onAnswered(body) }, this);
  }

  private onAnswered({ acceptUid, isAccept }: kmatch.PushAcceptInvite): void {
    if (!isAccept) this.offerAgain(acceptUid);
  }

  private readonly onInvited = (uid: number): void => {
    this.invited.add(uid);
    this.showPeople();
    this.timeout(INVITED_MS, () => this.offerAgain(uid));
  };

  private offerAgain(uid: number): void {
    if (this.invited.delete(uid)) this.showPeople();
  }

  override init({ visibleTabs = ["Friend", "Team", "WeChat"], matchType }: InviteParams = {}): void {
    this.matchType = matchType;
    this.shareButton.active = visibleTabs.includes("WeChat") && (platform.isPreview || platform.isWeChat);
    this.well.bottom = this.shareButton.active ? BUTTON_ROOM : EDGE;
    this.well.arrange();
    const { toggles } = this.tabs;
    const isPossible = { Friend: true, Team: Account.hasJoinedTeam(), WeChat: platform.isWeChat };
    for (const { node } of toggles)
      node.active = visibleTabs.includes(node.name as Tab) && isPossible[node.name as Tab];
    toggles.find(({ node }) => node.name === visibleTabs[0])?.check(true, true);
  }

  onTabChange({ node }: Toggle): void {
    const tab = node.name as Tab;
    if (tab === this.tab) return;
    this.tab = tab;
    this.invited.clear();
    this.showPeople();
    this.showHostFriends(tab === "WeChat");
    this.list.scrollView?.scrollToTop();
    this.answer.askAnew();
  }

  /** The host lists its friends itself. */
  private fetch(): Promise<Result<unknown>> | null {
    const { tab } = this;
    if (!tab || tab === "WeChat") return null;
    return (tab === "Friend" ? friends() : clanMembers(this.matchType)).then((result) => {
      if (!result[0]) this.people.set(tab, result[1]);
      return result;
    });
  }

  private showHostFriends(isShown: boolean): void {
    if (!platform.isWeChat) return;
    if (isShown && !this.isHostPrepared) tellOpenData("pre_platform_friend_list");
    this.isHostPrepared ||= isShown;
    this.hostFriends.active = isShown;
    showHostFriends(isShown);
  }

  private showPeople(): void {
    const people = this.people.get(this.tab);
    this.list.numItems = people?.length ?? 0;
    this.emptyNode.active = people?.length === 0;
  }

  onRenderList(row: Node, index: number): void {
    const data = this.people.get(this.tab)![index]!;
    const isInvited = this.invited.has(data.uid);
    row.need(InviteListItem).init({ data, isInvited, onInvited: this.onInvited });
  }

  onInvite(): void {
    if (AppContext.isRodUroScene) PartyRodUroShare.share();
    else if (AppContext.isPartyScene) PartyShare.share();
    else platform.shareAppMessage(TeamStore.getShareMsg());
  }

  closeAlert(): void {
    this.showHostFriends(false);
    this.close();
  }
}

/** Shortens a centred panel. Its children keep their distance from its upper edge. */
function cutFromBelow(panel: Node, cut: number): void {
  for (const child of panel.children) child.y -= cut / 2;
  panel.height -= cut;
}

async function friends(): Promise<Result<Invitee[]>> {
  const [error, answer] = await Api.getFriendStatus_V2();
  return error ? [error, null] : [null, answer.friend_array ?? []];
}

async function clanMembers(matchType?: MatchType): Promise<Result<Invitee[]>> {
  if (matchType === MatchType.Clan3v3) {
    const [error, answer] = await ApiFriend.getClan3v3InviteUser();
    return error ? [error, null] : [null, answer.user_array ?? []];
  }
  const [error, answer] = await Api.getTeamMemberStatus();
  return error ? [error, null] : [null, answer.status_infos ?? []];
}
