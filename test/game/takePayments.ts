import { onTestFinished } from 'vitest';
import type { PayRecord } from '#boot/host/WebInterfaceUtil';
import { PayReturn } from '#sandbox/game/payReturn/PayReturn';
import type { TestGame } from './TestGame';

/**
 * Plays the platform until the test ends: notes what the player is asked to pay, and pays unless he cancels. Nothing
 * is paid back, so that he gets what the good itself brings.
 */
export function takePayments(game: TestGame, { cancel = false } = {}): PayRecord[] {
  const asked: PayRecord[] = [];
  game.server.state(PayReturn).leftGold = 0;
  globalThis.sdkRecharge = (record) => {
    asked.push(record);
    if (!cancel) game.server.world.till?.pay(record.orderId);
  };
  onTestFinished(() => void Reflect.deleteProperty(globalThis, 'sdkRecharge'));
  return asked;
}
