import { expect } from 'vitest';
import type { CommandClass } from '#core/wire/BaseCmd';
import { GameSocket } from '#core/wire/GameSocket';
import { M_SYSTEM_ERROR } from '#core/wire/messages';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { TestGame } from './TestGame';

export interface Overtaking {
  readonly what: string;
  /** The commands of which only one may reach the server. */
  readonly orders: readonly CommandClass[];
  /** Opens the window while the line is quick. */
  readonly open: (game: TestGame) => unknown;
  /** Gives two orders, the second one before the first is answered. */
  readonly tap: (game: TestGame) => Promise<void>;
}

/** Returns a list to which the id of each command is added that the server refuses from now on. */
export function noteRefusals(): number[] {
  const refused: number[] = [];
  GameSocket.getInstance().addMsgListener(M_SYSTEM_ERROR, ({ cmdId }) => refused.push(cmdId));
  return refused;
}

/** Checks for each case that the second order isn't sent on a slow line, and that the server refuses nothing. */
export async function expectOneOrder(game: TestGame, cases: readonly Overtaking[]): Promise<void> {
  const refused = noteRefusals();
  for (const { what, orders, open, tap } of cases) {
    const sent = () => game.server.sent.filter(({ id }) => orders.some(({ CMD }) => CMD === id)).length;
    PopPanelManager.closeAll();
    game.delay = 0;
    await open(game);
    await game.run(600);
    const before = sent();
    game.delay = 800;
    await tap(game);
    await game.run(2500);
    expect.soft([what, sent() - before]).toEqual([what, 1]);
  }
  expect(refused).toEqual([]);
}
