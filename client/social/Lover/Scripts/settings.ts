/*
 * Opens the sheet of things that owners can do with their nest, and carries them out. Each choice
 * is given the function that closes the sheet and decides itself whether to call it, so a
 * cancelled dialog can lead back to the sheet. Taking off the rings and parting both go through
 * `divorce`, which looks up the nest's state when the server's answer is lost.
 */
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { LoverStage } from "client/Scripts/Service/Interface";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { carriedOut } from "client/Scripts/Utils/carriedOut";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { fetchStage, isSingle, type NestContext, type NestRecord } from "./nest";

type Close = () => void;

const BANNER = { cropSize: { width: 636, height: 440 }, exportSize: { width: 750, height: 520 } };
const ALL_IS_LOST = "你将与对方解除关系，所有已佩戴的戒指将消失";

/** What the owners can do with their nest. The sheet stays until a choice has led somewhere. */
export function openSettings(nest: NestContext, onAskedToPart: () => void): void {
  // The rest of the nest's record goes along unchanged, so the next stage still knows the pair and
  // their rings.
  const moveOn = (stage: LoverStage, closeSheet: Close) => {
    closeSheet();
    nest.nextStage({ ...nest, stage });
  };
  // The keys are both the labels on the sheet and what `onSelect` looks the choice up by, so the
  // two cannot drift apart.
  const choices: Record<string, (closeSheet: Close) => unknown> = {
    使用新戒指: (closeSheet) => moveOn(LoverStage.AddRing, closeSheet),
    更换主戒: (closeSheet) =>
      (nest.ringList?.length ?? 0) > 1
        ? moveOn(LoverStage.ChangeRing, closeSheet)
        : uiManager.toast("没有可更换的戒指"),
    更换背景图: changeBackground,
    ...(isSingle(nest)
      ? { 摘掉戒指: () => takeOffRings(nest) }
      : { 解除关系: (closeSheet: Close) => part(nest, onAskedToPart, closeSheet) }),
  };
  // Held while a choice runs, its dialogs included, so that a second tap starts nothing. The
  // `finally` frees the sheet after a cancelled or failed choice too.
  let isBusy = false;
  uiManager.open(UI.ActionSheet, {
    options: Object.keys(choices),
    async onSelect(option, closeSheet) {
      if (isBusy) return;
      isBusy = true;
      try {
        await choices[option]!(closeSheet);
      } finally {
        isBusy = false;
      }
    },
  });
}

async function changeBackground(closeSheet: Close): Promise<void> {
  closeSheet();
  const [error, files] = await platform.chooseMedia(1, { mediaType: ["image"], sourceType: ["album"] });
  if (error) return uiManager.toast(error.message);
  // Without a picked file `crop` is undefined, and nothing more happens.
  const crop =
    files[0] && (await uiManager.openWhenFree(UI.ImageCrop, { url: files[0].tempFilePath, ...BANNER }));
  crop?.node.on("crop_save", async ({ data: { url } }) => {
    const [refusal] = await Api.changeNestBg(url);
    // The new picture is announced only once the server has taken it; a refusal shows its message
    // instead.
    if (!refusal) ZozEmitter.emit("LoverBgUpdate", url);
    uiManager.toast(refusal?.getMessage() ?? "背景图更换成功");
  });
}

async function takeOffRings(nest: NestContext): Promise<void> {
  const isSure = await uiManager.confirm({ title: "确定摘掉所有戒指吗？", desc: "所有已佩戴的戒指将消失" });
  // Force is not needed, as a single nest has no partner who must agree. Success means that the
  // nest is over.
  if (isSure && (await divorce(nest, false, isOver))) nest.end("已摘掉戒指");
}

async function part(nest: NestContext, onAsked: () => void, closeSheet: Close): Promise<void> {
  // Both buttons are answers here; only a tap beside the dialog (null) cancels.
  const isAsking = await uiManager.confirm({
    title: "确定要解除关系吗？",
    desc: ALL_IS_LOST,
    confirmText: "申请解除",
    cancelText: "强制解除",
    cancelSubText: "100钻石",
    autoClose: false,
    closeOnModalTap: true,
  });
  if (isAsking === null) return;
  const question = isAsking
    ? { title: "确定发起解除关系的申请吗？", desc: "对方同意后，你们的关系将解除，所有已佩戴的戒指将消失" }
    : { title: "确定花费100钻石强制解除关系吗？", desc: ALL_IS_LOST };
  if (!(await uiManager.confirm(question))) return;
  // The proof of success differs: a request leaves the couple married with `isDivorcing` set,
  // while force leaves no marriage.
  if (!(await divorce(nest, !isAsking, isAsking ? isAsked : isOver))) return;
  if (!isAsking) return nest.end("已强制解除关系");
  // After a request the nest goes on, so the sheet closes and the caller is told to show the
  // waiting.
  closeSheet();
  onAsked();
  uiManager.toast("申请解除关系中, 请等待对方回复");
}

type Shows = (now: Partial<NestRecord>) => boolean;

const isOver: Shows = ({ stage }) => stage !== LoverStage.Married;
const isAsked: Shows = ({ isDivorcing }) => !!isDivorcing;

/** Where the answer was lost, `isDone` tells by how things stand now. */
function divorce({ uid }: NestRecord, byForce: boolean, isDone: Shows): Promise<boolean> {
  const look = async () => {
    // If this look fails as well, `now` is null and the parting counts as not done.
    const [, now] = await fetchStage(uid);
    return !!now && isDone(now);
  };
  return carriedOut(Api.proposeDivorce({ is_force: byForce }), { isDone: look });
}
