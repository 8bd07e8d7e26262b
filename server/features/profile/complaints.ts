import { Refusal, type Route } from "server/feature";

interface Complaint {
  from: number;
  about: number;
  reason: string;
  proofs: string[];
  note: string;
  source: string;
}

/** What players have reported of each other, for the staff to read. */
export class Complaints {
  readonly all: Complaint[] = [];
}

export const complain: Route<"/user/h5_report"> = ({ world, uid, fields }) => {
  const about = fields.whole("target_uid");
  const proofs = `${fields.text("proof_img", "")},${fields.text("proof_video", "")}`
    .split(",")
    .filter(Boolean);
  if (about === uid) throw new Refusal(500, "不能举报自己");
  if (!proofs.length || !proofs.every((url) => world.uploads.isAt(url))) throw new Refusal(500, "请上传证据");
  const [reason, note, source] = [fields.text("content"), fields.text("note", ""), fields.text("source", "")];
  world.part(Complaints).all.push({ from: uid, about, reason, proofs, note, source });
  return {};
};
