/*
 * Turns the main city's experience into levels and pays the rewards for levels reached.
 * `gainCityExp` raises the level while `awardedLevel` stays behind, and the gap between them is
 * what the player can claim.
 */
import { C_MAIN_CITY_UPGRADE_AWARD, M_MAIN_CITY_PANEL, M_MAIN_CITY_UPGRADE_REWARD } from '#maincity/level/messages';
import type { Game } from './Game';
import { addItems } from './giveItems';
import { rowsOf } from './sample';

const LEVELS = rowsOf<{ exp: number; award_level: { tid: number; num: number }[] }>('cityLevel');

/** Gives the main city experience, which may raise its level, and tells the client how it stands. */
export function gainCityExp(game: Game, gain: number): void {
  const { player, city } = game.world;
  if (!player) return;
  let level = player.mainCityLv.value;
  let exp = player.mainCityExp.value + gain;
  // Must run before the loop, as it needs the level from before this gain. Otherwise levels won
  // now would count as rewarded.
  city.awardedLevel ||= level;
  // If levels 1 and 2 ask for 100 and 150, 260 experience at level 1 leads to level 3 with 10
  // left. At the last level the surplus just adds up.
  while (LEVELS[level + 1] && exp >= LEVELS[level]!.exp) exp -= LEVELS[level++]!.exp;
  player.mainCityLv.value = level;
  player.mainCityExp.value = exp;
  game.send(M_MAIN_CITY_PANEL, {
    mainCityLevel: level,
    currentExp: exp,
    totalExp: LEVELS[level]?.exp,
    mainCityRate: 600 * level,
    startTime: game.now(),
    heroTopLevel: 2 * level,
    strengthTopLevel: level,
  });
}

export default function cityLevel(game: Game): void {
  const { world } = game;
  game.onEnter(() => gainCityExp(game, 0));
  game.on(C_MAIN_CITY_UPGRADE_AWARD, () => {
    const { player, city } = world;
    if (!player || city.awardedLevel >= player.mainCityLv.value) return;
    while (city.awardedLevel < player.mainCityLv.value) {
      const awards = LEVELS[++city.awardedLevel]?.award_level ?? [];
      addItems(
        game,
        awards.map(({ tid, num }) => ({ tid, count: num })),
      );
    }
    game.send(M_MAIN_CITY_UPGRADE_REWARD);
  });
}
