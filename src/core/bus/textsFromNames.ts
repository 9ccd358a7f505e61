/** Makes an object in which each member's value is its own name, so that each name has to be written only once. */
export function textsFromNames<T extends Record<string, 0>>(members: T): { readonly [Name in keyof T]: Name } {
  return Object.fromEntries(Object.keys(members).map((name) => [name, name])) as { [Name in keyof T]: Name };
}
