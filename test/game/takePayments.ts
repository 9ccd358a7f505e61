import { onTestFinished } from 'vitest';
import type { PayRecord } from '#boot/host/WebInterfaceUtil';
import type { TestGame } from './TestGame';

/** Plays the platform until the test ends: notes what the player is asked to pay, and pays unless he cancels. */
export function takePayments(game: TestGame, { cancel = false } = {}): PayRecord[] {
  const asked: PayRecord[] = [];
  globalThis.sdkRecharge = (record) => {
    asked.push(record);
    if (!cancel) game.server.world.till?.pay(record.orderId);
  };
  onTestFinished(() => void Reflect.deleteProperty(globalThis, 'sdkRecharge'));
  return asked;
}
