let last = 0;

/** A number that no other object of this run has; registries use it as a key. */
export function nextHashCode(): number {
  return ++last;
}
