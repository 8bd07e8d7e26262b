import { deviceNow, host } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import type { Pair, UploadRequest } from "../hostTypes";

/** Posts a chosen file with the fields that the server signed for it; answers the address it then has. */
export async function uploadFile({
  filePath,
  formData = {},
  token = "",
}: UploadRequest): Promise<Pair<string>> {
  try {
    const content = new Blob([typeof filePath === "string" ? await host().loadBytes(filePath) : filePath]);
    const form = new FormData();
    for (const [name, value] of Object.entries(formData)) form.append(name, value);
    form.append("token", token);
    form.append("x:timestamp", String(deviceNow()));
    // The storage ignores every field behind the file.
    form.append("file", content);
    const response = await host().request(Enviroment.uploadDomain, { method: "POST", body: form });
    if (response.status !== 200) return [new Error("上传失败，请重试"), null];
    const { key } = JSON.parse(response.text) as { key: string };
    return [null, Enviroment.downloadDomain + key];
  } catch (error) {
    return [error as Error, null];
  }
}
