/** Takes away what the language has gained since 2020, which phones that are no longer updated lack. */
export function forgetNewMethods(): void {
  remove(Object, "hasOwn groupBy");
  remove(Promise, "allSettled any withResolvers");
  remove(Array.prototype, "at findLast findLastIndex toSorted toReversed toSpliced with");
  remove(Object.getPrototypeOf(Uint8Array.prototype) as object, "at findLast toSorted toReversed");
  remove(String.prototype, "at matchAll replaceAll");
}

/** What it has gained since 2018, which a web view has but not every host. */
export function forgetOlderMethods(): void {
  remove(Array.prototype, "flat flatMap");
  remove(Object, "fromEntries");
  remove(Promise.prototype, "finally");
}

function remove(owner: object, names: string): void {
  for (const name of names.split(" ")) Reflect.deleteProperty(owner, name);
}
