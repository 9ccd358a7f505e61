/*
 * Checks which way ModelConst turns a model, and how a Model on the stage shows its clips and
 * reports key frames. Each test starts with a new TestGame and one row stored under two ids, 7 and
 * 8005, of which 8005 is a model with clips for only three actions.
 */
import { beforeEach, expect, test } from 'vitest';
import type { Sprite } from '#engine/display/Sprite';
import { TestGame } from '#test/game/TestGame';
import { Model } from './Model';
import { ModelAction } from './ModelAction';
import { ModelConst } from './ModelConst';
import { ModelDir } from './ModelDir';
import { ModelManager } from './ModelManager';
import type { ModelMoiveClip } from './ModelMoiveClip';

const { RIGHT, RIGHT_DOWN, DOWN, LEFT, LEFT_DOWN, UP } = ModelDir;

let game: TestGame;
beforeEach(() => {
  game = new TestGame();
  // Directions 2 and 4 share clip 2, mirrored for 4. Those left out become 0, which means no clip.
  const row = { res_id: 7, zoom: 1, dir_1: 1, dir_2: 2, dir_4: -2, dir_5: -1, frame_event: 'attack,5|run,3' };
  ModelManager.getInstance().parseModelData({ 7: row, 8005: row });
});

test('a model faces where it goes', () => {
  // After the angle come the directions out of eight, four and two. At 45 degrees, four directions
  // no longer give RIGHT, since that needs an angle below 45.
  const cases: [x: number, y: number, rotation: number, ...dirs: ModelDir[]][] = [
    [0, 0, 0, RIGHT, RIGHT, RIGHT],
    [10, 10, 45, RIGHT_DOWN, DOWN, RIGHT],
    [0, 10, 90, DOWN, DOWN, LEFT],
    [-10, 0, 180, LEFT, LEFT, LEFT],
    [0, -10, 270, UP, UP, LEFT],
    [10, -1, 354.29, RIGHT, RIGHT, RIGHT],
    [10, -8.391, 320, ModelDir.RIGHT_UP, UP, RIGHT],
  ];
  for (const [x, y, rotation, ...dirs] of cases) {
    expect(ModelConst.getRotation(0, 0, x, y)).toBeCloseTo(rotation, 1);
    expect([
      ModelConst.getWorldModelDir(0, 0, x, y),
      ModelConst.getAncientDir(0, 0, x, y),
      ModelConst.getBattleDir(0, 0, x, y),
    ]).toEqual(dirs);
  }
  // For 8, (8 + 3) % 8 + 1 is 4.
  expect([1, 5, 8].map(ModelConst.getTurningDir)).toEqual([5, 1, 4]);
});

test('one clip serves two directions, and what was never drawn leaves the figure as it is', async () => {
  const model = game.engine.stage.addChild(new Model());
  const shown = () => ((model.moiveClip as ModelMoiveClip).gMc.children[0] as Sprite).texture.source.label;
  model.modelDir = LEFT_DOWN;
  model.modelAction = ModelAction.MOVE;
  model.setModelId(8005);
  await game.until(() => model.moiveClip?.hasAsset);
  expect([shown(), model.moiveClip?.scaleX]).toEqual(['resource/assets/model/7/run-2.png', -1]);
  model.setDir(RIGHT_DOWN);
  // Model 8005 has no idle clip, so getActionName gives an empty name and the run clip stays.
  model.setModelAction(ModelAction.IDLE);
  await game.run(300);
  expect([shown(), model.moiveClip?.scaleX]).toEqual(['resource/assets/model/7/run-2.png', 1]);
  expect(model.moiveClip?.gMc.isPlaying).toBe(true);
  model.dispose();
  expect(model.numChildren).toBe(0);
});

test('a key frame calls back once in each round, also when it is leapt over', async () => {
  const blows: unknown[][] = [];
  const model = game.engine.stage.addChild(new Model());
  model.setModelId(7);
  model.setKeyCB((...values) => blows.push(values), null, 'left');
  model.setModelAction(ModelAction.ATTACK);
  await game.until(() => model.moiveClip?.hasAsset);
  await game.run(300);
  // A leap of 500 ms spans more than three frames of 136 ms, yet key frame 5 must count just once.
  game.engine.clock.advance(500);
  expect(blows).toEqual([[7, 'left']]);
  await game.run(1100);
  expect(blows).toHaveLength(2);
});
