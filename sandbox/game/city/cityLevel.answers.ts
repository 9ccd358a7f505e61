import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { amountsOf } from '#items/prop/amounts';
import {
  C_MAIN_CITY_HARVEST,
  C_MAIN_CITY_UPGRADE_AWARD,
  M_MAIN_CITY_PANEL,
  M_MAIN_CITY_UPGRADE_REWARD,
} from '#maincity/level/messages';
import { addItems, onGive } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { STARS } from '../hero/tables';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { City } from './City';

declare module '../deeds' {
  interface DeedKinds {
    cityLevelUp: 'levels that the main city has risen by';
  }
}

const LEVELS = rowsOf<{ exp: number; award_level: { tid: number; num: number }[] }>('cityLevel');

const STRENGTH_A_LEVEL = parameter(943);

/** How far the player's equipment can be strengthened. */
export const strengthTopOf = (cityLevel: number): number => cityLevel * STRENGTH_A_LEVEL;

/** How far heroes can be levelled. Stars raise that limit, and some stars ask for a level of the city. */
const heroTopOf = (cityLevel: number) =>
  Math.max(
    ...Object.values(STARS).map((row) => (row && (!row.lvl || row.player_level <= cityLevel) ? row.lv_toplimit : 0)),
  );

/** Gives the main city experience, which may raise its level, and tells the client both. */
export function gainCityExp(game: Game, gain: number): void {
  const { player } = game;
  let level = player.mainCityLv.value;
  let exp = player.mainCityExp.value + gain;
  while (LEVELS[level + 1] && exp >= LEVELS[level]!.exp) exp -= LEVELS[level++]!.exp;
  const risen = level - player.mainCityLv.value;
  player.mainCityLv.value = level;
  player.mainCityExp.value = exp;
  game.send(M_MAIN_CITY_PANEL, {
    mainCityLevel: level,
    currentExp: exp,
    totalExp: LEVELS[level]?.exp,
    mainCityRate: 600 * level,
    startTime: game.now(),
    heroTopLevel: heroTopOf(level),
    strengthTopLevel: strengthTopOf(level),
  });
  reportDeed(game, 'cityLevelUp', { count: risen });
}

export default function cityLevel(game: Game): void {
  game.onSeed(() => {
    game.state(City).awardedLevel = game.player.mainCityLv.value;
  });
  game.onEnter(() => gainCityExp(game, 0));
  onGive(game, { tid: MoneyId.MAINCITY_EXP }, ({ count }) => gainCityExp(game, count));
  // Experience is credited as it comes, so there is never any to collect.
  game.ignore(C_MAIN_CITY_HARVEST);

  game.on(C_MAIN_CITY_UPGRADE_AWARD, () => {
    const city = game.state(City);
    need(city.awardedLevel < game.player.mainCityLv.value, Refused.CLAIMED);
    while (city.awardedLevel < game.player.mainCityLv.value) {
      const awards = LEVELS[++city.awardedLevel]?.award_level ?? [];
      addItems(game, amountsOf(awards));
    }
    game.send(M_MAIN_CITY_UPGRADE_REWARD);
  });

  game.onGm({ module: '角色', desc: '设置主城等级', cmd: 'set level 等级', example: 'set level 20' }, (level) => {
    need(LEVELS[level]);
    game.player.mainCityLv.value = level;
    game.player.mainCityExp.value = 0;
    gainCityExp(game, 0);
  });
}
