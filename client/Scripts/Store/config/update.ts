/*
 * Brings the catalogue up to date while reusing what is already stored on the device. The section
 * updates and the check of the catalogue's version run side by side; the catalogue itself is
 * requested only when no stored one matches that version. Section contents are then laid over the
 * catalogue, so they win for their own keys. Errors travel as values beside whatever content could
 * still be gathered.
 */
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { Api } from "client/Scripts/Service/Api";
import type { ApiError } from "client/Scripts/Service/ApiError";
import type { Result } from "client/Scripts/Service/http";
import { StorageStore } from "../StorageStore";
import type { ById, ConfigInfo, EmojiConfig } from "./ConfigInfo";

/**
 * Called later without `Api` in front, so these functions must not depend on `this`.
 */
const { getGiftConfig, getTitleConfig, getRingConfig, getChatBubbleConfig, getPartyEntranceEffectConfig } =
  Api;
const { getCountdownEffectConfig, getEmojiConfig, getGameCardConfig } = Api;

/** The parts of the catalogue that travel only when they have changed. */
const sections = [
  section("gift", getGiftConfig, StorageType.GiftVersion, StorageType.GiftConfig, ({ gift }) => gift),
  section("title", getTitleConfig, StorageType.TitleVersion, StorageType.TitleConfig, ({ title }) => title),
  section("ring", getRingConfig, StorageType.RingVersion, StorageType.RingConfig, ({ ring }) => ring),
  section(
    "chat_bubble",
    getChatBubbleConfig,
    StorageType.ChatBubbleVersion,
    StorageType.ChatBubbleConfig,
    plain,
  ),
  section(
    "party_entrance_effect",
    getPartyEntranceEffectConfig,
    StorageType.PartyEntranceEffectVersion,
    StorageType.PartyEntranceEffectConfig,
    plain,
  ),
  section(
    "countdown_effect",
    getCountdownEffectConfig,
    StorageType.CountdownEffectVersion,
    StorageType.CountdownEffectConfig,
    plain,
  ),
  section("emoji", getEmojiConfig, StorageType.EmojiVersion, StorageType.EmojiConfig, byId),
  section("game_card", getGameCardConfig, StorageType.GameCardVersion, StorageType.GameCardConfig, plain),
  section("scenes", getSceneConfig, StorageType.SceneVersion, StorageType.SceneConfig, plain),
];

/** Fetches the sections that have changed. One whose request fails keeps its stored copy, and the error comes along. */
export async function fetchConfigInfo(): Promise<[error: ApiError | null, info: Partial<ConfigInfo>]> {
  // `parts` keeps the order of `sections`, whichever request finishes first.
  const [[versionError, versionAnswer], ...parts] = await Promise.all([
    Api.getConfigVersion(),
    ...sections.map((update) => update()),
  ]);
  const current: Partial<ConfigInfo> = Object.assign({}, ...parts.map(([, content]) => content));
  // The version's error goes first, then that of the earliest section in the list; other errors
  // are not reported.
  const lack = versionError ?? parts.find(([error]) => error)?.[0] ?? null;

  const stored = StorageUtil.getItem<Partial<ConfigInfo>>(StorageType.ConfigInfo);
  const version: string = versionAnswer?.version ?? "";
  // A failed version request never counts as current, so the catalogue is then requested even if
  // one is stored.
  const isCurrent = !versionError && version === StorageStore.getConfigVersion();
  if (stored && isCurrent) return [lack, { ...stored, ...current }];

  const [error, catalogue] = await Api.getConfigInfo();
  // The version stays unrecorded here, so a later call still sees the mismatch and requests the
  // catalogue again.
  if (error) return [error, { ...stored, ...current }];
  StorageStore.setConfigVersion(version);
  return [lack, { ...catalogue, ...current }];
}

/** Makes the update of one section. `contentOf` finds nothing when the stored copy is current. */
function section<Name extends keyof ConfigInfo, Answer extends { md5_version?: string }>(
  name: Name,
  request: () => Promise<Result<Answer>>,
  versionKey: string,
  copyKey: string,
  contentOf: (answer: Answer) => ConfigInfo[Name] | undefined,
): () => Promise<[error: ApiError | null, content: Partial<ConfigInfo>]> {
  return async () => {
    const [error, answer] = await request();
    const content = answer && contentOf(answer);
    // An empty object passes this test and replaces the stored copy; only absent content falls
    // through to it.
    if (content) {
      StorageUtil.setItem(copyKey, content);
      StorageUtil.setItem(versionKey, answer.md5_version);
      return [null, { [name]: content }];
    }
    // Reached after a failure and also when nothing has changed; `error` is null in the second
    // case.
    const copy = StorageUtil.getItem<ConfigInfo[Name]>(copyKey);
    // Full storage may have kept the version without its copy; the server would then never send the content
    // again.
    if (!copy) StorageUtil.removeItem(versionKey);
    return [error, copy ? { [name]: copy } : {}];
  };
}

/**
 * Unwraps the nested scene answer into the shape that `section` expects.
 */
async function getSceneConfig(): Promise<
  Result<{ md5_version?: string; config_info?: ConfigInfo["scenes"] }>
> {
  const [error, answer] = await Api.getResourcesConfig();
  return error ? [error, null] : [null, answer.game_bg_config ?? {}];
}

function plain<Content>({ config_info }: { config_info?: Content }): Content | undefined {
  return config_info;
}

/**
 * Emojis arrive as a list: [{ id: 7 }] becomes { "7": { id: 7 } }, and the last of two equal ids
 * wins. A missing list stays undefined, so that the stored copy is used.
 */
function byId({ config_info }: { config_info?: EmojiConfig[] }): ById<EmojiConfig> | undefined {
  return config_info && Object.fromEntries(config_info.map((emoji) => [emoji.id, emoji]));
}
