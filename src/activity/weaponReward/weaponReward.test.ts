/*
 * Plays through the board in a running game with a sandbox server: finishing the tasks of a
 * column, claiming them, and then claiming the two boxes that this opens. It taps the real cells
 * and boxes and checks the manager's state after each stage. The order matters, since each part
 * builds on the state that the one before it left.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { reportDeed } from '#sandbox/game/deeds';
import { enterWorld } from '#test/game/startClient';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { GodWeaponRewardManager } from './GodWeaponRewardManager';
import { GodWeaponRewardView } from './GodWeaponRewardView';
import { C_GODWEAPON_REWARD_GET_TASK_AWARD, TaskState } from './messages';

const GO_ON = '点击任意处继续';
const board = () => GodWeaponRewardManager.getInstance();
/** The ids of the tasks in the board's first column. */
const COLUMN = [1, 5, 9];
/**
 * An index in gBoxes, not a line's id. The three rows have ids 1 to 3 and take indexes 0 to 2, so
 * the first column, id 4, is at 3.
 */
const COLUMN_BOX = 3;

test('a column of tasks that is done opens its box, and the first of the large ones', async () => {
  const game = await enterWorld({ start: 'late', gm: true });
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.GOD_WEAPON_REWARD);
  await game.run(1000);
  const page = game.find(GodWeaponRewardView) as GodWeaponRewardView;
  const stateOf = (id: number) => board().getTaskVo(id).state;
  const goOn = async () => {
    await game.tap(GO_ON);
    await game.run(600);
  };
  // Index 3 holds task 4, which hasn't opened: its state is 0, and the tap may only bring up the
  // message.
  await game.tap(page.gCells[3]);
  await game.run(300);
  expect([stateOf(4), game.texts().includes('任务尚未开启或已经完成')]).toEqual([0, true]);

  // After these four steps, all three tasks of the column have to be DONE.
  reportDeed(game.server, 'strengthenEquip', { count: 3 });
  reportDeed(game.server, 'summon');
  reportDeed(game.server, 'draw', { of: OPERATE_ACTIVITY_TYPE.GOD_WEAPON_TREASURE });
  game.server.gm('add prop 110017 1');
  await game.run(600);
  await goOn();
  expect([COLUMN.map(stateOf), board().isCanGet()]).toEqual([COLUMN.map(() => TaskState.DONE), true]);
  for (const id of COLUMN) {
    await game.tap(page.gCells[id - 1]);
    await game.run(600);
    await goOn();
  }
  // Claiming the tasks finishes exactly one line, the column.
  expect([COLUMN.map(stateOf), board().totalLineNum]).toEqual([COLUMN.map(() => TaskState.CLAIMED), 1]);
  // This cell is already claimed, so the tap must not add a fourth request to the three that were
  // sent.
  await game.tap(page.gCells[0]);
  expect(game.server.sentOf(C_GODWEAPON_REWARD_GET_TASK_AWARD)).toHaveLength(COLUMN.length);

  for (const box of [page.gBoxes[COLUMN_BOX], page.gStages.gPoints[0]]) {
    // Still true in the second round, because the large box is waiting after the line's box has
    // been claimed.
    expect(board().isCanGet()).toBe(true);
    await game.tap(box);
    await game.run(400);
    await game.tap('领取');
    await game.run(600);
    await goOn();
  }
  expect(board().isCanGet()).toBe(false);
});
