import { onTestFinished } from 'vitest';
import { onFault } from '#engine/base/fault';

/** What the client reports from now until the test ends, in place of the console. Goes into a test or a `beforeEach`. */
export function collectFaults(): unknown[] {
  const faults: unknown[] = [];
  const before = onFault((error) => faults.push(error));
  onTestFinished(() => void onFault(before));
  return faults;
}
