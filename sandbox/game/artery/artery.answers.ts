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
const TEXT_RESTING = 7613014;

export default function artery(game: Game): void {
  const state = () => game.state(Artery);
  const envoys = () =>
    [...game.state(Heroes).owned.values()]
      .filter((hero) => !isLent(hero))
      .sort((a, b) => b.level - a.level || b.star - a.star)
      .slice(0, ENVOYS);
  const envoyLevel = () => Math.min(CAP, envoys().at(-1)?.level ?? 1);
  const envoyStars = () => sum(envoys(), ({ star }) => Math.floor(star / STEPS_A_STAR));
  const level = () => (state().isBroken ? CAP + state().breakLvl : envoyLevel());
  const standing = () => [envoys().map(({ id }) => id), envoyLevel(), envoyStars()].join();
  const info = () => ({
    envoy_lvl: envoyLevel(),
    break_lvl: state().breakLvl,
    isBreakOpen: Number(state().isBroken),
    increaseLvl: state().increaseLvl,
    isIncreaseOpen: Number(state().isBroken),
    breakMaxLvl: Object.keys(BREAKS).length - 1,
    envoyMaxStar: envoyStars(),
  });

  const tellAll = () => {
    state().told = standing();
    const envoyList = envoys().map(({ id }) => id);
    game.send(M_DRAGON_ARTERY_DATA_UPDATE, { ...info(), envoyList, level: level(), slotList: state().slots });
  };
  const tellSlot = (slot: Slot) => game.send(M_DRAGON_ARTERY_SLOT_LIST_UPDATE, { slotList: [slot] });
  const lendLevels = () => {
    for (const slot of state().slots.filter(({ heroId }) => heroId)) {
      const hero = game.state(Heroes).owned.get(slot.heroId);
      if (!hero || !isLent(hero)) {
        slot.heroId = 0;
        tellSlot(slot);
      } else if (hero.level !== Math.max(level(), ownLevelOf(hero))) {
        hero.level = Math.max(level(), ownLevelOf(hero));
        tellHero(game, hero);
      }
    }
  };
  const tellRise = () => {
    lendLevels();
    tellHeroes(game);
    game.send(M_DRAGON_ARTERY_INFO_UPDATE, { ...info(), lvl: level() });
  };

  game.rules(StarRules).arteryLevel = level;
  addHeroShare(game, () => {
    if (!state().isBroken) return [];
    const stars = envoyStars();
    const bonus = STAR_RATES.find((row) => row && row.min <= stars && stars <= row.max)?.rate ?? 0;
    const attributes = STEPUPS[state().increaseLvl]?.attr ?? [];
    return attributes.map(({ type, val }) => ({ type, value: Math.floor(val * (1 + bonus)) }));
  });
  game.onEnter(tellAll);
  game.onChange(() => {
    lendLevels();
    if (!state().told || state().told === standing()) return;
    tellAll();
    if (state().isBroken) tellHeroes(game);
  });

  game.on(C_DRAGON_ARTERY_BREAK, () => {
    need(level() >= CAP, Refused.NOT_MET);
    const next = state().breakLvl + Number(state().isBroken);
    charge(game, need(BREAKS[next], Refused.AT_TOP).costItem);
    state().isBroken = true;
    state().breakLvl = next;
    tellRise();
  });

  game.on(C_DRAGON_ARTERY_INCREASE, () => {
    need(state().isBroken, Refused.NOT_MET);
    need(STEPUPS[state().increaseLvl + 1], Refused.AT_TOP);
    charge(game, amountsOf(need(STEPUPS[state().increaseLvl]).item_cost));
    state().increaseLvl++;
    tellRise();
  });

  game.on(C_DRAGON_ARTERY_SLOT_OPEN, ({ id: { value: id } }) => {
    const { price1, price2 } = need(id === state().slots.length + 1 && SLOTS[id]);
    const hasCoin = owned(game, MoneyId.DRAGON_ARTERY_COIN) >= price1;
    charge(game, [
      hasCoin ? { tid: MoneyId.DRAGON_ARTERY_COIN, count: price1 } : { tid: MoneyId.GOLD_COIN, count: price2 },
    ]);
    const slot = { id, heroId: 0, cd: 0 };
    state().slots.push(slot);
    tellSlot(slot);
  });

  game.on(C_DRAGON_ARTERY_SLOT_HERO_OP, ({ id, heroId, op }) => {
    const slot = need(state().slots[id.value - 1]);
    const isEntering = op.value === SlotOp.PUT_IN;
    const hero = ownHero(game, isEntering ? heroId : slot.heroId);
    if (isEntering) {
      need(!slot.heroId && !isLent(hero) && !envoys().includes(hero));
      need(slot.cd <= game.now(), TEXT_RESTING);
      hero.more = { ...hero.more, srcLevel: hero.level };
      hero.level = Math.max(hero.level, level());
      slot.heroId = hero.id;
    } else {
      hero.level = ownLevelOf(hero);
      const { srcLevel: _, ...rest } = hero.more;
      hero.more = rest;
      slot.heroId = 0;
      slot.cd = game.now() + parameter(ArteryParam.COOLDOWN);
    }
    tellHero(game, hero);
    tellSlot(slot);
  });
}
