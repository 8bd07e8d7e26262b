/*
 * Turns the .proto files of one folder into TypeScript modules in that same folder: one module per
 * package, with its enums and interfaces, and schema.ts, which lists the fields of the messages as
 * strings. readPackages parses and links the files, schemaModule and packageModule build loosely
 * laid out source text from the result, and generate formats that text and compares it with the
 * disk. Nothing is kept between runs, so the .proto files and the format style alone decide the
 * output.
 */
import { existsSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { format } from "oxfmt";
import protobuf from "protobufjs";

const folder = fileURLToPath(new URL("../../client/Scripts/Service/protobuf", import.meta.url));
const style = JSON.parse(readFileSync(new URL("../../.oxfmtrc.json", import.meta.url), "utf8"));
const banner = "// Written by tools/protocol/generate.mjs from the .proto files beside it.\n\n";

/**
 * A scalar type without an entry here makes typeOf throw, so generation stops instead of guessing
 * a type.
 */
const scalars: Record<string, string> = {
  int32: "number",
  int64: "number",
  uint64: "number",
  bool: "boolean",
  string: "string",
  bytes: "Uint8Array",
};

/** Brings the modules up to date, unless it is only to check; answers the names of those that were not. */
export async function generate({ check }: { check: boolean }): Promise<string[]> {
  const packages = readPackages();
  const modules = [
    { name: "schema.ts", text: schemaModule(packages) },
    ...packages.map((one) => ({ name: `${one.name}.ts`, text: packageModule(one) })),
  ];
  const stale = [];
  for (const { name, text } of modules) {
    const path = join(folder, name);
    // The comparison below is with formatted text, so the spacing in the templates does not
    // matter, but a changed style makes modules stale.
    const { code, errors } = await format(name, banner + text, style);
    if (errors[0]) throw new Error(`${name}: ${errors[0].message}`);
    // A missing file counts as stale, just like one with other text.
    if (existsSync(path) && readFileSync(path, "utf8") === code) continue;
    stale.push(name);
    if (!check) writeFileSync(path, code);
  }
  return stale;
}

function readPackages(): protobuf.Namespace[] {
  const files = readdirSync(folder).filter((file) => file.endsWith(".proto"));
  const root = new protobuf.Root();
  // keepCase leaves names as the .proto files spell them, so that camelCase below alone decides
  // their form; alternateCommentMode also picks up plain // comments.
  root.loadSync(
    files.map((file) => join(folder, file)),
    { keepCase: true, alternateCommentMode: true },
  );
  // Fills in each field's resolvedType. Without it, entry and typeOf would take message and enum
  // fields for scalars.
  root.resolveAll();
  return root.nestedArray as protobuf.Namespace[];
}

/** All messages as data, for the codec, and the map from their names to their types. */
function schemaModule(packages: protobuf.Namespace[]): string {
  const all = packages.flatMap(messagesOf);
  // A full name starts with a dot: ".Shop.Item" becomes "Shop.Item", which serves as key and,
  // through the namespace import, as type.
  const nameOf = (type: protobuf.Type) => `"${type.fullName.slice(1)}"`;
  return `
    ${packages.map(({ name }) => `import type * as ${name} from "./${name}";`).join("\n")}

    /** The messages by their full names. */
    export interface Messages { ${all.map((type) => `${nameOf(type)}: ${type.fullName.slice(1)};`).join("\n")} }

    /** Each message's fields: number, name, type. */
    export const schema: Readonly<Record<keyof Messages, string>> = {
      ${all.map((type) => `${nameOf(type)}: "${type.fieldsArray.map(entry).join(", ")}",`).join("\n")}
    };
  `;
}

/**
 * A repeated int32 item_ids with number 3 becomes "3 itemIds int32[]"; a message or enum appears
 * by its full name.
 */
function entry(field: protobuf.Field): string {
  const type = field.resolvedType ? field.resolvedType.fullName.slice(1) : field.type;
  return `${field.id} ${camelCase(field.name)} ${type}${field.repeated ? "[]" : ""}`;
}

/** The enums and the message types of one package. */
function packageModule(one: protobuf.Namespace): string {
  const enums = one.nestedArray.filter((type) => type instanceof protobuf.Enum);
  return [
    ...enums.map((type) => {
      const members = Object.entries(type.values).map(
        ([name, value]) => `${comment(type.comments[name])}${name} = ${value},`,
      );
      return `${comment(type.comment)}export enum ${type.name} { ${members.join("\n")} }`;
    }),
    ...messagesOf(one).map((type) => {
      const members = type.fieldsArray.map(
        (field) => `${comment(field.comment)}${camelCase(field.name)}: ${typeOf(field)};`,
      );
      return `${comment(type.comment)}export interface ${type.name} { ${members.join("\n")} }`;
    }),
  ].join("\n\n");
}

function typeOf(field: protobuf.Field): string {
  const type = field.resolvedType?.name ?? scalars[field.type];
  if (!type) throw new Error(`${field.fullName}: the codec knows no ${field.type}`);
  // Tested before null is added: a list has no null in its type, while a single message or enum
  // field does.
  if (field.repeated) return `${type}[]`;
  return field.resolvedType ? `${type} | null` : type;
}

function messagesOf(one: protobuf.Namespace): protobuf.Type[] {
  return one.nestedArray.filter((type) => type instanceof protobuf.Type);
}

/**
 * Field names quoted in the text are respelled like the fields themselves, so item_id reads
 * itemId.
 */
function comment(text: string | null | undefined): string {
  return text ? `/** ${text.replaceAll(/\b[a-z]+(?:_[a-z]+)+\b/g, camelCase)} */\n` : "";
}

/** An underscore before anything but a lower-case letter stays. */
function camelCase(name: string): string {
  // So item_id becomes itemId, while slot_2 stays as it is.
  return name.replaceAll(/_([a-z])/g, (_, letter: string) => letter.toUpperCase());
}
