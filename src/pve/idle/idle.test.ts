/*
 * Tests the drawing of waves with fixed dice, and then the whole scene in a running client. The
 * second test watches only the figures on the display list and the landscape's position, so it
 * covers the timers, the pool and the event listeners together.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { HeroManager } from '#hero/own/HeroManager';
import { enterWorld } from '#test/game/startClient';
import { CityHookScene } from './CityHookScene';
import { CityHookSceneBg } from './CityHookSceneBg';
import { Marcher } from './Marcher';
import { drawWave } from './waves';

const marchersIn = (object: DisplayObject): Marcher[] =>
  object instanceof Marcher ? [object] : object.children.flatMap(marchersIn);

test.each([
  { places: [4, 6], enemies: [7, 8, 9], dice: [0.9], wave: [1, 9, 3, 8] },
  { places: [1, 2, 3], enemies: [7], dice: [0.9], wave: [1, 7] },
  { places: [1, 2, 3], enemies: [7, 8], dice: [0.1, 0.9, 0.9], wave: [2, 8, 3, 7] },
  { places: [1, 2, 3], enemies: [7, 8], dice: [0.1, 0.1, 0.1, 0.9], wave: [2, 8] },
])('a wave against the places $places, by the dice $dice', ({ places, enemies, dice, wave }) => {
  expect(drawWave(places, enemies, () => dice.shift() ?? 0.9).flat()).toEqual(wave);
});

test('the team cuts down wave after wave, begins anew when it is changed, and leaves with the map', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.SHOW_CITY_MAP);
  await game.until(() => game.find(CityHookScene), 'the scene');
  const scene = game.find(CityHookScene)!;
  const landscape = game.find(CityHookSceneBg)!;
  // Enemies are mirrored, so a negative scale tells them from the heroes.
  const enemies = () => marchersIn(scene).filter(({ scaleX }) => scaleX < 0).length;
  const team = HeroManager.getInstance().getBattleHeroIds(1).filter(Boolean);
  for (let wave = 0; wave < 4; wave++) {
    await game.until(enemies, 'a wave');
    await game.until(() => !enemies(), 'its fall');
    expect(marchersIn(scene)).toHaveLength(team.length);
    expect(landscape.x).toBeLessThan(0);
    expect(landscape.x).toBeGreaterThanOrEqual(-1600);
  }
  await game.until(enemies, 'a wave');
  // Sent in the middle of a wave: the enemies must be gone at once, and the team must not be
  // doubled.
  HeroManager.getInstance().dispatchEventWith(EventName.HERO_BATTLE_UPDATE);
  expect(marchersIn(scene)).toHaveLength(team.length);
  GameDispatcher.send(EventName.HIDE_CITY_MAP);
  await game.run(10_000);
  expect(marchersIn(scene)).toEqual([]);
});
