import { decode, encode } from "@jridgewell/sourcemap-codec";
import type { Rolldown } from "vite";

export type SourceMap = Omit<Rolldown.SourceMap, "toUrl">;

/** A script whose source map follows when its text is changed. */
export class MappedScript {
  private readonly lines: string[];
  /** By line; each place begins with its column. */
  private readonly places;

  constructor(
    code: string,
    private readonly source?: SourceMap,
  ) {
    this.lines = code.split("\n");
    this.places = decode(source?.mappings ?? "");
  }

  /** As for a text, but a match never reaches over the end of a line. */
  replace(pattern: RegExp, replacement: (found: string, group: string) => string): this {
    for (const [row, line] of this.lines.entries()) {
      const edits: { end: number; added: number }[] = [];
      this.lines[row] = line.replace(pattern, (found: string, ...rest: unknown[]) => {
        const text = replacement(found, rest[0] as string);
        edits.push({ end: (rest.at(-2) as number) + found.length, added: text.length - found.length });
        return text;
      });
      let moved = 0;
      for (const place of this.places[row] ?? []) {
        while (edits[0] && edits[0].end <= place[0]) moved += edits.shift()!.added;
        place[0] += moved;
      }
    }
    return this;
  }

  get code(): string {
    return this.lines.join("\n");
  }

  get map(): SourceMap | undefined {
    return this.source && { ...this.source, mappings: encode(this.places) };
  }
}

/** Scripts one after the other, and what lies between them. */
export class JoinedScript {
  code = "";
  private readonly sections: { offset: { line: number; column: number }; map: SourceMap }[] = [];
  private end = { line: 0, column: 0 };

  add(code: string, map?: SourceMap): this {
    if (map) this.sections.push({ offset: this.end, map });
    this.code += code;
    const { line, column } = this.end;
    const lines = code.split("\n");
    const last = lines.at(-1)!.length;
    this.end = { line: line + lines.length - 1, column: lines.length > 1 ? last : column + last };
    return this;
  }

  /** Undefined where no script has one. */
  get map(): string | undefined {
    return this.sections.length ? JSON.stringify({ version: 3, sections: this.sections }) : undefined;
  }
}
