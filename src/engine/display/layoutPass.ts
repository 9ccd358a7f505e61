/** Something that arranges its children, once before the next frame however often it was asked to. */
export interface Arranged {
  arrange(): void;
}

/** More rounds than this mean that two layouts answer each other for ever. */
const MOST_ROUNDS = 20;

let waiting = new Set<Arranged>();

export function requestArrange(object: Arranged): void {
  waiting.add(object);
}

/** Called by the engine just before it draws. */
export function arrangeAll(): void {
  for (let round = 0; waiting.size && round < MOST_ROUNDS; round++) {
    const now = waiting;
    waiting = new Set();
    for (const object of now) object.arrange();
  }
}
