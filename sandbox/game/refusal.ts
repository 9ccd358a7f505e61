/**
 * The reasons for a refusal that many features share, as ids of texts. For its own reasons, a feature has its own
 * texts, without "{0}".
 */
export const Refused = {
  NOT_POSSIBLE: 910001,
  NO_GOLD: 910002,
  NO_RESOURCES: 910003,
  NO_ITEMS: 910004,
  UNUSABLE: 910005,
  AT_TOP: 910006,
  BUSY: 910007,
  NOT_MET: 910008,
  CLAIMED: 910009,
  TOO_EARLY: 910010,
  GONE: 910011,
  NO_RIGHT: 910012,
  LEVEL: 51011,
  NO_MORE_TODAY: 14100,
} as const;

/** Thrown to refuse a command, from any depth. The client is told why. */
export class Refusal extends Error {
  constructor(readonly textId: number) {
    super(`refused with text ${textId}`);
  }
}

export function refuse(textId: number = Refused.NOT_POSSIBLE): never {
  throw new Refusal(textId);
}

/** Refuses unless the thing is there or the condition holds: `const hero = need(heroes.get(id), Refused.GONE)`. */
export function need<T>(value: T, textId?: number): NonNullable<Exclude<T, false>> {
  return (value || refuse(textId)) as NonNullable<Exclude<T, false>>;
}
