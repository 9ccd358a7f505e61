/**
 * Gets the errors that callbacks throw. They are caught, so that one broken listener doesn't stop the loop that called
 * it.
 */
type FaultHandler = (error: unknown, where: string) => void;

let handler: FaultHandler = (error, where) => console.error(where, error);

export function reportFault(error: unknown, where: string): void {
  handler(error, where);
}

/** Replaces the handler and returns the previous one, so that a test can collect faults and put it back. */
export function onFault(next: FaultHandler): FaultHandler {
  const previous = handler;
  handler = next;
  return previous;
}
