// A name such as a player gives himself to see what happens. Its brackets find it again on the screen.
const INSIDE = '<b>{0}$1{1}</b>';
/** Also what is left of it where a label has shortened it. */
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
