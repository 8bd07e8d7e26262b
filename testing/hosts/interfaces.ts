/*
 * Describes what each kind of host puts into the global scope, as tables from an operation's name
 * to the shapes of its arguments and the work that yields its result. `interfacesOf` starts from
 * the common table and spreads narrower ones over it, so a later entry replaces an earlier one of
 * the same name, and a null from `lacking` takes an operation away. Managers that an operation
 * hands out are tables of their own, wrapped by `host.strict`. Listeners live in the host under
 * their event names, so two tables that use one name share them.
 */
import { common, count, events, flag, lacking, later, listener, overlay, sync, text } from "./operations";
import type { Shape } from "./shapes";
import type { Operations, SimulatedHost } from "./SimulatedHost";

/**
 * A record shape names exactly the fields a value has, so both flags must be given: leaving one
 * out misfits, as undefined is no boolean.
 */
const MUTE = { muteEarphone: flag, muteMicrophone: flag };
/**
 * The numbers agree with each other, 368 - 281 = 87 and 56 - 24 = 32, and the right edge stays
 * within the 375 of the common screen width. Keep both true when changing one.
 */
const MENU_BUTTON = { top: 24, bottom: 56, left: 281, right: 368, width: 87, height: 32 };

/** The global objects of a host, by their names. */
export function interfacesOf(host: SimulatedHost): Record<string, Operations> {
  const all = common(host);
  switch (host.kind) {
    case "wechat":
      return { wx: { ...all, ...social(host), ...wechat(host) } };
    case "qq":
      // `lacking` must come last, since its nulls have to replace entries that `social` and
      // `wechat` have just set. The `qq` object gets its own table alone, without the common
      // operations.
      return { wx: { ...all, ...social(host), ...wechat(host), ...lacking(NOT_ON_QQ) }, qq: qq(host) };
    case "bytedance":
      return { tt: { ...all, ...social(host), ...byteDance(host) } };
    case "oppo":
      return { qg: { ...all, ...oppo(host) } };
  }
}

/**
 * Single spaces part the names, because `lacking` splits at each of them. Only the listed half of
 * an event goes: `onShareTimeline` becomes null while `offShareTimeline` stays.
 */
const NOT_ON_QQ =
  "onNeedPrivacyAuthorization requirePrivacyAuthorize openPrivacyContract checkIsSupportMidasPayment onShareTimeline";

/** The player has long ago let the game know who he is. */
const granted = () => ({
  authSetting: { "scope.userInfo": true, "scope.record": true, "scope.camera": true },
});

/**
 * OPPO is the one host that does not get these.
 */
function social(host: SimulatedHost): Operations {
  // Its events carry no prefix, so a listener for an update is found under "UpdateReady", beside
  // the host's own events.
  const updates = { ...events(host, "UpdateReady CheckForUpdate UpdateFailed"), applyUpdate: sync([]) };
  return {
    ...events(host, "MemoryWarning ShareAppMessage"),
    getUserInfo: later({ lang: text, withCredentials: flag }, () => ({ encryptedData: "sealed", iv: "iv" })),
    createUserInfoButton: sync(["object"], overlay(host, "userInfoButton", "Tap")),
    authorize: later({ scope: text }),
    getSetting: later({ withSubscriptions: flag }, granted),
    openSetting: later({}, granted),
    requestSubscribeMessage: later({ tmplIds: [text] }),
    shareAppMessage: sync(["object"]),
    getOpenDataContext: sync([], () =>
      host.strict({ postMessage: sync(["object"]) }, { canvas: {} }, "openData."),
    ),
    getUpdateManager: sync([], () => host.strict(updates)),
  };
}

/**
 * The caller passes the shape of the mute settings because hosts differ: two flags for `wx`, three
 * for OPPO. As record shapes are exact, the third flag would misfit on `wx`. `roomType` may be
 * left out, since a missing field reads as undefined.
 */
function voiceChat(host: SimulatedHost, muteConfig: Shape): Operations {
  // The time stamp has to be a number; the same digits as a string misfit.
  const signed = { signature: text, nonceStr: text, timeStamp: count };
  return {
    ...events(host, "VoIPChatSpeakersChanged VoIPChatMembersChanged"),
    joinVoIPChat: later({ groupId: text, ...signed, muteConfig, roomType: "string|undefined" }),
    updateVoIPChatMuteConfig: later({ muteConfig }),
    exitVoIPChat: later({}),
  };
}

/**
 * Serves QQ's `wx` object too, which is why the login code is made from `host.kind`:
 * "code-of-wechat" on one, "code-of-qq" on the other.
 */
function wechat(host: SimulatedHost): Operations {
  // Gives the friends' `login` and `setState` a promise as their direct result, where `later`
  // operations are marked as calling back.
  const done = async () => {};
  const friends = {
    ...events(host, "Invite Logout"),
    login: sync([], done),
    logout: sync([]),
    setState: sync([{ userState: text }], done),
    setInviteData: sync([text]),
  };
  // `misfit` walks the fields of the value and of the shape together, so an order fails for a
  // missing field and for an extra one: an added `zone: "1"` would be reported as string, not
  // undefined.
  const order = {
    mode: text,
    env: count,
    currencyType: text,
    platform: text,
    buyQuantity: count,
    offerId: text,
  };
  return {
    ...voiceChat(host, MUTE),
    ...events(host, "VoIPChatInterrupted ShareMessageToFriend ShareTimeline NeedPrivacyAuthorization"),
    ...lacking("saveAppToDesktop createVideoDecoder exitApplication"),
    getGameLogManager: sync([{ commonInfo: "object" }], () => host.strict(gameLog(host), {}, "gameLog.")),
    login: later({}, () => ({ code: `code-of-${host.kind}` })),
    getMenuButtonBoundingClientRect: sync([], () => MENU_BUTTON),
    getGameServerManager: sync([], () => host.strict(friends, {}, "friends.")),
    requirePrivacyAuthorize: later({}),
    openPrivacyContract: later({}),
    showShareMenu: sync(["object|undefined"]),
    setMessageToFriendQuery: sync([{ shareMessageToFriendScene: count }]),
    createGameClubButton: sync(["object"], overlay(host, "clubButton", "Tap")),
    openCustomerServiceConversation: sync(["object"]),
    requestMidasPayment: later(order),
    checkIsSupportMidasPayment: later({}, () => ({ data: { allow_pay: true } })),
    chooseMedia: later("object", () => ({ tempFiles: [] })),
    previewMedia: sync(["object"]),
    triggerGC: sync([]),
    exitMiniProgram: sync(["object|undefined"]),
    navigateToMiniProgram: sync(["object"]),
  };
}

function gameLog(host: SimulatedHost): Operations {
  // The four levels can share one operation because it takes one text and keeps nothing.
  const line = sync([text]);
  const tagged = { debug: line, info: line, warn: line, error: line };
  return {
    log: sync([{ level: text, key: text, value: text }]),
    tag: sync([text], () => host.strict(tagged, {}, "gameLog.tag.")),
    updateCommonInfo: sync(["object"]),
  };
}

/**
 * Stands beside `wx` on the same host, so the settings calls are repeated here. They take no
 * fields, whereas `getSetting` of `wx` requires `withSubscriptions`. `onKeyboardComplete` uses the
 * same event name as the one in `wx`, hence the same listeners.
 */
function qq(host: SimulatedHost): Operations {
  return {
    ...events(host, "KeyboardComplete"),
    getSetting: later({}, granted),
    openSetting: later({}, granted),
    authorize: later({ scope: text }),
    subscribeAppMsg: later({ subscribe: flag, tmplIds: "list|undefined" }),
    addRecentColorSign: later({ query: text }),
    createAddFriendButton: sync(["object"], overlay(host, "friendButton", "Tap")),
    exitMiniProgram: sync(["object|undefined"]),
    navigateToMiniProgram: sync(["object"]),
  };
}

function byteDance(host: SimulatedHost): Operations {
  // The prefix keeps the recorder's "Error" apart from the host's own "Error"; without it a failed
  // recording would reach the game's general error listeners. A range such as `[3, 3]` is checked
  // for numbers, not for its length.
  const recorder = {
    ...events(host, "Start Stop Error InterruptionBegin", "recorder."),
    start: sync([{ duration: count }]),
    stop: sync([]),
    recordClip: later({ timeRange: [count] }, () => ({ index: 0 })),
    clipVideo: later({ path: text, clipRange: [count] }, () => ({ videoPath: "clip" })),
  };
  // Here the event is an argument, so the listeners are looked up at each call instead of when the
  // table is made. `off` needs the listener and cannot clear them all. `joinChannel` emits its
  // success from its own work, so a listener has to be added before the call to be sure of hearing
  // it.
  const rtc = {
    isSupported: sync([], () => true),
    on: sync([text, listener], (event, one) => void host.listenersOf(event).add(one)),
    off: sync([text, listener], (event, one) => void host.listenersOf(event).delete(one)),
    joinChannel: later({ channelId: text, uid: text }, () => host.emit("joinChannelSuccess")),
    leaveChannel: later({}),
    enableLocalAudio: later({}),
    muteAllRemoteAudioStream: later({}),
    unmuteAllRemoteAudioStream: later({}),
    enableAudioVolumeIndication: sync([{ interval: count }]),
    adjustRecordingSignalVolume: sync([count]),
  };
  return {
    ...events(host, "InviteStateChange"),
    ...lacking("exitMiniProgram exitApplication"),
    login: later({ force: flag }, () => ({ code: "code-of-bytedance", anonymousCode: "anybody" })),
    getMenuButtonLayout: sync([], () => MENU_BUTTON),
    createInvitePanel: later({ query: "object", roomId: text, extra: { title: text } }),
    reportAnalytics: sync([text, "object"]),
    getGameRecorderManager: sync([], () => host.strict(recorder, {}, "recorder.")),
    getRtcEngine: sync([], () => host.strict(rtc)),
  };
}

/**
 * The nulls take away entries of the common table, such as `offShow`, so this table has to be
 * spread after it. `onShow` and `onHide` remain: listeners can be added there but not removed.
 */
function oppo(host: SimulatedHost): Operations {
  return {
    ...voiceChat(host, { ...MUTE, muteSpeakerPhone: flag }),
    ...events(host, "VoIPChatStatusChanged"),
    ...lacking(
      "restartMiniProgram exitMiniProgram offShow offHide onKeyboardHeightChange offKeyboardHeightChange",
    ),
    login: later({}, () => ({ data: { token: "code-of-oppo" } })),
    openCustomerServiceConversation: sync(["object"]),
    exitApplication: sync(["object|undefined"]),
    hasShortcutInstalled: later({}, () => false),
    installShortcut: later({}),
    triggerGC: sync([]),
  };
}
