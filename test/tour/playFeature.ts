import { writeFileSync } from 'node:fs';
import { test } from 'vitest';
import { plainTiles } from '#content/index';
import { Chance } from '#sandbox/game/Chance';
import type { TestGame } from '../game/TestGame';
import { hostileName } from './hostileName';
import { Tourist } from './Tourist';
import type { Visit } from './Visit';
import { Walk } from './Walk';
import { Notes } from './Watch';

/** The options of `npm run tour`, which taps at random after the visits. */
export interface TourOrder {
  /** Each seed leads to other taps. */
  readonly seeds: readonly number[];
  /** How many taps each feature gets for each seed. */
  readonly taps: number;
  readonly hostileNames: boolean;
  /** Where each feature leaves its `TourReport`. */
  readonly reports: string;
}

export interface TourReport {
  readonly taps: number;
  readonly lines: string[];
  readonly reached: string[];
}

const order: TourOrder | null = JSON.parse(process.env.TOUR ?? 'null');

/** Makes the tests of one feature's `visits.ts`. */
export function playFeature(folder: string, visits: readonly Visit[]): void {
  test(`the visits of ${folder}`, async () => {
    const trip = new Trip();
    for (const party of parties(visits)) await trip.visitAll(party);
    for (const seed of order?.seeds ?? []) await trip.walkOn(visits, seed, order?.taps ?? 0);
    trip.end(folder);
  });
}

/** Visits with the same start and commands share a client, since a login takes longer than most of them. */
function parties(visits: readonly Visit[]): Visit[][] {
  const byStart = new Map<string, Visit[]>();
  for (const visit of visits) {
    const key = JSON.stringify([visit.start ?? 'middle', visit.gm]);
    byStart.set(key, [...(byStart.get(key) ?? []), visit]);
  }
  return [...byStart.values()];
}

class Trip {
  private readonly notes = new Notes();
  private readonly failures = new Map<string, string>();
  private taps = 0;
  private seed = 1;

  async visitAll(party: readonly Visit[]): Promise<void> {
    let at = 0;
    await this.travel(
      party[0],
      () => at < party.length,
      async (tourist) => {
        const visit = party[at++];
        tourist.watch.where = () => `visit "${visit.name}"`;
        await tourist.visit(visit);
      },
    );
  }

  async walkOn(visits: readonly Visit[], seed: number, taps: number): Promise<void> {
    this.seed = seed;
    const walk = new Walk(new Chance(seed), seed);
    for (const party of parties(visits)) {
      const end = walk.taps + Math.ceil((taps * party.length) / visits.length);
      // Each seed begins with another visit. Short walks would otherwise all go on from the first one.
      let legs = seed - 1;
      // One leg in four begins in the city, so that the tour also finds the ways by which other features lead to this
      // one.
      const next = () => (++legs % 4 ? party[(legs - 1 - Math.floor(legs / 4)) % party.length] : undefined);
      await this.travel(
        party[0],
        () => walk.taps < end,
        (tourist) => walk.leg(tourist, next()),
      );
    }
    this.taps += walk.taps;
  }

  end(folder: string): void {
    if (order) {
      // A sheet is drawn as a whole, with frames that this feature never shows. Only tiles that were shown are listed.
      const seen = [...plainTiles].filter((name) => !name.includes('_json.') || this.notes.pictures.has(name));
      for (const name of seen) this.notes.lines.add(`plain tile: ${name}`);
      const report: TourReport = { taps: this.taps, lines: [...this.notes.lines], reached: [...this.notes.reached] };
      writeFileSync(`${order.reports}/${folder.replaceAll('/', '-')}.json`, JSON.stringify(report));
    }
    if (!this.failures.size) return;
    const lines = [...this.failures].map(([what, where]) => `- ${what}\n    ${where}`);
    const error = new Error([folder, ...lines].join('\n'));
    // The stack says where the tour noticed the failure, which is of no help.
    error.stack = '';
    throw error;
  }

  /**
   * Plays parts of the tour ("legs"), each of which begins in the city. If a player can't get back there, a new one
   * takes over.
   */
  private async travel(start: Visit, goesOn: () => boolean, leg: (tourist: Tourist) => Promise<void>): Promise<void> {
    while (goesOn()) {
      const tourist = await Tourist.enter(start, this.notes, order?.hostileNames ? renameRivals : undefined);
      const { watch, game } = tourist;
      game.rollAnew(this.seed);
      do await leg(tourist).catch((error) => watch.fail(String(error)));
      while (goesOn() && !tourist.isSpent && (await tourist.goHome()));
      // `npm run tour` also looks for a way out of the last window. Otherwise the player logs out with it open, as may
      // happen.
      if (order) await tourist.goHome();
      watch.where = () => 'on logging out';
      await tourist.leave();
      for (const [what, where] of watch.failures) if (!this.failures.has(what)) this.failures.set(what, where);
    }
  }
}

function renameRivals(game: TestGame): void {
  for (const [i, rival] of game.server.world.rivals.entries()) rival.name = hostileName(i);
}
