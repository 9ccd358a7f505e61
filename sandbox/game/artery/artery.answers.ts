/*
 * Keeps a common level, set by the player's strongest heroes, and lends it to heroes in slots. The
 * five best heroes not in a slot are the envoys; the lowest level among them is the artery's level
 * until the first break, after which it is CAP plus the break level. The level is computed at each
 * reading, so `tellRise` after a break or an increase and `follow` on game changes pass it on to
 * the slots and the client.
 */
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import {
  C_DRAGON_ARTERY_BREAK,
  C_DRAGON_ARTERY_INCREASE,
  C_DRAGON_ARTERY_SLOT_HERO_OP,
  C_DRAGON_ARTERY_SLOT_OPEN,
  M_DRAGON_ARTERY_DATA_UPDATE,
  M_DRAGON_ARTERY_INFO_UPDATE,
  M_DRAGON_ARTERY_SLOT_LIST_UPDATE,
  SlotOp,
} from '#hero/artery/messages';
import {
  ArteryParam,
  type DragonArteryLvlupConfigVo,
  type DragonArterySlotConfigVo,
  type DragonArteryStarAddConfigVo,
} from '#hero/artery/records';
import { TEXT_RESTING } from '#hero/artery/texts';
import { STEPS_A_STAR } from '#hero/config/growth';
import { amountsOf } from '#items/prop/amounts';
import { charge, owned } from '../bag/items';
import type { Game } from '../Game';
import { addHeroShare } from '../hero/attributes';
import { Heroes } from '../hero/Heroes';
import { ownHero, tellHero, tellHeroes } from '../hero/owning';
import { StarRules } from '../hero/raising.answers';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { sum } from '../sum';
import { Artery, isLent, ownLevelOf, type Slot, STEPUPS } from './Artery';

const BREAKS = rowsOf<DragonArteryLvlupConfigVo>('dragonArteryBreak');
const SLOTS = rowsOf<DragonArterySlotConfigVo>('dragonArterySlot');
const STAR_RATES = Object.values(rowsOf<DragonArteryStarAddConfigVo>('dragonArteryStarAdd'));
const CAP = parameter(ArteryParam.CAP);
const ENVOYS = 5;

const state = (game: Game) => game.state(Artery);

/**
 * Lent heroes are left out because their `level` may be the artery's own; counting them would let
 * the artery hold up its own level.
 */
const envoys = (game: Game) =>
  [...game.state(Heroes).owned.values()]
    .filter((hero) => !isLent(hero))
    .sort((a, b) => b.level - a.level || b.star - a.star)
    .slice(0, ENVOYS);

/**
 * The sort puts the lowest level last: envoys at 130, 120, 110, 105 and 90 give 90, if CAP isn't
 * lower. Without heroes it is 1.
 */
const envoyLevel = (game: Game) => Math.min(CAP, envoys(game).at(-1)?.level ?? 1);
const envoyStars = (game: Game) => sum(envoys(game), ({ star }) => Math.floor(star / STEPS_A_STAR));
const level = (game: Game) => (state(game).isBroken ? CAP + state(game).breakLvl : envoyLevel(game));
const standing = (game: Game) => [envoys(game).map(({ id }) => id), envoyLevel(game), envoyStars(game)].join();

const info = (game: Game) => ({
  envoy_lvl: envoyLevel(game),
  break_lvl: state(game).breakLvl,
  isBreakOpen: Number(state(game).isBroken),
  increaseLvl: state(game).increaseLvl,
  isIncreaseOpen: Number(state(game).isBroken),
  breakMaxLvl: Object.keys(BREAKS).length - 1,
  envoyMaxStar: envoyStars(game),
});

function tellAll(game: Game): void {
  state(game).told = standing(game);
  const envoyList = envoys(game).map(({ id }) => id);
  game.send(M_DRAGON_ARTERY_DATA_UPDATE, { ...info(game), envoyList, level: level(game), slotList: state(game).slots });
}

const tellSlot = (game: Game, slot: Slot) => game.send(M_DRAGON_ARTERY_SLOT_LIST_UPDATE, { slotList: [slot] });

function lendLevels(game: Game): void {
  for (const slot of state(game).slots.filter(({ heroId }) => heroId)) {
    const hero = game.state(Heroes).owned.get(slot.heroId);
    // A hero who is gone or no longer lent leaves the slot empty, without a cooldown.
    if (!hero || !isLent(hero)) {
      slot.heroId = 0;
      tellSlot(game, slot);
    } else if (hero.level !== Math.max(level(game), ownLevelOf(hero))) {
      hero.level = Math.max(level(game), ownLevelOf(hero));
      tellHero(game, hero);
    }
  }
}

function tellRise(game: Game): void {
  lendLevels(game);
  tellHeroes(game);
  game.send(M_DRAGON_ARTERY_INFO_UPDATE, { ...info(game), lvl: level(game) });
}

function follow(game: Game): void {
  lendLevels(game);
  // `told` is empty until the player enters, so the full state isn't sent from here before that.
  // An equal standing means that the client knows the envoys already.
  if (!state(game).told || state(game).told === standing(game)) return;
  tellAll(game);
  if (state(game).isBroken) tellHeroes(game);
}

function answerBreak(game: Game): void {
  need(level(game) >= CAP, Refused.NOT_MET);
  // The first break pays for row 0 and leaves `breakLvl` at 0, so the level stays at CAP. The
  // second pays for row 1 and makes the level CAP + 1.
  const next = state(game).breakLvl + Number(state(game).isBroken);
  charge(game, need(BREAKS[next], Refused.AT_TOP).costItem);
  state(game).isBroken = true;
  state(game).breakLvl = next;
  tellRise(game);
}

function answerIncrease(game: Game): void {
  need(state(game).isBroken, Refused.NOT_MET);
  // The next row must exist, but the current one holds the price: going from 1 to 2 costs what row
  // 1 says.
  need(STEPUPS[state(game).increaseLvl + 1], Refused.AT_TOP);
  charge(game, amountsOf(need(STEPUPS[state(game).increaseLvl]).item_cost));
  state(game).increaseLvl++;
  tellRise(game);
}

function answerSlotOpen(game: Game, { id: { value: id } }: C_DRAGON_ARTERY_SLOT_OPEN): void {
  // Slots open in order: with three slots, only id 4 passes, if the table has it. That keeps each
  // slot at index `id - 1`, where `answerSlotHeroOp` looks for it.
  const { price1, price2 } = need(id === state(game).slots.length + 1 && SLOTS[id]);
  const hasCoin = owned(game, MoneyId.DRAGON_ARTERY_COIN) >= price1;
  charge(game, [
    hasCoin ? { tid: MoneyId.DRAGON_ARTERY_COIN, count: price1 } : { tid: MoneyId.GOLD_COIN, count: price2 },
  ]);
  const slot = { id, heroId: 0, cd: 0 };
  state(game).slots.push(slot);
  tellSlot(game, slot);
}

function answerSlotHeroOp(game: Game, { id, heroId, op }: C_DRAGON_ARTERY_SLOT_HERO_OP): void {
  const slot = need(state(game).slots[id.value - 1]);
  const isEntering = op.value === SlotOp.PUT_IN;
  const hero = ownHero(game, isEntering ? heroId : slot.heroId);
  if (isEntering) {
    // An envoy can't enter: once lent, he would no longer count as an envoy, and the level could
    // fall.
    need(!slot.heroId && !isLent(hero) && !envoys(game).includes(hero));
    need(slot.cd <= game.now(), TEXT_RESTING);
    // The own level must be saved before `level` is overwritten: a hero of 40 in an artery of 120
    // gets `srcLevel` 40 and `level` 120.
    hero.more = { ...hero.more, srcLevel: hero.level };
    hero.level = Math.max(hero.level, level(game));
    slot.heroId = hero.id;
  } else {
    // This reads `srcLevel`, so it comes before that field is dropped.
    hero.level = ownLevelOf(hero);
    const { srcLevel: _, ...rest } = hero.more;
    hero.more = rest;
    slot.heroId = 0;
    slot.cd = game.now() + parameter(ArteryParam.COOLDOWN);
  }
  tellHero(game, hero);
  tellSlot(game, slot);
}

export default function artery(game: Game): void {
  game.rules(StarRules).arteryLevel = () => level(game);
  addHeroShare(game, () => {
    if (!state(game).isBroken) return [];
    const stars = envoyStars(game);
    // Both bounds belong to the range, and stars outside all ranges add nothing. With a rate of
    // 0.5, a `val` of 101 becomes 151, rounded down.
    const bonus = STAR_RATES.find((row) => row && row.min <= stars && stars <= row.max)?.rate ?? 0;
    const attributes = STEPUPS[state(game).increaseLvl]?.attr ?? [];
    return attributes.map(({ type, val }) => ({ type, value: Math.floor(val * (1 + bonus)) }));
  });
  game.onEnter(() => tellAll(game));
  game.onChange(() => follow(game));

  game.on(C_DRAGON_ARTERY_BREAK, () => answerBreak(game));
  game.on(C_DRAGON_ARTERY_INCREASE, () => answerIncrease(game));
  game.on(C_DRAGON_ARTERY_SLOT_OPEN, (command) => answerSlotOpen(game, command));
  game.on(C_DRAGON_ARTERY_SLOT_HERO_OP, (command) => answerSlotHeroOp(game, command));
}
