/*
 * Raises worn treasures and war horses by levels and by star steps, paid for with materials. Both
 * commands find the piece on its hero, check the limits against its ladder and the city level,
 * charge, change the piece and then send the hero. `growthOf` is registered first, to supply what
 * a piece gives at its level and star.
 */
import { FODDER, JADE_MARROW, STAR_SAND } from '#content/features/highGrade/ladders';
import { LEVELS_PER_CITY_LEVEL } from '#items/highGrade/HighGradeEquipManager';
import {
  C_HIGH_GRADE_EQUIP_UPGRADE,
  C_HIGH_GRADE_EQUIP_UPSTAR,
  M_HIGH_GRADE_EQUIP_UPGRADE,
  M_HIGH_GRADE_EQUIP_UPSTAR,
} from '#items/highGrade/messages';
import { TEXT_AT_CAP } from '#items/highGrade/texts';
import { amountsOf } from '#items/prop/amounts';
import { addItems, canPay, charge } from '../bag/items';
import { reportDeed } from '../deeds';
import { changePiece, onGrowth, wornPiece } from '../equip/pieces';
import type { Game } from '../Game';
import { tellHero } from '../hero/owning';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { growthOf, levelsOf, stepsOf } from './ladders';

declare module '../deeds' {
  interface DeedKinds {
    upgradeHighGrade: 'levels that treasures and war horses have risen by, of their template';
    starHighGrade: 'star steps of treasures and war horses, of their template';
  }
}
const PER_CITY_LEVEL = parameter(LEVELS_PER_CITY_LEVEL);
const FIRST_MATERIALS = { new: 0, middle: 120, late: 900 };

export default function highGrade(game: Game): void {
  onGrowth(game, growthOf);
  game.onSeed((start) => {
    const count = FIRST_MATERIALS[start];
    addItems(
      game,
      [FODDER, JADE_MARROW, STAR_SAND].map((tid) => ({ tid, count })),
    );
  });

  game.on(C_HIGH_GRADE_EQUIP_UPGRADE, ({ heroId, equipId, times }) => {
    const { hero, piece } = wornPiece(game, heroId, equipId);
    const levels = levelsOf(piece.tid);
    const from = piece.level.value;
    const cap = game.player.mainCityLv.value * PER_CITY_LEVEL;
    need(times.value > 0 && from < levels.length, Refused.NOT_POSSIBLE);
    need(from < cap, TEXT_AT_CAP);
    // The row of a level holds the price of leaving it. From 3 to 5 the slice is (2, 4), the rows
    // of levels 3 and 4.
    const priceUpTo = (level: number) => levels.slice(from - 1, level - 1).flatMap((row) => amountsOf(row.item_cost));
    let level = Math.min(from + times.value, cap, levels.length);
    // Lowers the goal until the materials suffice, but not below one level, where `charge`
    // decides. From 3 with 10 asked and a cap of 8, the goal is 8, and it drops to 6 if only three
    // levels can be paid.
    while (level > from + 1 && !canPay(game, priceUpTo(level))) level--;
    charge(game, priceUpTo(level));
    changePiece(game, piece, { level });
    tellHero(game, hero);
    game.send(M_HIGH_GRADE_EQUIP_UPGRADE, { heroId, equipId });
    reportDeed(game, 'upgradeHighGrade', { count: level - from, of: piece.tid });
  });

  game.on(C_HIGH_GRADE_EQUIP_UPSTAR, ({ heroId, equipId }) => {
    const { hero, piece } = wornPiece(game, heroId, equipId);
    // `step` is the row of the present star and holds the price; `next` is missing at the top,
    // which refuses the command.
    const [step, next] = stepsOf(piece.tid).slice(piece.star.value);
    need(next && game.player.mainCityLv.value >= (step.player_level ?? 0), Refused.NOT_POSSIBLE);
    charge(game, amountsOf(step.cost));
    changePiece(game, piece, { star: next.lvl });
    tellHero(game, hero);
    game.send(M_HIGH_GRADE_EQUIP_UPSTAR, { heroId, equipId });
    reportDeed(game, 'starHighGrade', { of: piece.tid });
  });
}
