import { component, Component, systemEvents, type Node } from "engine";
import { CSVType, CVSStore, type Conversation } from "client/Scripts/BundleScripts/IM/ConversationStore";
import { PushChat } from "client/Scripts/BundleScripts/IM/Service/PushChat";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import type { Doing, PlayerState } from "client/Scripts/Service/ApiFriend";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { UserCache } from "client/Scripts/Store/UserCache";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { IMConversationItem } from "./IMConversationItem";

/** The message tab of the friends page. */
@component("IMConversionList")
export class IMConversionList extends Component {
  list!: List;
  private rows: Conversation[] = [];
  /** What each partner is playing now, by uid. */
  private doings = new Map<number, Doing>();
  private readonly states = new Latest(this);

  override async onEnable(): Promise<void> {
    this.whileEnabled.listen(systemEvents, CustomMessage.IMPushNewMsg, this.render);
    this.render();
    const doings = await this.states.of(fetchNews());
    if (doings === GONE) return;
    this.doings = new Map(doings.map((doing) => [doing.uid, doing]));
    this.render();
  }

  onRenderItem(row: Node, index: number): void {
    const cvsInfo = this.rows[index]!;
    const doing = cvsInfo.cType === CSVType.Chat ? this.doings.get(cvsInfo.uid) : undefined;
    row.get(IMConversationItem)!.initShow({ cvsInfo, doing, isLastData: index === this.rows.length - 1 });
  }

  private render(): void {
    this.rows = CVSStore.conversations;
    this.list.numItems = this.rows.length;
  }
}

/** Brings the conversations and their partners' records up to date, and answers what the partners are doing. */
async function fetchNews(): Promise<Doing[]> {
  await Promise.all([PushChat.getUnReadMsg(), CVSStore.refreshGroup()]);
  const chats = CVSStore.conversations.filter(({ cType }) => cType === CSVType.Chat);
  if (!chats.length) return [];
  await UserCache.recordsOf(chats);
  const [, answer] = await Api.multiGetGameState(chats.map(({ uid }) => uid).join());
  return (answer?.state_array ?? []).flatMap(doingOf);
}

function doingOf({ uid, party_info, game_info }: PlayerState): Doing[] {
  if (party_info?.rid) return [{ uid, ...party_info, game_type: GamePlayType.Party }];
  return game_info?.rid ? [{ uid, ...game_info }] : [];
}
