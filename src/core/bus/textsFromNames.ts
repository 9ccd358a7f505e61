/** Gives every member its own name as text, so that a list of names says each of them once. */
export function textsFromNames<T extends Record<string, 0>>(members: T): { readonly [Name in keyof T]: Name } {
  return Object.fromEntries(Object.keys(members).map((name) => [name, name])) as { [Name in keyof T]: Name };
}
