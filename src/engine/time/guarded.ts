import { reportFault } from '../base/fault';

/** Any function; whoever stores one with its arguments has checked that they fit. */
export interface Callback {
  apply(owner: unknown, args: readonly unknown[]): unknown;
}

/** Runs a callback whose fault is its own: whoever waits behind it still gets its turn. */
export function guarded(callback: Callback, owner: unknown, args: readonly unknown[], where: string): void {
  try {
    callback.apply(owner, args);
  } catch (error) {
    reportFault(error, where);
  }
}
