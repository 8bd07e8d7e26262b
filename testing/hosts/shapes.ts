/** A type's name, or several joined by "|"; a list of one shape; or a record of exactly these fields. */
export type Shape = string | [Shape] | { [field: string]: Shape };

/** What is wrong with a value, if anything. */
export function misfit(value: unknown, shape: Shape, place: string): string | undefined {
  const type = typeOf(value);
  if (typeof shape === "string")
    return shape.split("|").includes(type) ? undefined : `${place} is ${type}, not ${shape}`;
  if (Array.isArray(shape)) {
    if (!Array.isArray(value)) return `${place} is ${type}, not a list`;
    return value.map((item, index) => misfit(item, shape[0], `${place}[${index}]`)).find(Boolean);
  }
  if (type !== "object") return `${place} is ${type}, not a record`;
  const fields = value as Record<string, unknown>;
  return Object.keys({ ...fields, ...shape })
    .map((name) => misfit(fields[name], shape[name] ?? "undefined", `${place}.${name}`))
    .find(Boolean);
}

function typeOf(value: unknown): string {
  if (value === null) return "null";
  if (value instanceof ArrayBuffer) return "buffer";
  if (ArrayBuffer.isView(value)) return "view";
  return Array.isArray(value) ? "list" : typeof value;
}
