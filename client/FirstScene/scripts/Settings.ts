import { overlaid, pageOrigin } from "engine/portable";

/** Servers of one environment. Base addresses end without a slash. */
interface ServerSet {
  /** In order of preference. */
  apiDomainList: string[];
  h5Domain: string;
  wsDomain2: string;
  showAd: boolean;
}

/** `origin` stands for every server, and in the preview that is the page's own; `files` for every file that it serves. */
function defaults(origin = pageOrigin ?? "http://localhost:5173", files = `${origin}/files/`) {
  const media = `${files}media/`;
  const preview: ServerSet = {
    apiDomainList: [origin],
    h5Domain: `${origin}/h5`,
    wsDomain2: `${origin.replace(/^http/, "ws")}/ws`,
    showAd: true,
  };
  return {
    development: preview,
    online: preview,
    uploadDomain: `${origin}/upload`,
    /** Ends with a slash: file keys follow it directly. */
    downloadDomain: files,
    /** Pictures and sounds that no bundle holds; ends with a slash. */
    remoteBaseUrl: `${files}quarrow-assets-minigame/`,
    /** Sounds and videos; ends with a slash. */
    mediaBaseUrl: media,
    /** Sounds that were uploaded one by one. */
    uploadedSounds: {
      GameWin: `${media}upload/game_win.mp3`,
      GameFail: `${media}upload/game_fail.mp3`,
      SuperTransfer: `${media}upload/super_transfer.mp3`,
      SuperAsk: `${media}upload/super_ask.mp3`,
      SuperExchange: `${media}upload/super_exchange.mp3`,
      FindMateSuccess: `${media}upload/find_mate_success.mp3`,
      ActCombineSuccess: `${media}upload/act_combine_success.mp3`,
      ActGetReward: `${media}upload/act_get_reward.mp3`,
      ActLottery: `${media}upload/act_lottery.mp3`,
      ChallengeSuccess: `${media}upload/challenge_success.mp3`,
      BattlePassGetReward: `${media}upload/battle_pass_get_reward.mp3`,
    },
    /** These two servers crop a picture when its query asks for it: the avatar host and the content server. */
    avatarHost: "avatar.preview",
    contentBaseUrl: "http://content.preview/",
    /** Signs every request; the preview server knows the same. */
    signSecret: "6b1f0c9ad2f84e7fa5c3d8e1907b24c6",
    clientVersion: "2.3.35",
    /** The servers' local time, in minutes ahead of UTC: 480 in China. The preview's server shares the page's machine. */
    utcOffsetMinutes: 0 - new Date().getTimezoneOffset(),
    /** The mini game's app id at its host. */
    appId: "preview",
    /** The uid that the preview signs in with, and login tokens of test accounts for servers that need one. */
    preview: { defaultUid: 10000001, MockAccount: {} as Record<number, string> },
    analytics: {
      collector: `${origin}/collect/events`,
      developmentProject: "00000000000000000000000000000001",
      onlineProject: "00000000000000000000000000000002",
    },
    remoteLog: {
      endpoint: `${origin}/collect/logs`,
      project: "mallows",
      store: "client_upload",
      source: "微信小程序",
    },
    /** Pictures on shared cards: the host's id of each, and its address. */
    shareImages: {
      players: { imageUrlId: "preview-players", imageUrl: `${files}avatar/fox.png` },
      invitation: { imageUrlId: "preview-invitation", imageUrl: `${files}avatar/joker.png` },
      duel: { imageUrlId: "preview-duel", imageUrl: `${files}avatar/crossed-swords.png` },
      bomb: { imageUrlId: "preview-bomb", imageUrl: `${files}avatar/bomb.png` },
      party: { imageUrlId: "preview-party", imageUrl: `${files}avatar/party-popper.png` },
      rodUro: { imageUrl: `${files}avatar/scissors.png` },
      challenge: { imageUrl: `${files}avatar/trophy.png` },
    },
    /** The picture on the card sent to customer service, and the avatar of a player who is not signed in. */
    customerService: {
      cardImage: `${files}avatar/fox.png`,
      defaultAvatar: `${files}avatar/cat-face.png`,
    },
    /** The avatar of a rank that nobody holds. */
    vacantAvatar: `${files}avatar/bust-in-silhouette.png`,
    /** The avatar of the other players in an anonymous game. */
    anonymousAvatar: `${files}avatar/disguised-face.png`,
    /** A see-through video, behind a super transfer on the player. */
    superTransferVideo: `${media}super_transfer.mp4`,
    /** The pictures of the chips; `{id}` is 1 to 9. */
    chipPicture: `${files}chip/{id}.png`,
    /** See-through videos: while the chips combine, and over the popup after it. */
    chipVideos: { combine: `${media}chip_combine.mp4`, success: `${media}chip_success.mp4` },
    /** See-through videos, for the finales of the festivals' grids. */
    finaleVideos: { midAutumn: `${media}enjoy_moon.mp4`, christmas: `${media}open_presents.mp4` },
    /** Folder of the Duver Izu game's sounds, without a slash at its end. */
    zozSoundUrl: `${media}zoz`,
    /** Vector animations behind the announcement of a new VIP level. */
    vipUpgrade: {
      background: `${media}vip/upgrade_v{level}.svga`,
      textEffect: `${media}vip/upgrade_text.svga`,
    },
    /** The avatar of a gift's receiver in an anonymous game. */
    anonymousReceiver: `${files}avatar/disguised-face.png`,
    /** Plays once over the tag of a free contest. */
    contestShine: `${media}home/challenge_open_tag.svga`,
    /** The entry to the gift packs, while one is on sale for a short time and otherwise. */
    giftPackEntry: {
      limited: `${files}packs/entry_limited.png`,
      plain: `${files}packs/entry.png`,
    },
    /** The picture of the first-charge pack's reward "no ads on end screens". */
    noAdsPicture: `${files}packs/no_ads.png`,
    /** The farm game that the home page leads to. */
    partnerMiniGame: {
      appId: "preview-farm",
      appRawId: "gh_preview",
      path: "pages/index/index?channel=home",
      envVersion: "release",
    },
    userAgreementUrl: `${origin}/page-center/release/user-agreement.json`,
    privacyPolicyUrl: `${origin}/page-center/release/privacy-policy.json`,
    /** The host's template for notices of new mail. */
    mailNoticeTemplate: "preview-mail",
    /** The hosts' templates for the reminder to check in. */
    SignTmplId: { weChat: "preview-sign", others: "preview-sign-other" },
    /** The QQ account of customer service, which players may add as a friend. */
    customerServiceOpenId: "preview-service",
    paymentOfferId: "preview",
    /** The picture on the card by which a player asks customer service for a way to pay. */
    paymentCardImage: `${files}avatar/gem-stone.png`,
    /** Diamonds as a reward, 160 × 160. */
    diamondPicture: `${files}store/diamond.png`,
    /** The rules of clans, each a long picture. */
    clanRulePictures: {
      reward: `${files}clan/reward_rules.png`,
      level: `${files}clan/level_rules.png`,
    },
    /** The game's app id at the voice service. */
    voiceAppId: "preview",
    /** The host's ids of ads. `video` serves each place that `videos` does not name. */
    adUnits: {
      banner: "preview-banner",
      video: "preview-video",
      videos: {} as Partial<Record<"sign" | "flipCard" | "freePoint" | "strength" | "freeProp", string>>,
    },
    /** The picture on the card shared to the player's timeline. */
    timelineImage: { imageUrlId: "preview-timeline", imageUrl: `${files}avatar/fox.png` },
    /** The company's former names, which are replaced by the new ones in the agreements. */
    company: { oldName: "", newName: "", oldShortName: "", newShortName: "" },
    /** The policy site, and the id of each document on it. */
    policies: {
      site: `${origin}/h5`,
      ids: {
        deleteAccount: "1",
        privacy: "2",
        agreement: "3",
        children: "4",
        sharedSdks: "5",
        personalInfo: "6",
      },
    },
    native: {
      /** Holds the newest package; ends with a slash. */
      updateUrl: `${files}release/android/`,
      siteUrl: origin,
      /** The game's official account on WeChat. */
      officialAccount: "gh_preview",
      adPlacements: {
        RewardVideo: "preview-video",
        Banner: "preview-banner",
        Splash: "preview-splash",
        Interstitial: "preview-interstitial",
      },
    },
  };
}

interface Given {
  origin?: string;
  downloadDomain?: string;
}

/** With what a settings file says. */
export function settingsFrom(given: Given): ReturnType<typeof defaults> {
  return overlaid(defaults(given.origin, given.downloadDomain), given);
}

/** Everything that belongs to a deployment and not to the game: addresses, keys, ids, remote pictures. */
export const Settings = settingsFrom((globalThis as { deployment?: Given }).deployment ?? {});
