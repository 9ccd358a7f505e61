/** The same promise, whose failure is no fault of the program when nobody listens to it. */
export function ignorable<T>(promise: Promise<T>): Promise<T> {
  promise.catch(() => {});
  return promise;
}
