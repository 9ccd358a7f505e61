/** The states of a reward. Servers use other numbers in many features; `claimStateOf` translates them. */
export const ClaimState = { LOCKED: 1, READY: 2, TAKEN: 3 } as const;
export type ClaimState = (typeof ClaimState)[keyof typeof ClaimState];

/** The numbers that a feature's messages use for the three states. */
export type ClaimCodes = readonly [locked: number, ready: number, taken: number];

export function claimStateOf(code: number, [, ready, taken]: ClaimCodes): ClaimState {
  if (code === ready) return ClaimState.READY;
  return code === taken ? ClaimState.TAKEN : ClaimState.LOCKED;
}

const PLACES = { [ClaimState.READY]: -1, [ClaimState.LOCKED]: 0, [ClaimState.TAKEN]: 1 };

/** Sorts a list by state: rewards that can be claimed come first, claimed ones last. */
export const claimOrder = (state: ClaimState): number => PLACES[state];
