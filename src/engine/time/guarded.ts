import { reportFault } from '../base/fault';

/** Any function that is stored with its arguments. The types of the arguments have to be checked before that. */
export interface Callback {
  apply(owner: unknown, args: readonly unknown[]): unknown;
}

/** Runs a callback and catches its errors, so that the next callbacks still run. */
export function guarded(callback: Callback, owner: unknown, args: readonly unknown[], where: string): void {
  try {
    callback.apply(owner, args);
  } catch (error) {
    reportFault(error, where);
  }
}
