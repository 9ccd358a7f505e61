/*
 * Tests the race's bar and ranking rows: first the plain arithmetic of the fill, then the boxes
 * while the fill moves, and last a row that is given new data.
 */
import { expect, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { enterWorld } from '#test/game/startClient';
import { ClaimState } from '../ClaimState';
import { type RaceEntry, RaceRow } from './RaceRow';
import { filledPart, StageBar } from './StageBar';

const NEEDS = [10, 50, 100, 300, 600];
const EVENLY = [0, 0.25, 0.5, 0.75, 1];

// 200 lies halfway between 100 and 300, whose boxes stand at 0.5 and 0.75, hence 0.625. Amounts
// outside the list stop at 0 and 1.
test.each([
  [9, 0],
  [10, 0],
  [30, 0.125],
  [200, 0.625],
  [600, 1],
  [900, 1],
])('an amount of %i fills %f of the bar', (amount, part) => {
  expect(filledPart(amount, NEEDS, EVENLY)).toBe(part);
});

test('boxes open up as the bar reaches them, and a claimed one stands open and still', async () => {
  const game = await enterWorld();
  const bar = LayerManager.popLayer.addChild(new StageBar());
  const looks = () => bar.gPoints.map(({ gImgBox }) => `${gImgBox.source}`.split('_')[2]);
  const stages = (taken: number) =>
    [600, 100, 300].map((need, id) => {
      const state = need > 300 ? ClaimState.LOCKED : id === taken ? ClaimState.TAKEN : ClaimState.READY;
      return { id, need, awards: [], state };
    });
  // With a start at 0 the three boxes stand at 1/3, 2/3 and 1, so 300 fills the bar to 2/3.
  bar.from = 0;
  bar.show(stages(-1), 300);
  await game.run(600);
  // The second box is ready too, but stays grey until the moving fill gets to it.
  expect(looks()).toEqual(['closed', 'grey', 'grey']);
  await game.run(600);
  expect(looks()).toEqual(['closed', 'closed', 'grey']);
  // Id 1 is the box for 100, which comes first once the bar has sorted them.
  bar.show(stages(1), 300);
  await game.run(600);
  expect([looks(), bar.gPoints[0].gImgBox.angle]).toEqual([['open', 'closed', 'grey'], 0]);
});

test('the first places have their medals once somebody has taken them', async () => {
  await enterWorld();
  const row = LayerManager.popLayer.addChild(new RaceRow());
  const looks = (playerId?: string) => {
    const entry: RaceEntry = { place: 2, name: '虚位以待', value: '', awards: [], playerId };
    row.data = entry;
    return [row.gPlace.gTxtPlace.text, row.gImgBanner.visible];
  };
  // The third look repeats the first, to show that a reused row drops the medal and banner of the
  // player before.
  expect([looks(), looks('7'), looks()]).toEqual([
    ['2', false],
    ['', true],
    ['2', false],
  ]);
});
