// A name such as a player gives himself to see what happens. By its brackets the tour finds it again on the screen.
const INSIDE = '<b>{0}$1{1}</b>';
/** Matches the name also where a label has shortened it. */
const SHOWN = /«[^»]*»?/g;

export function hostileName(number: number): string {
  return `«${INSIDE}»${number}`;
}

export function withoutHostileName(text: string): string {
  return text.replace(SHOWN, '');
}

/** Whether a tag of the name has gone or a token was filled in. */
export function hasBeenParsed(text: string): boolean {
  return (text.match(SHOWN) ?? []).some((name) => !`«${INSIDE}»`.startsWith(name.replace(/[….]+$/, '')));
}
