/*
 * Keeps the message tab in step with the conversation store. `render` copies the store's
 * conversations into `rows` and tells the list their number, and `onRenderItem` then fills rows by
 * index. It runs on enabling, on each pushed message, and as the callback for what `fetchNews`
 * answers about the partners' games.
 */
import { component, Component, systemEvents, type Node } from "engine";
import { CSVType, CVSStore, type Conversation } from "client/Scripts/BundleScripts/IM/ConversationStore";
import { PushChat } from "client/Scripts/BundleScripts/IM/Service/PushChat";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import type { Doing, PlayerState } from "client/Scripts/Service/ApiFriend";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { UserCache } from "client/Scripts/Store/UserCache";
import { Need, type Answer } from "client/Scripts/Utils/need";
import { IMConversationItem } from "./IMConversationItem";

/** The message tab of the friends page. */
@component("IMConversionList")
export class IMConversionList extends Component {
  list!: List;
  private rows: Conversation[] = [];
  /** What each partner is playing now. */
  private readonly doings = new Need(this, fetchNews, this.render);

  /**
   * Draws what the store already holds, without waiting for `fetchNews`.
   */
  override onEnable(): void {
    this.whileEnabled.listen(systemEvents, CustomMessage.IMPushNewMsg, this.render);
    this.render();
  }

  onRenderItem(row: Node, index: number): void {
    const cvsInfo = this.rows[index]!;
    const isChat = cvsInfo.cType === CSVType.Chat;
    // Until the first answer has come there are no doings, and rows appear without the follow
    // button.
    const doing = isChat ? this.doings.answer?.find(({ uid }) => uid === cvsInfo.uid) : undefined;
    row.need(IMConversationItem).initShow({ cvsInfo, doing, isLastData: index === this.rows.length - 1 });
  }

  private render(): void {
    this.rows = CVSStore.conversations;
    // Set after `rows`, because the list's rows are looked up there by index.
    this.list.numItems = this.rows.length;
  }
}

/** Brings the conversations and their partners' records up to date, and answers what the partners are doing. */
async function fetchNews(): Promise<Answer<Doing[]>> {
  // Each call answers a pair with its error first, so one failure does not keep the others from
  // being used.
  const news = await Promise.all([
    PushChat.getUnReadMsg(),
    CVSStore.refreshGroup(),
    CVSStore.reqUpdateMailContent(),
  ]);
  // Read only after the calls above, which may have changed the conversations.
  const chats = CVSStore.conversations.filter(({ cType }) => cType === CSVType.Chat);
  const records = await UserCache.recordsOf(chats);
  // Partners 12 and 30 are asked for as "12,30". Without chats no request is sent, and an empty
  // answer of the same shape takes its place.
  const states = await (chats.length
    ? Api.multiGetGameState(chats.map(({ uid }) => uid).join())
    : ([null, { state_array: [] }] as const));
  const lack = [...news, records, states].map(([error]) => error).find(Boolean);
  const doings = (states[1]?.state_array ?? []).flatMap(doingOf);
  // The first error goes along with whatever doings were found, so a failed mail update does not
  // hide what partners are playing.
  return lack ? [lack, doings] : [null, doings];
}

function doingOf({ uid, party_info, game_info }: PlayerState): Doing[] {
  // A party goes before a game when both have a `rid`. With neither, the empty array makes the
  // partner vanish from the flattened list.
  if (party_info?.rid) return [{ uid, ...party_info, game_type: GamePlayType.Party }];
  return game_info?.rid ? [{ uid, ...game_info }] : [];
}
