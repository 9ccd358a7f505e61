import type { DisplayObject } from '#engine/display/DisplayObject';

/** Windows, rows and cards have a skin. Within them, texts have a `text`, and pictures a `source`. */
type Part = DisplayObject & {
  readonly skinName?: unknown;
  readonly text?: string;
  /** The picture's name, or its texture. */
  readonly source?: string | { readonly uid: number } | null;
};

const CORNER = { x: 0, y: 0 };
/** The times of countdowns, such as "1:59:58" and "30秒". */
const TIMES = /\d+(:\d+)+|\d+秒/g;

/** The texts and pictures that the player sees in an object, each with its place on the screen. */
export function sightsOf(object: Part | null | undefined, found = new Set<string>()): Set<string> {
  if (!object?.visible) return found;
  const sight = object.skinName ? null : (object.text ?? object.source);
  if (sight) {
    const { x, y } = object.toGlobal(CORNER);
    const name = typeof sight === 'object' ? sight.uid : `${sight}`.replace(TIMES, '');
    found.add(`${name} ${Math.round(x)} ${Math.round(y)}`);
  }
  for (const child of object.children) sightsOf(child, found);
  return found;
}

/**
 * Whether the row or card around a button shows only what was on the screen before. If the button is in none, this is
 * about its window.
 */
export function looksAsBefore(button: DisplayObject, before: ReadonlySet<string>): boolean {
  let card: Part = button;
  while (!card.skinName && card.parent) card = card.parent;
  return [...sightsOf(card)].every((sight) => before.has(sight));
}
