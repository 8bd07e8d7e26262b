import type { Component, Node } from "engine";
import { showPrefab } from "./prefabs";

interface Dialog extends Component {
  init(params: unknown): void;
  /** Settles when the player has finished with the dialog. */
  getDonePromise(): Promise<unknown>;
}

interface PrivacyDialog extends Dialog {
  show(direct: boolean): void;
  onShowPrivacyPolicy(): void;
  onShowUserAgreement(): void;
}

/** `direct` opens the text itself, without asking for consent. */
export async function showPrivacy(kind: string, direct: boolean, parent: Node | null): Promise<void> {
  const node = await showPrefab("Agreement", "Prefab/Privacy/Privacy", parent);
  if (!node) return;
  const dialog = node.get<PrivacyDialog>("Privacy")!;
  dialog.show(direct);
  if (direct && kind === "privacy") dialog.onShowPrivacyPolicy();
  else if (direct) dialog.onShowUserAgreement();
  await done(node, dialog);
}

/** Rejects when the dialog fails. */
export async function showCertification(params: unknown): Promise<void> {
  await run("Prefab/Certification/CertificationAlert", "Certification", params);
}

export async function showAccountChoice(params: unknown): Promise<void> {
  await run("Prefab/SelectAccount/SelectAccount", "SelectAccount", params);
}

/** Does not wait: the dialog closes itself. */
export async function showSaveAccount(params: unknown): Promise<void> {
  const node = await showPrefab("Common", "Prefab/SelectAccount/SaveAccountAlert");
  node?.get<Dialog>("SaveAccount")!.init(params);
}

async function run(path: string, name: string, params: unknown): Promise<void> {
  const node = await showPrefab("Common", path);
  if (!node) return;
  const dialog = node.get<Dialog>(name)!;
  dialog.init(params);
  await done(node, dialog);
}

/** A dialog that went with its scene is done, too. */
async function done(node: Node, dialog: Dialog): Promise<void> {
  const gone = new Promise<void>((resolve) => node.whenGone(resolve));
  try {
    await Promise.race([dialog.getDonePromise(), gone]);
  } finally {
    node.destroy();
  }
}
