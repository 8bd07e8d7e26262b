import { host } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";

/** The most characters in one label; longer ones are slow to lay out. */
const LONGEST_LABEL = 1000;

/** The article behind a document's address, as HTML. */
export async function fetchArticleHtml(url: string): Promise<[error: string | null, html: string]> {
  try {
    const response = await host().request(url, { headers: { "Content-Type": "application/json" } });
    const { config } = JSON.parse(response.text) as { config: { content: string } };
    if (response.status < 400) return [null, platform.agreementCompanyEntityReplace(config.content)];
    console.warn(url, response.status);
  } catch (error) {
    console.warn(url, error);
  }
  return ["请求失败", ""];
}

/** The plain text of an article, a line for each paragraph, cut between lines into texts that one label can show. */
export function labelTexts(html: string): string[] {
  const text = html.replaceAll("</p>", "\n").replace(/<.*?>/g, "");
  const texts: string[] = [];
  let lines: string[] = [];
  let length = 0;
  for (const line of text.replace(/\n$/, "").split("\n")) {
    if (lines.length && length + line.length + 1 > LONGEST_LABEL) {
      texts.push(lines.join("\n"));
      [lines, length] = [[], 0];
    }
    lines.push(line);
    length += line.length + 1;
  }
  return [...texts, lines.join("\n")];
}
