/*
 * Strengthens one worn piece, or all of a hero's pieces for as long as he can pay. `raise` plays
 * the tries through on copied levels while it adds up a bill, then charges once and writes the new
 * levels to the pieces.
 */
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import type { EquipStrengthenConfigVo } from '#items/equip/EquipSystemManager';
import {
  C_EQUIP_ONEKEY_STRENGTH,
  C_EQUIP_STRENGTH,
  C_EQUIP_STRENGTH_INFO,
  M_EQUIP_STRENGTH,
  M_EQUIP_STRENGTH_INFO,
} from '#items/equip/messages';
import type { PropMsgVo } from '#items/prop/messages';
import { type Amount, PROPS } from '../bag/Bag';
import { canPay, charge, sumUp } from '../bag/items';
import { strengthTopOf } from '../city/cityLevel.answers';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import type { Hero } from '../hero/Heroes';
import { ownHero, tellHero } from '../hero/owning';
import { need, Refused } from '../refusal';
import { changePiece, isHighGrade, strengthOf, wornPiece } from './pieces';

declare module '../deeds' {
  interface DeedKinds {
    strengthenEquip: 'levels gained, of the slot';
  }
}

const LEVELS = rowsOf<EquipStrengthenConfigVo>('equipStrengthen');
const STONE = 120001;

/**
 * Rates are in ten-thousandths, so 3000 is a chance of 0.3.
 */
const WHOLE = 10_000;

/**
 * The row is that of the present level. There is none for high grades or at the template's highest
 * level.
 */
const stepOf = (tid: number, level: number) =>
  !isHighGrade(tid) && level < (PROPS[tid]?.strengthMaxLv ?? 0) ? LEVELS[level] : undefined;

const priceOf = ({ copper, stone }: EquipStrengthenConfigVo): Amount[] => [
  { tid: MoneyId.COPPER_COIN, count: copper },
  { tid: STONE, count: stone },
];

export default function strengthen(game: Game): void {
  /** Always tries the lowest piece, which is the cheapest. */
  function raise(hero: Hero, pieces: readonly PropMsgVo[], tries: number): void {
    const cap = strengthTopOf(game.player.mainCityLv.value);
    // Levels rise in these records only, so a refused charge leaves the pieces as they were.
    const works = pieces.map((piece) => ({ piece, level: piece.strengthenLv.value }));
    // Sorted again for each try, since a success may make another piece the lowest. Pieces at the
    // city's cap or without a step drop out.
    const openSteps = () =>
      works
        .sort((a, b) => a.level - b.level)
        .flatMap((work) => {
          const step = work.level < cap && stepOf(work.piece.tid, work.level);
          return step ? { work, step } : [];
        });
    let next = need(openSteps()[0], Refused.AT_TOP);
    let bill: Amount[] = [];
    for (let tried = 0; next && tried < tries; tried++) {
      const withIt = sumUp([...bill, ...priceOf(next.step)]);
      // The first try is charged even if the player can't pay it, so that the refusal says what he lacks.
      if (tried && !canPay(game, withIt)) break;
      // Billed before the roll, so a failed try costs as much as a successful one.
      bill = withIt;
      if (game.chance.roll(next.step.rate / WHOLE)) next.work.level++;
      // Undefined once no piece can rise, which ends the loop.
      [next] = openSteps();
    }
    charge(game, bill);
    let levels = 0;
    for (const { piece, level } of works) {
      const count = level - piece.strengthenLv.value;
      if (!count) continue;
      levels += count;
      changePiece(game, piece, { strengthenLv: level });
      reportDeed(game, 'strengthenEquip', { count, of: PROPS[piece.tid]?.subtype });
    }
    tellHero(game, hero);
    game.send(M_EQUIP_STRENGTH, { heroId: hero.id, levels });
  }

  game.on(C_EQUIP_STRENGTH_INFO, ({ heroId, propId }) => {
    const { tid, strengthenLv } = wornPiece(game, heroId, propId).piece;
    const level = strengthenLv.value;
    const step = stepOf(tid, level);
    // At the top there is no step, and the answer holds only the current attributes.
    const next = step && { costItems: priceOf(step), rate: step.rate, nextProerty: strengthOf(tid, level + 1) };
    game.send(M_EQUIP_STRENGTH_INFO, { info: { propId, curProperty: strengthOf(tid, level), ...next } });
  });
  game.on(C_EQUIP_STRENGTH, ({ heroId, propId }) => {
    const { hero, piece } = wornPiece(game, heroId, propId);
    raise(hero, [piece], 1);
  });
  game.on(C_EQUIP_ONEKEY_STRENGTH, ({ heroId }) => {
    const hero = ownHero(game, heroId);
    // No limit on tries: the loop ends when the money or the open steps run out.
    raise(hero, hero.equips, Number.POSITIVE_INFINITY);
  });
}
