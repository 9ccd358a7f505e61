const singles = new Map<unknown, unknown>();

/** Returns the only instance of a class, and creates it at the first call. All `getInstance()` methods use this. */
export function single<T>(Class: new () => T): T {
  let instance = singles.get(Class) as T | undefined;
  if (!instance) {
    instance = new Class();
    singles.set(Class, instance);
  }
  return instance;
}

/** Whether an object was created by `single`. */
export function isSingle(value: object): boolean {
  return singles.get(value.constructor) === value;
}

/**
 * Returns an object that stands for the only instance of a class, so that code can write `Name.field`. The instance is
 * created at the first use, so a module can export the object while it is being loaded.
 */
export function shared<T extends object>(Class: new () => T): T {
  return new Proxy({} as T, {
    get: (_, name) => Reflect.get(single(Class), name),
    set: (_, name, value) => Reflect.set(single(Class), name, value),
    // Tests need these two, to compare the object and to spy on it.
    getOwnPropertyDescriptor: (_, name) => Reflect.getOwnPropertyDescriptor(single(Class), name),
    defineProperty: (_, name, property) => Reflect.defineProperty(single(Class), name, property),
  });
}

/** Drops all instances, so that the next test begins with a new client. */
export function forgetSingles(): void {
  singles.clear();
}

/** All instances that exist. Tests use this. */
export function allSingles(): object[] {
  return [...singles.values()] as object[];
}
