/** Parameters that look like numbers are numbers, all others are strings. */
export type JumpParams = readonly (number | string)[];

/** Opens a screen. `itemId` is the item that the player is looking for, if there is one. */
type Jump = (params: JumpParams, itemId?: number) => void;

const jumps = new Map<number, Jump>();

/** Registers the screen of a jump. `id` is a `HandlerType`, or another number that tables and links use. */
export function registerJump(id: number, jump: Jump): void {
  jumps.set(id, jump);
}

/** Null if no feature has registered this jump. */
export function jumpOf(id: number): Jump | null {
  return jumps.get(id) ?? null;
}
