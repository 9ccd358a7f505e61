/** Returns the same promise. If it fails and no code handles that, the browser doesn't report an error. */
export function ignorable<T>(promise: Promise<T>): Promise<T> {
  promise.catch(() => {});
  return promise;
}
