/** Numbers, wherever a parameter is one, and texts. */
export type JumpParams = readonly (number | string)[];

/** Opens a screen; `itemId` is the item that the player is looking for, if any. */
type Jump = (params: JumpParams, itemId?: number) => void;

const jumps = new Map<number, Jump>();

/** Says where a jump leads: one of `HandlerType`, or any other number that tables and links use. */
export function registerJump(id: number, jump: Jump): void {
  jumps.set(id, jump);
}

/** Null when the screen isn't part of this client. */
export function jumpOf(id: number): Jump | null {
  return jumps.get(id) ?? null;
}
