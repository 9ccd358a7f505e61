// Plays on a slow line, as impatiently as players are.

import { expect } from 'vitest';
import type { CommandClass } from '#core/wire/BaseCmd';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { FightController } from '#fight/control/FightController';
import { playStep } from '../tour/playStep';
import type { Step } from '../tour/Visit';
import { noteRefusals } from './expectOneOrder';
import type { TestGame } from './TestGame';

export interface Haste {
  /** Commands that the stand-in carries out first. */
  readonly gm?: readonly string[];
  /** Leads to the window while the line is quick. */
  readonly open: readonly Step[];
  /** The second tap comes before the first answer. */
  readonly taps: readonly Step[];
  /** The orders that have to reach the server. Commands that are no orders count only if they are in this list. */
  readonly sent: readonly string[];
  /** What the player reads in the end, such as the question that he is asked anew. */
  readonly says?: string;
}

/** Milliseconds until an answer comes. */
const DELAY = 3000;
/** Lets the first answer come before the next tap. */
export const ANSWERED: Step = { wait: DELAY };

const files = import.meta.glob<Record<string, unknown>>('/src/**/*essages.ts', { eager: true });
const commands = new Map(
  Object.values(files)
    .flatMap((file) => Object.entries(file))
    .filter((entry): entry is [string, CommandClass] => typeof entry[1] === 'function' && 'CMD' in entry[1])
    .map(([name, Class]) => [Class.CMD, { name, isOrder: !(Class.prototype instanceof SteadyCmd) }]),
);

async function play(game: TestGame, steps: readonly Step[]): Promise<void> {
  for (const step of steps) await playStep(step, (time) => game.run(time));
}

/** Checks for each case that only the orders in `sent` reach the server, and that the server refuses none. */
export async function playHastily(game: TestGame, cases: Readonly<Record<string, Haste>>): Promise<void> {
  const refused = noteRefusals();
  for (const [name, { gm = [], open, taps, sent, says = '' }] of Object.entries(cases)) {
    for (const command of gm) game.server.gm(command);
    await play(game, open);
    game.server.sent.length = 0;
    game.delay = DELAY;
    await play(game, taps);
    await game.run(DELAY);
    game.delay = 0;
    await game.run(1000);
    const orders = game.server.sent.flatMap(({ id }) => {
      const command = commands.get(id);
      return command && (command.isOrder || sent.includes(command.name)) ? command.name : [];
    });
    const texts = game.texts().join();
    expect.soft([name, orders, texts.includes(says) ? says : texts]).toEqual([name, sent, says]);
    FightController.getInstance().fightEnd();
    await play(game, [{ clear: true }]);
  }
  expect(refused).toEqual([]);
}
