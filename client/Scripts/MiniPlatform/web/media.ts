import type { ChosenMedia, Pair } from "../hostTypes";

/** Pictures and videos by the page's own file dialog. */
export async function chooseMedia(count = 1): Promise<Pair<ChosenMedia[]>> {
  const files = await askForFiles("image/*,video/*", count > 1);
  if (!files.length) return [new Error("No file selected"), null];
  return [null, files.slice(0, count).map(chosen)];
}

function askForFiles(accept: string, multiple: boolean): Promise<File[]> {
  const input = Object.assign(document.createElement("input"), { type: "file", accept, multiple });
  return new Promise((resolve) => {
    input.addEventListener("change", () => resolve([...(input.files ?? [])]));
    input.addEventListener("cancel", () => resolve([]));
    input.click();
  });
}

/** The addresses hold as long as the page, since an upload may follow at any time. */
function chosen(file: File): ChosenMedia {
  const address = URL.createObjectURL(file);
  return {
    tempFilePath: address,
    thumbTempFilePath: address,
    fileType: file.type.startsWith("video/") ? "video" : "image",
    size: file.size,
    duration: 0,
    width: 0,
    height: 0,
  };
}
