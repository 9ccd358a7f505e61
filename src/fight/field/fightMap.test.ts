/*
 * Plays whole battles in a test client, from the server's message to the end of the fight, and
 * checks what the player sees and what remains. Most tests start with begin, which waits for the
 * squads, and let time pass with watchUntil or game.run. The state is read from the FightManager,
 * which the helpers ask anew on each call, and from the texts on the screen.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ResourceManager } from '#engine/res/ResourceManager';
import { tutorial } from '#guide/tutorial/tutorial';
import { liveFight, makeBattle } from '#sandbox/game/battle/makeBattle';
import { quickFight, richFight, SHOW_FIGHT } from '#sandbox/game/battle/showFights';
import { sideOfRows } from '#sandbox/game/battle/sides';
import { countHeld } from '#test/game/countHeld';
import { fetchContent } from '#test/game/network';
import { answer, intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { FightType } from '../data/enums';
import { FightManager } from '../data/FightManager';
import { registerFightMode } from '../data/fightModes';
import { M_CITY_ATTACK } from '../data/messages';
import { FightMap } from './FightMap';
import { Livething } from './Livething';

const fights = () => FightManager.getInstance();
const units = () => [...fights().livethingDic.values()];

/**
 * Returns a spy that is called at the first PLAY_END after the squads have appeared. It is
 * attached only then, because the FightMap is looked up on the screen.
 */
async function begin(game: TestGame, outcome = quickFight(game.server), type = SHOW_FIGHT) {
  game.server.send(M_CITY_ATTACK, liveFight(outcome, type));
  await game.until(() => units().length, 'the squads');
  const ends = vi.fn();
  game.find(FightMap)?.once(FightMap.PLAY_END, ends);
  return ends;
}

/**
 * Runs the fight at triple rate and asks the question before each second of game time, so a
 * condition that already holds costs no time. After 201 seconds without success it throws, so that
 * a fight that hangs is reported with a clear message.
 */
async function watchUntil(game: TestGame, question: () => unknown) {
  fights().rate = 3;
  for (let seconds = 0; !question(); seconds++) {
    if (seconds > 200) throw new Error('the fight hangs');
    await game.run(1000);
  }
}

test('a fight with helps and substitutes is played to the troops that the server has left', async () => {
  const game = await enterWorld();
  const outcome = richFight(game.server);
  const ends = await begin(game, outcome);
  const fight = fights().gfightVo;
  expect(game.texts()).toEqual(expect.arrayContaining(['关羽', '曹操']));
  const entered = new Set<number>();
  await watchUntil(game, () => {
    // The ids are gathered every second, so that a unit counts even if it has left the field
    // before the end.
    for (const id of fights().livethingDic.keys()) entered.add(id);
    return ends.mock.calls.length;
  });
  const fighters = [...outcome.attackers.fighters, ...outcome.defenders.fighters];
  expect(fighters.map(({ id }) => fight?.getLivethingVo(id)?.hp)).toEqual(fighters.map(({ troops }) => troops));
  expect(entered.size).toBeGreaterThan(12);
  expect(game.find(Livething)).toBeNull();
});

test('a story after a skipped fight is told beside the troops that the server has left', async () => {
  const ENDS_WITH_STORY = 6 as number as FightType;
  // The story is announced for the end alone, and its callback is never called, so the fight stays
  // at this point while the bars are read.
  registerFightMode(ENDS_WITH_STORY, { tellStory: (_, moment) => moment === 'end' });
  const game = await enterWorld();
  const army = (heroId: number, level: number) => sideOfRows(game.server, [{ heroId, level }]);
  // The attacker of level 5 is meant to lose against level 20, so that the substitute of level 60
  // has to decide the battle.
  const outcome = makeBattle({ ...army(9001, 5), substitutes: army(2002, 60).fighters }, army(9002, 20), 1);
  await begin(game, outcome, ENDS_WITH_STORY);
  await game.run(2500);
  await game.tap('跳过');
  await game.run(100);
  const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
  // Each side's text is the sum over its fighters: 300 of 500 and 0 of 400 troops would give
  // "300/900".
  const bars = [outcome.attackers, outcome.defenders].map(
    ({ fighters }) => `${sum(fighters.map(({ troops }) => troops))}/${sum(fighters.map(({ maxTroops }) => maxTroops))}`,
  );
  expect(game.texts()).toEqual(expect.arrayContaining(bars));
  // Only the substitute is left, and he hadn't entered the field before the skip.
  expect(units().filter(({ vo }) => vo?.hp)).toHaveLength(1);
});

test('a series goes on by itself, until one of its fights is skipped', async () => {
  const game = await enterWorld();
  game.server.gm('fight series');
  await game.until(() => units().length, 'the squads');
  const ends = vi.fn();
  game.find(FightMap)?.once(FightMap.PLAY_END, ends);
  // fightNum counts from 0, so this waits for the squads of the second fight. The listener from
  // the first one is still attached, which shows that no PLAY_END was sent in between.
  await watchUntil(game, () => fights().fightNum === 1 && units().length);
  expect(ends).not.toHaveBeenCalled();
  await game.tap('跳过');
  // The end carries the fight that was skipped, and fightNum stays at 1, so the series doesn't go
  // on to another fight.
  expect(ends.mock.calls[0][0].data).toBe(fights().fightVoArray[1]);
  expect(fights().fightNum).toBe(1);
});

test('a story holds the first blow and the end back, and a mode may forbid skipping', async () => {
  const STORIED = 4 as number as FightType;
  const told: [moment: string, goOn: () => void][] = [];
  // push returns the new length, which is above 0, so the mode reports a story at both moments.
  // The callbacks are kept, and the test decides when the fight goes on.
  registerFightMode(STORIED, { canSkip: () => false, tellStory: (_, moment, goOn) => told.push([moment, goOn]) > 0 });
  const game = await enterWorld();
  const ends = await begin(game, quickFight(game.server), STORIED);
  const first = fights().gfightVo?.nextProcessActionVo;
  await game.run(4000);
  await game.tap('跳过');
  expect(game.texts().filter((text) => text === '本场战斗不可跳过')).toHaveLength(2);
  // Neither four seconds nor the tap on the skip button may move the fight past its first record
  // while the story is being told.
  expect(fights().gfightVo?.nextProcessActionVo).toBe(first);
  told[0][1]();
  await watchUntil(game, () => told.length > 1);
  expect(told.map(([moment]) => moment)).toEqual(['begin', 'end']);
  expect(ends).not.toHaveBeenCalled();
  told[1][1]();
  expect(ends).toHaveBeenCalledOnce();
});

test('the fight begins although its pictures fail, and the speed button goes round', async () => {
  const game = await enterWorld();
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  onTestFinished(() => warn.mockRestore());
  // Only the addresses of the map and the bodies fail; everything else is still loaded, so the
  // screen itself can be built.
  ResourceManager.getInstance().setFetch((url) =>
    /fightMap|body\//.test(url) ? Promise.resolve(new Response('', { status: 404 })) : fetchContent(url),
  );
  await begin(game);
  await game.tap('1倍速');
  expect(fights().rate).toBe(2);
  expect(game.texts()).toContain('2倍速');
});

test('the prelude brings the sides on and off as the tutorial goes', async () => {
  const game = await enterWorld();
  let step = 2;
  // Replaces the tutorial by a single counter. A question about a step is answered with yes only
  // for the current one, and dialogues end at once, so that no taps are needed.
  answer(tutorial, {
    checkIsInGuide: (stage, asked) => stage === 'PRELUDE' && asked === step,
    recordNextGuideStep: () => void step++,
    showGuideDialogue: (onEnd) => onEnd?.(),
  });
  const goTo = (next: number) => {
    step = next;
    GameDispatcher.send(EventName.DO_NEXT_GUIDE);
  };
  // Lists the sides that have at least one visible unit, true for the attackers. Hidden units stay
  // in the dictionary and are left out here.
  const sidesSeen = () => [...new Set(units().flatMap(({ visible, vo }) => (visible ? [vo?.isAttacker] : [])))];
  await begin(game, quickFight(game.server, false), FightType.GUIDE_BATTLE);
  await game.run(2000);
  expect([sidesSeen(), fights().rate, game.texts().includes('2倍速')]).toEqual([[false], 2, false]);
  goTo(5);
  expect(sidesSeen()).toEqual([true, false]);
  // No event is sent this time. The step becomes 7 only when the fight itself calls
  // recordNextGuideStep, so waiting for 7 proves that it reports its progress.
  step = 6;
  await watchUntil(game, () => step === 7);
  expect(sidesSeen()).toEqual([true]);
  goTo(8);
  expect(sidesSeen()).toEqual([]);
  // This has to be in place before step 11, which sends the event at once.
  const exits = intercept(EventName.EXIT_FIGHT);
  goTo(11);
  // The prelude's battle counts as won, since the city wouldn't be shown otherwise.
  expect(exits).toEqual([[EventName.EXIT_FIGHT, true]]);
  expect([game.find(FightMap), fights().isFight]).toEqual([null, false]);
});

// The first two battles fill pools such as that of the troopers, so they give the measure instead
// of an empty client. If each battle left one object behind, the 18 that follow would exceed it by
// 18.
test('twenty battles leave no more behind than two', async () => {
  const game = await enterWorld();
  const held = countHeld(game);
  const battles = async (count: number) => {
    for (let i = 0; i < count; i++) {
      game.server.gm('fight quick');
      await game.until(() => units().length, 'the squads');
      fights().rate = 3;
      await game.run(2200);
      GameDispatcher.send(EventName.RESET_FIGHT_MAP);
      // Gives whatever is still running after the reset time to end before the count.
      await game.run(3000);
    }
    return held();
  };
  const afterTwo = await battles(2);
  const afterTwenty = await battles(18);
  for (const kind of ['objects', 'listeners', 'waiting'] as const) {
    expect(afterTwenty[kind], kind).toBeLessThanOrEqual(afterTwo[kind]);
  }
});
