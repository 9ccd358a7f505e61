/*
 * Checks in which order the queue starts the records of a fight, and that it reaches the end
 * whatever the players do. queueOf builds a fight of one process and replaces the players of its
 * types, so that each start is noted before the given player runs.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { TestGame } from '#test/game/TestGame';
import { ACTION_VOS } from '../data/actionVos';
import { FightActionType } from '../data/enums';
import { FightProcessVo } from '../data/FightProcessVo';
import { FightVo } from '../data/FightVo';
import { ActionQueue } from './ActionQueue';
import { type PlayAction, playActionOf, registerFightAction } from './fightActions';

const { SKILL, HELP, ATTR } = FightActionType;

function queueOf(types: FightActionType[], players: Partial<Record<FightActionType, PlayAction>>) {
  const game = new TestGame();
  const fight = new FightVo();
  const process = new FightProcessVo(fight, 1);
  for (const type of types) process.actions.push(new ACTION_VOS[type](fight, type));
  fight.process.push(process);
  const started: FightActionType[] = [];
  for (const type of new Set(types)) {
    const before = playActionOf(type);
    // The players are shared by the whole module, so the former one is put back for the tests that
    // follow.
    onTestFinished(() => registerFightAction(type, before));
    registerFightAction(type, (vo, release) => {
      started.push(type);
      if (players[type]) players[type](vo, release);
      else release();
    });
  }
  const ended = vi.fn();
  return { game, started, ended, queue: new ActionQueue(fight, () => {}, ended) };
}

test('a help is under way before its blow, and the two together let only one record go', () => {
  const releases: (() => void)[] = [];
  const hold: PlayAction = (_, release) => releases.push(release);
  const { queue, started } = queueOf([SKILL, HELP, ATTR, ATTR], { [SKILL]: hold, [HELP]: hold, [ATTR]: hold });
  queue.advance();
  expect(started).toEqual([SKILL, HELP]);
  // The skill started first, so its release is at index 0 and the help's at 1. The skill's is
  // called twice, and the second ATTR still has to wait for the first, which never releases.
  for (const release of [releases[1], releases[0], releases[0]]) release();
  expect(started).toEqual([SKILL, HELP, ATTR]);
});

test('neither a help without a blow, nor an action that throws, nor thousands that end at once hang the fight', () => {
  // The help never releases and the skill throws. The 5000 that release during their own call
  // would overflow the stack if each started the next one recursively.
  const types = [HELP, SKILL, ...Array<FightActionType>(5000).fill(ATTR)];
  const broken = () => {
    throw new Error('broken');
  };
  const { game, queue, started, ended } = queueOf(types, { [HELP]: () => {}, [SKILL]: broken });
  for (let frame = 0; frame < 60; frame++) queue.advance();
  expect([started.length, ended.mock.calls.length, game.faults.splice(0).length]).toEqual([types.length, 1, 1]);
});
