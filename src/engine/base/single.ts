const singles = new Map<unknown, unknown>();

/** The one instance of a class, made on first use. All `getInstance()` go through here. */
export function single<T>(Class: new () => T): T {
  let instance = singles.get(Class) as T | undefined;
  if (!instance) {
    instance = new Class();
    singles.set(Class, instance);
  }
  return instance;
}

/** Whether this is the one instance of its class. */
export function isSingle(value: object): boolean {
  return singles.get(value.constructor) === value;
}

/**
 * The one instance of a class under a name of its own, for state that everybody reads as `Name.field`. It may be
 * exported as a module loads, since nothing is made before the first use.
 */
export function shared<T extends object>(Class: new () => T): T {
  return new Proxy({} as T, {
    get: (_, name) => Reflect.get(single(Class), name),
    set: (_, name, value) => Reflect.set(single(Class), name, value),
    // So that tests can compare it and spy on it.
    getOwnPropertyDescriptor: (_, name) => Reflect.getOwnPropertyDescriptor(single(Class), name),
    defineProperty: (_, name, property) => Reflect.defineProperty(single(Class), name, property),
  });
}

/** Forgets every instance, so that the next test begins with a new client in the same process. */
export function forgetSingles(): void {
  singles.clear();
}

/** Every instance that has been made, for tests that look into all of them. */
export function allSingles(): object[] {
  return [...singles.values()] as object[];
}
