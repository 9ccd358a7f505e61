// The player's wall recovers: its defence by itself, its garrison from the barracks.
import { TroopsType } from '#city/camp/messages';
import { WALL_ARMY } from '#warmap/army/armyRules';
import { C_CITY_WALL_AUTO_SUP } from '#warmap/tile/messages';
import { fillHero } from '../camp/soldiers';
import { afterBattle } from '../cityWar/Wars';
import type { Game } from '../Game';
import { changePlayer } from '../player';
import { homeOf, isMine, tellTiles } from '../warmap/tiles';
import { armyOf, heroesOf } from '../warmapArmy/Armies';
import { mostDefenceAt, ownWallLevel } from './wall';

const REGROWTH = { seconds: 60, share: 0.02 };
const SUPPLY_SECONDS = 60;
const SUPPLY_IS_ON = 0;

/**
 * Survives between ticks, so that part of a shift already worked isn't lost.
 */
class Masons {
  /** The time up to which the wall has recovered; 0 while it is whole. */
  workedUntil = 0;
}

export default function wall(game: Game): void {
  function supply(): void {
    if (game.player.cityWallIsAutoSup.value !== SUPPLY_IS_ON) return;
    for (const hero of heroesOf(game, armyOf(game, WALL_ARMY))) fillHero(game, hero, TroopsType.WORLD);
  }

  game.on(C_CITY_WALL_AUTO_SUP, ({ isOff }) => {
    changePlayer(game, { cityWallIsAutoSup: isOff.value });
    // The setting is changed first because `supply` reads it; switching it on fills the garrison
    // at once.
    supply();
  });

  game.onTick(() => {
    const masons = game.state(Masons);
    const most = mostDefenceAt(ownWallLevel(game));
    const { cityDefense } = game.player;
    masons.workedUntil = cityDefense < most ? masons.workedUntil || game.now() : 0;
    // A wall of at most 1000 regains 20 a shift. If 150 seconds have passed, 2 shifts add 40, and
    // `workedUntil` moves on by 120, which leaves 30 seconds towards the next shift. The tick that
    // first finds damage only starts the clock.
    const shifts = masons.workedUntil && Math.floor((game.now() - masons.workedUntil) / REGROWTH.seconds);
    if (!shifts) return;
    masons.workedUntil += shifts * REGROWTH.seconds;
    changePlayer(game, { cityDefense: Math.min(most, cityDefense + shifts * Math.ceil(most * REGROWTH.share)) });
    tellTiles(game, homeOf(game));
  });

  afterBattle(game, ({ city }) => {
    // The setting is read when the supply comes, so switching it off within that minute stops it.
    if (isMine(game, city)) game.at(game.now() + SUPPLY_SECONDS, supply);
  });
}
