/*
 * Runs the invitation popup. Init decides which tabs show and checks the first one; the change
 * event then loads the friends or the clan members. The answer is kept in a field, from which the
 * list draws its rows by index.
 */
import { component, type Node, type Toggle, type ToggleGroup } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import { Account } from "client/Scripts/Store/Account";
import { UIView } from "client/Scripts/UI2/UIView2";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { Util } from "client/Scripts/Utils/Util";
import { InviteListItem, type Invitee } from "./InviteListItem";

type Tab = "Friend" | "Team";

export interface InviteParams {
  /** The first one is open at the start. */
  visibleTabs?: string[];
}

/** Friends and members of the clan who may be invited into the team. */
@component("InviteAlert")
export class InviteAlert extends UIView<InviteParams> {
  tabs!: ToggleGroup;
  list!: List;
  emptyNode!: Node;
  /**
   * Empty until a tab is chosen, so that the first change is never taken for a repeat.
   */
  private tab: Tab | "" = "";
  private people: readonly Invitee[] = [];
  /**
   * Shared by both tabs, so that the requests of one and the other pass through the same object.
   */
  private readonly request = new Latest(this);

  override onEnable(): void {
    Util.adaptScene(this.node);
  }

  override init({ visibleTabs = ["Friend", "Team"] }: InviteParams = {}): void {
    for (const { node } of this.tabs.toggles) {
      // The clan's tab needs a clan as well: without team info it stays hidden even if it was
      // asked for.
      node.active = visibleTabs.includes(node.name) && (node.name !== "Team" || !!Account.getUserTeamInfo());
    }
    const first = this.tabs.toggles.find(({ node }) => node.name === visibleTabs[0]);
    first?.check(true, true);
  }

  async onTabChange({ node }: Toggle): Promise<void> {
    // A repeated event for the open tab must not load again.
    if (node.name === this.tab) return;
    this.tab = node.name as Tab;
    const people = await this.request.of(this.tab === "Friend" ? friends() : clanMembers());
    // An outdated answer or a failed request ends here, before the rows are touched.
    if (people === GONE || !people) return;
    this.people = people;
    // Must come after people is set, because onRenderList reads from it.
    this.list.numItems = people.length;
    this.emptyNode.active = !people.length;
  }

  onRenderList(row: Node, index: number): void {
    // The index is below numItems, which was taken from the length of the same array.
    row.get(InviteListItem)!.init({ data: this.people[index]! });
  }

  closeAlert(): void {
    this.close();
  }
}

/** Null when there is no answer: the list stays as it is. */
async function friends(): Promise<Invitee[] | null> {
  const [error, answer] = await Api.getFriendStatus_V2();
  // An answer without the array counts as an empty list, which brings up the notice; null would
  // not.
  return error ? null : (answer.friend_array ?? []);
}

async function clanMembers(): Promise<Invitee[] | null> {
  const [error, answer] = await Api.getTeamMemberStatus();
  return error ? null : (answer.status_infos ?? []);
}
