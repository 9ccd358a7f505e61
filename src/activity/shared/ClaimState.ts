/** Where a reward stands. Servers number these differently: each feature maps its own numbers by `claimStateOf`. */
export const ClaimState = { LOCKED: 1, READY: 2, TAKEN: 3 } as const;
export type ClaimState = (typeof ClaimState)[keyof typeof ClaimState];

/** A feature's own numbers for the three. */
export type ClaimCodes = readonly [locked: number, ready: number, taken: number];

export function claimStateOf(code: number, [, ready, taken]: ClaimCodes): ClaimState {
  if (code === ready) return ClaimState.READY;
  return code === taken ? ClaimState.TAKEN : ClaimState.LOCKED;
}

const PLACES = { [ClaimState.READY]: -1, [ClaimState.LOCKED]: 0, [ClaimState.TAKEN]: 1 };

/** The key that lists are sorted by: what can be claimed comes first, and what has been comes last. */
export const claimOrder = (state: ClaimState): number => PLACES[state];
