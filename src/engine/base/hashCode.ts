let last = 0;

/** Returns a number that no other object has. It is used as a key. */
export function nextHashCode(): number {
  return ++last;
}
