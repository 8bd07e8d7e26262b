/*
 * Turns messages into protobuf bytes and back, guided by the field texts in `schema`. `encode` and
 * `decode` get a message's fields from `fieldsOf`, which parses each text once and keeps the
 * result in `known`. `write` and `read` then go through the fields, using the `scalars` table for
 * plain values and calling themselves again, by way of `writeOne` and `readField`, for nested
 * messages.
 */
import protobuf from "protobufjs/minimal.js";
import { type Messages, schema } from "./schema";

/** The full name of a message, such as "kmatch.CreateTeamReq". */
export type MessageName = keyof Messages;

/** A message to be encoded: what is left out, or null, counts as the default. */
export type Partly<T> = T extends Uint8Array
  ? T
  : T extends (infer Item)[]
    ? readonly Partly<Item>[]
    : T extends object
      ? { readonly [Key in keyof T]?: Partly<T[Key]> | null }
      : T;

// A name only known at run time gives a plain record; a literal that names no message does not compile.
type Decoded<Name extends string> = Name extends MessageName
  ? Messages[Name]
  : string extends Name
    ? Record<string, unknown>
    : never;
type Encodable<Name extends string> = Name extends MessageName
  ? Partly<Messages[Name]>
  : string extends Name
    ? object
    : never;

export function isMessageName(name: string): name is MessageName {
  // `hasOwn` keeps inherited names such as "toString" from passing as messages.
  return Object.hasOwn(schema, name);
}

/** Members that are no fields of the message are left out. Throws for a value that does not fit its field. */
export function encode<Name extends string>(name: Name, message: Encodable<Name>): Uint8Array {
  const writer = protobuf.Writer.create();
  write(writer, name, message as Record<string, unknown>);
  return writer.finish();
}

/** The answer has every field of its message. Throws when the bytes are no such message. */
export function decode<Name extends string>(name: Name, bytes: Uint8Array): Decoded<Name> {
  const reader = protobuf.Reader.create(bytes);
  // Looked up outside the `try`, so an unknown name is reported as such and not as broken bytes.
  const fields = fieldsOf(name);
  try {
    return read(reader, fields, reader.len) as Decoded<Name>;
  } catch (error) {
    throw new Error(`These ${bytes.length} bytes are no ${name}`, { cause: error });
  }
}

interface Field {
  id: number;
  name: string;
  /** A scalar type or a message's name. */
  type: string;
  repeated: boolean;
  scalar: Scalar | undefined;
}

/**
 * How one scalar type is checked, written and read. `write` takes its value unchecked, so `fits`
 * has to be asked first.
 */
interface Scalar {
  wire: number;
  default: unknown;
  fits(value: unknown): boolean;
  write(writer: protobuf.Writer, value: never): void;
  read(reader: protobuf.Reader): unknown;
}

const VARINT = 0;
const DELIMITED = 2;

/**
 * Both bounds are included; `isInteger` also refuses NaN, fractions and numeric strings.
 */
const whole = (low: number, high: number) => (value: unknown) =>
  Number.isInteger(value) && (value as number) >= low && (value as number) <= high;

/** The game's 64-bit values, times and sequence numbers, all stay within what a number holds. */
const toNumber = (value: number | protobuf.Long) =>
  typeof value === "number" ? value : value.high * 2 ** 32 + (value.low >>> 0);

const scalars: Record<string, Scalar> = {
  int32: {
    wire: VARINT,
    default: 0,
    fits: whole(-(2 ** 31), 2 ** 31 - 1),
    write: (writer, value) => writer.int32(value),
    read: (reader) => reader.int32(),
  },
  int64: {
    wire: VARINT,
    default: 0,
    fits: whole(Number.MIN_SAFE_INTEGER, Number.MAX_SAFE_INTEGER),
    write: (writer, value) => writer.int64(value),
    // A Long is joined from its halves, the low one taken as unsigned: high -1 and low -1 give
    // -4294967296 + 4294967295 = -1.
    read: (reader) => toNumber(reader.int64()),
  },
  uint64: {
    wire: VARINT,
    default: 0,
    fits: whole(0, Number.MAX_SAFE_INTEGER),
    write: (writer, value) => writer.uint64(value),
    read: (reader) => toNumber(reader.uint64()),
  },
  bool: {
    wire: VARINT,
    default: false,
    fits: (value) => typeof value === "boolean",
    write: (writer, value) => writer.bool(value),
    read: (reader) => reader.bool(),
  },
  string: {
    wire: DELIMITED,
    default: "",
    fits: (value) => typeof value === "string",
    write: (writer, value) => writer.string(value),
    read: (reader) => reader.string(),
  },
  bytes: {
    wire: DELIMITED,
    default: new Uint8Array(0),
    fits: (value) => value instanceof Uint8Array,
    write: (writer, value) => writer.bytes(value),
    read: (reader) => reader.bytes(),
  },
};

const known = new Map<string, Field[]>();

function fieldsOf(message: string): Field[] {
  let fields = known.get(message);
  if (!fields) {
    if (!isMessageName(message)) throw new Error(`There is no message ${message}`);
    // A message without fields has an empty text, which must not be split: that would yield one
    // empty part that `parseField` cannot take apart.
    fields = schema[message] ? schema[message].split(", ").map(parseField) : [];
    known.set(message, fields);
  }
  return fields;
}

function parseField(text: string): Field {
  // "4 uidList int32[]" becomes id 4, type "int32", repeated. For "1 teamInfo kmatch.TeamInfo" the
  // scalar stays undefined, which marks a nested message everywhere below.
  const [id, name, fullType] = text.split(" ") as [string, string, string];
  const type = fullType.replace("[]", "");
  return { id: Number(id), name, type, repeated: type !== fullType, scalar: scalars[type] };
}

function write(writer: protobuf.Writer, message: string, values: Record<string, unknown>): void {
  for (const field of fieldsOf(message)) {
    const value = values[field.name];
    if (value === undefined || value === null) continue;
    // A default is omitted only for a single field. In a list each item counts, so dropping an
    // empty string would shift those after it.
    if (!field.repeated) writeOne(writer, message, field, value, true);
    else if (!Array.isArray(value)) throw misfit(message, field, value);
    else if (field.scalar?.wire === VARINT) writePacked(writer, message, field, field.scalar, value);
    else for (const item of value) writeOne(writer, message, field, item, false);
  }
}

function writeOne(
  writer: protobuf.Writer,
  message: string,
  field: Field,
  value: unknown,
  omitDefault: boolean,
): void {
  const { scalar } = field;
  if (scalar) {
    if (!scalar.fits(value)) throw misfit(message, field, value);
    // The length check is for byte arrays, which never equal the default by identity; numbers and
    // booleans have no length.
    if (omitDefault && (value === scalar.default || (value as Uint8Array).length === 0)) return;
    // The tag joins field number and wire type: field 2 as a varint gives 2 << 3 | 0 = 16.
    scalar.write(writer.uint32((field.id << 3) | scalar.wire), value as never);
  } else {
    if (typeof value !== "object" || value === null) throw misfit(message, field, value);
    // `fork` collects the nested message apart so that `ldelim` can put its length in front. An
    // empty object still writes its tag and a zero length, which tells it from null.
    write(writer.uint32((field.id << 3) | DELIMITED).fork(), field.type, value as Record<string, unknown>);
    writer.ldelim();
  }
}

function writePacked(
  writer: protobuf.Writer,
  message: string,
  field: Field,
  scalar: Scalar,
  values: unknown[],
): void {
  // Without this an empty list would still cost a tag and a length.
  if (!values.length) return;
  writer.uint32((field.id << 3) | DELIMITED).fork();
  for (const value of values) {
    if (!scalar.fits(value)) throw misfit(message, field, value);
    scalar.write(writer, value as never);
  }
  writer.ldelim();
}

function misfit(message: string, field: Field, value: unknown): TypeError {
  const wanted = field.type + (field.repeated ? "[]" : "");
  return new TypeError(`${message}.${field.name} takes ${wanted}, not ${typeof value} ${String(value)}`);
}

/**
 * Reads up to the position `end`, since nested messages share one reader with the message around
 * them.
 */
function read(reader: protobuf.Reader, fields: Field[], end: number): Record<string, unknown> {
  const message: Record<string, unknown> = {};
  for (const { name, repeated, scalar } of fields) {
    // Defaults go in first, so fields absent from the bytes are still own members: a new list, the
    // scalar's default, or null for a nested message.
    message[name] = repeated ? [] : (scalar?.default ?? null);
  }
  while (reader.pos < end) {
    const tag = reader.uint32();
    const field = fields.find(({ id }) => id === tag >>> 3);
    // Unknown fields are skipped by wire type, which keeps the reader aligned on the next tag.
    if (!field || !readField(reader, field, tag & 7, message)) reader.skipType(tag & 7);
  }
  // The reader itself only guards the end of all bytes. In 0a 01 08 05 the inner block ends after
  // 08, yet its value 05 is read from beyond, leaving the position one past `end`.
  if (reader.pos !== end) throw new RangeError("A field reaches beyond the end of its message");
  return message;
}

/** False when the value is of another kind than the field, which makes it an unknown one. */
function readField(
  reader: protobuf.Reader,
  { name, type, repeated, scalar }: Field,
  wire: number,
  message: Record<string, unknown>,
): boolean {
  const put = (value: unknown) => {
    if (repeated) (message[name] as unknown[]).push(value);
    else message[name] = value;
  };
  // Repeated strings and bytes are taken here too, one item per tag, so the packed branch below is
  // left to varint types.
  if (scalar && wire === scalar.wire) {
    put(scalar.read(reader));
  } else if (scalar && repeated && wire === DELIMITED) {
    const end = endOfBlock(reader);
    while (reader.pos < end) put(scalar.read(reader));
    if (reader.pos !== end) throw new RangeError("A value reaches beyond the end of its list");
  } else if (!scalar && wire === DELIMITED) {
    put(read(reader, fieldsOf(type), endOfBlock(reader)));
  } else {
    // Nothing has been consumed after the tag here, so the caller can still skip the whole value.
    return false;
  }
  return true;
}

function endOfBlock(reader: protobuf.Reader): number {
  const length = reader.uint32();
  const end = reader.pos + length;
  // Checked against all the bytes, not the enclosing block; a block that outgrows its parent is
  // caught by the parent's own end check.
  if (end > reader.len) throw new RangeError("A block reaches beyond the end of the bytes");
  return end;
}
