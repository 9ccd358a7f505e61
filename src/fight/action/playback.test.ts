/*
 * Plays whole battles in a running test game to check the fight actions together rather than one
 * by one. `begin` sends an outcome as the server's message, waits for the squads and hands back
 * the running fight. One test follows a battle to its end and compares troops, and the other
 * breaks battles off and counts what stays behind.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { liveFight, type Outcome } from '#sandbox/game/battle/makeBattle';
import { crowdedFight, richFight, SHOW_FIGHT } from '#sandbox/game/battle/showFights';
import { countHeld } from '#test/game/countHeld';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { FightManager } from '../data/FightManager';
import type { FightVo } from '../data/FightVo';
import { M_CITY_ATTACK } from '../data/messages';
import { FightLayerManager } from '../field/FightLayerManager';
import { BaseFightAction } from './BaseFightAction';

const fights = () => FightManager.getInstance();

async function begin(game: TestGame, outcome: Outcome, rate: number): Promise<FightVo> {
  game.server.send(M_CITY_ATTACK, liveFight(outcome, SHOW_FIGHT));
  await game.until(() => fights().livethingDic.size, 'the squads');
  // The rate is set only once the squads are there.
  fights().rate = rate;
  return fights().gfightVo as FightVo;
}

test.each([
  [2, 1],
  [3, 2],
  [4, 3],
  [5, 3],
])(
  'the battle of seed %i at speed %i never stalls, and shows the troops that the server has left',
  async (seed, rate) => {
    const game = await enterWorld();
    const outcome = richFight(game.server, seed);
    const fight = await begin(game, outcome, rate);
    // Attackers come before defenders here and in `lastSeen`, so the two lists compare position by
    // position.
    const fighters = [...outcome.attackers.fighters, ...outcome.defenders.fighters];
    let lastSeen: unknown;
    let stalled = 0;
    while (fights().livethingDic.size) {
      const next = fight.nextProcessActionVo;
      // The troops are read while the fight is still running. At its end they are corrected, which would hide a
      // mistake.
      lastSeen = fighters.map(({ id }) => fight.getLivethingVo(id)?.hp);
      await game.run(100);
      // Counts time at the fight's own speed. At rate 3 a run of 100 adds 300, so the 27th run in
      // a row without a new record reaches 8100 and throws.
      stalled = next === fight.nextProcessActionVo ? stalled + 100 * rate : 0;
      if (stalled > 8000) throw new Error('the fight hangs');
    }
    expect(lastSeen).toEqual(fighters.map(({ troops }) => troops));
  },
  120_000,
);

test('twenty battles that are broken off in full swing leave no more behind than two', async () => {
  const game = await enterWorld();
  // The stand-in's time is stopped, since objects for its later news would be counted too.
  game.server.tick = () => {};
  const held = countHeld(game);
  const battles = async (count: number) => {
    for (let i = 0; i < count; i++) {
      await begin(game, i % 2 ? crowdedFight(game.server) : richFight(game.server), 3);
      await game.run(i % 2 ? 2300 : 4000);
      // Makes sure that the reset really interrupts actions; otherwise the test would prove
      // nothing.
      expect(BaseFightAction.underWay.size).toBeGreaterThan(0);
      GameDispatcher.send(EventName.RESET_FIGHT_MAP);
      const { effectLayer, flyTextLayer, bannerLayer } = FightLayerManager;
      // No time has run since the event, so the reset itself must have emptied the layers.
      expect([effectLayer, flyTextLayer, bannerLayer].map(({ children }) => children.length)).toEqual([0, 0, 0]);
      await game.run(3000);
    }
    return held();
  };
  // Two battles are one rich and one crowded fight, so whatever either kind keeps for good is
  // already in this count.
  const afterTwo = await battles(2);
  const afterTwenty = await battles(18);
  for (const kind of ['objects', 'listeners', 'waiting'] as const) {
    expect(afterTwenty[kind], kind).toBeLessThanOrEqual(afterTwo[kind]);
  }
});
