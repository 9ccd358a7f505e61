import { onTestFinished } from 'vitest';
import { onFault } from '#engine/base/fault';

/**
 * Returns the list of faults that the client reports until the test ends. They aren't printed. Call it in a test or in
 * a `beforeEach`.
 */
export function collectFaults(): unknown[] {
  const faults: unknown[] = [];
  const before = onFault((error) => faults.push(error));
  onTestFinished(() => void onFault(before));
  return faults;
}
