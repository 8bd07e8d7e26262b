/** Text with tags, for a `RichText`. Only `markup` makes it, so what a player wrote cannot become a tag. */
class Markup {
  /** The private field keeps look-alike objects from passing as this type. */
  constructor(private readonly tagged: string) {}

  get source(): string {
    return this.tagged;
  }
}
export type { Markup };

/** What a `RichText` shows: markup, or a string letter by letter. */
export type RichContent = Markup | string;

type Inserted = RichContent | number | readonly Inserted[];

/** markup`<b>${name}</b>`: the tags written in the template count. Inserted strings show as they are. */
export function markup(template: TemplateStringsArray, ...inserted: Inserted[]): Markup {
  return new Markup(template.reduce((all, part, index) => all + sourceOf(inserted[index - 1]!) + part));
}

/** For tags that come from the operators' own configuration. The lint names the files that may use it. */
export function trustedMarkup(source: string): Markup {
  return new Markup(source);
}

export function sourceOf(value: Inserted): string {
  if (value instanceof Markup) return value.source;
  return Array.isArray(value) ? value.map(sourceOf).join("") : escape(String(value));
}

const entities: Record<string, string> = { lt: "<", gt: ">", amp: "&", quot: '"', apos: "'" };

/** The result is harmless between tags and within quotes. */
function escape(text: string): string {
  return text.replace(
    /[<>&"']/g,
    (char) => `&${Object.keys(entities).find((key) => entities[key] === char)};`,
  );
}

export function unescape(text: string): string {
  return text.replace(/&(lt|gt|amp|quot|apos);/g, (_, name: string) => entities[name]!);
}
