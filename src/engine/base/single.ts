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

/** Forgets every instance, so that the next test begins with a new client in the same process. */
export function forgetSingles(): void {
  singles.clear();
}
