type Test<T, Extras extends unknown[]> = (element: T, ...extras: Extras) => boolean;

/** Functions for lists that use a test function. The extra arguments are passed to each call of it. */
export class ArrayUtls {
  /** Replaces the first matching element by each new one. New elements without a match are added at the end. */
  static update<T, Extras extends unknown[]>(
    list: T[],
    elements: readonly T[],
    same: (old: T, element: T, ...extras: Extras) => boolean,
    ...extras: Extras
  ): void {
    for (const element of elements) {
      const index = list.findIndex((old) => same(old, element, ...extras));
      if (index < 0) list.push(element);
      else list[index] = element;
    }
  }

  /** Removes all elements that pass the test. */
  static delete<T, Extras extends unknown[]>(list: T[], test: Test<T, Extras>, ...extras: Extras): void {
    for (let i = list.length - 1; i >= 0; i--) if (test(list[i] as T, ...extras)) list.splice(i, 1);
  }

  static sum<T, Extras extends unknown[]>(
    list: readonly T[],
    value: (element: T, ...extras: Extras) => number,
    ...extras: Extras
  ): number {
    return list.reduce((total, element) => total + value(element, ...extras), 0);
  }

  /** All elements that pass the test, in a new list. */
  static findList<T, Extras extends unknown[]>(list: readonly T[], test: Test<T, Extras>, ...extras: Extras): T[] {
    return list.filter((element) => test(element, ...extras));
  }

  /** The first element that passes the test, or null. */
  static findItem<T, Extras extends unknown[]>(list: readonly T[], test: Test<T, Extras>, ...extras: Extras): T | null {
    return list.find((element) => test(element, ...extras)) ?? null;
  }

  /**
   * Sorts the list itself. The test tells whether the second of two elements has to come first. The order of equal
   * elements may change.
   */
  static sort<T, Extras extends unknown[]>(
    list: T[],
    exchange: (first: T, second: T, ...extras: Extras) => boolean,
    ...extras: Extras
  ): void {
    for (let i = 0; i < list.length; i++) {
      for (let j = i + 1; j < list.length; j++) {
        const [first, second] = [list[i] as T, list[j] as T];
        if (exchange(first, second, ...extras)) [list[i], list[j]] = [second, first];
      }
    }
  }
}
