// A name with tags and placeholders, as a player may choose it to break the client. The tour recognises it on the
// screen by its brackets.
const INSIDE = '<b>{0}$1{1}</b>';
/** Matches the name also where a label has shortened it. */
const SHOWN = /«[^»]*»?/g;

export function hostileName(number: number): string {
  return `«${INSIDE}»${number}`;
}

export function withoutHostileName(text: string): string {
  return text.replace(SHOWN, '');
}

/** Whether the client has taken a part of the name for markup or for a placeholder. */
export function hasBeenParsed(text: string): boolean {
  return (text.match(SHOWN) ?? []).some((name) => !`«${INSIDE}»`.startsWith(name.replace(/[….]+$/, '')));
}
