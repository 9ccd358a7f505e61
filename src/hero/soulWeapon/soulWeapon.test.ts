/*
 * Plays the upgrade of a soul weapon through the real windows: awakening, picking materials,
 * strengthening, and then a refusal by the server. The same hero record is read throughout, so the
 * expectations follow its level from 0 upwards. Each phase depends on the state the one before it
 * left.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { SuccessEffect } from '#ui/effect/SuccessEffect';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';
import { HeroSoulMaterialGrid } from '../star/material/HeroSoulMaterialGrid';
import { HeroSoulSelectPanel } from '../star/material/HeroSoulSelectPanel';
import { C_HERO_SOUL_WEAPON_UP } from './messages';
import { SoulWeaponStrengPanel } from './SoulWeaponStrengPanel';
import { SoulWeaponsAwakenPanel } from './SoulWeaponsAwakenPanel';

test('a weapon is awakened, and strengthened with picked materials; a refusal is not celebrated', async () => {
  const game = await enterWorld({ start: 'late' });
  const hero = HeroManager.getInstance().getOneHeroInfoMsg(2003) as HeroVo;
  const { fight } = hero;
  // A missing place is passed on as a text, so the failure says what the tap was looking for. The
  // time run afterwards lets the answer and the windows settle.
  const tap = async (place: Parameters<TestGame['tap']>[0] | null | undefined) => {
    await game.tap(place ?? 'what is missing');
    await game.run(600);
  };
  const strengthen = async () => {
    await tap(game.find(SoulWeaponStrengPanel)?.gBtnUpgrade);
    // The second number is the count of banners on show, which tells whether the step was
    // celebrated.
    return [hero.soulWeaponLvl, SuccessEffect.SuccessEffectDic.size];
  };
  GameDispatcher.send(EventName.OPEN_SOUL_WEAPONS_AWAKEN_PANEL, { vo: hero });
  await game.run(500);
  await tap(game.find(SoulWeaponsAwakenPanel)?.gBtnUpgrade);
  expect([hero.soulWeaponLvl, hero.fight > fight]).toEqual([1, true]);

  await tap(game.find(HeroSoulMaterialGrid));
  await tap(game.find(HeroSoulSelectPanel)?.gBtnOneKey);
  await tap(game.find(HeroSoulSelectPanel)?.gBtnOk);
  expect(await strengthen()).toEqual([2, 1]);

  // The banner of the first success has to be gone before the refusal, or the count of 0 below
  // could not hold.
  await game.run(4000);
  game.server.instead(C_HERO_SOUL_WEAPON_UP, () => refuse());
  expect(await strengthen()).toEqual([2, 0]);
});
