import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { Api } from "client/Scripts/Service/Api";
import type { Answer, Result } from "client/Scripts/Service/http";
import { StorageStore } from "../StorageStore";
import type { ById, ConfigInfo, EmojiConfig } from "./ConfigInfo";

const { getGiftConfig, getTitleConfig, getRingConfig, getChatBubbleConfig, getPartyEntranceEffectConfig } =
  Api;
const { getCountdownEffectConfig, getEmojiConfig, getGameCardConfig } = Api;

/** The parts of the catalogue that travel only when they have changed. */
const sections = [
  section("gift", getGiftConfig, StorageType.GiftVersion, StorageType.GiftConfig, ({ gift }) => gift),
  section("title", getTitleConfig, StorageType.TitleVersion, StorageType.TitleConfig, ({ title }) => title),
  section("ring", getRingConfig, StorageType.RingVersion, StorageType.RingConfig, ({ ring }) => ring),
  section("chat_bubble", getChatBubbleConfig, StorageType.ChatBubbleVersion, StorageType.ChatBubbleConfig),
  section(
    "party_entrance_effect",
    getPartyEntranceEffectConfig,
    StorageType.PartyEntranceEffectVersion,
    StorageType.PartyEntranceEffectConfig,
  ),
  section(
    "countdown_effect",
    getCountdownEffectConfig,
    StorageType.CountdownEffectVersion,
    StorageType.CountdownEffectConfig,
  ),
  section("emoji", getEmojiConfig, StorageType.EmojiVersion, StorageType.EmojiConfig, byId),
  section("game_card", getGameCardConfig, StorageType.GameCardVersion, StorageType.GameCardConfig),
  section("scenes", getSceneConfig, StorageType.SceneVersion, StorageType.SceneConfig),
];

/** The catalogue as it is now, fetched as far as it has changed. What cannot be had stays as it was. */
export async function fetchConfigInfo(): Promise<Partial<ConfigInfo>> {
  const [[versionError, versionAnswer], ...answers] = await Promise.all([
    Api.getConfigVersion(),
    ...sections.map((section) => section.request()),
  ]);
  const current = Object.fromEntries(
    sections.flatMap((section, index) => {
      const content = adopt(section, answers[index]!);
      return content ? [[section.name, content]] : [];
    }),
  ) as Partial<ConfigInfo>;

  const stored = StorageUtil.getItem<Partial<ConfigInfo>>(StorageType.ConfigInfo);
  const version: string = versionAnswer?.version ?? "";
  if (!versionError && version === StorageStore.getConfigVersion()) return { ...stored, ...current };

  const [error, catalogue] = await Api.getConfigInfo();
  if (error) return { ...stored, ...current };
  StorageStore.setConfigVersion(version);
  return { ...catalogue, ...current };
}

function adopt(section: Section, [error, answer]: Result): object | null {
  const content = error ? undefined : section.contentOf(answer);
  if (!content) {
    const copy = StorageUtil.getItem<object>(section.copyKey);
    // A full store may have kept the version alone; the server would never send the content again.
    if (!copy) StorageUtil.removeItem(section.versionKey);
    return copy;
  }
  StorageUtil.setItem(section.copyKey, content);
  StorageUtil.setItem(section.versionKey, answer.md5_version);
  return content;
}

interface Section {
  name: keyof ConfigInfo;
  request: () => Promise<Result>;
  versionKey: string;
  copyKey: string;
  /** Nothing when the stored copy is current. */
  contentOf: (answer: Answer) => object | undefined;
}

function section(
  name: keyof ConfigInfo,
  request: () => Promise<Result>,
  versionKey: string,
  copyKey: string,
  contentOf: Section["contentOf"] = (answer) => answer.config_info,
): Section {
  return { name, request, versionKey, copyKey, contentOf };
}

async function getSceneConfig(): Promise<Result> {
  const [error, answer] = await Api.getResourcesConfig();
  return error ? [error, null] : [null, answer.game_bg_config ?? {}];
}

function byId({ config_info }: { config_info?: EmojiConfig[] }): ById<EmojiConfig> | undefined {
  return config_info && Object.fromEntries(config_info.map((emoji) => [emoji.id, emoji]));
}
