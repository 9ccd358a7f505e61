/*
 * Scores the chips that a player gains while the event runs, at ten points each, and gives out
 * boxes at fixed scores. A purse for each run remembers how many chips were held at the last look
 * and how many were gained in all. Spending chips therefore never lowers the score.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import {
  C_GODWEAPON_MUSIC_GET_AWARD,
  M_GODWEAPON_MUSIC_CFG,
  M_GODWEAPON_MUSIC_GET_AWARD,
  M_GODWEAPON_MUSIC_INFO,
  M_GODWEAPON_MUSIC_TOTAL_SCORE,
} from '#activity/weaponMusic/messages';
import { MoneyId } from '#core/money/MoneyId';
import { owned } from '../bag/items';
import { operateEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';

const ICE_SPEAR = 102;
const CHIP = MoneyId.GOD_WEAPON_SBZL;
const CHIP_SCORE = 10;
/**
 * The second number also sets the amount of GOD_WEAPON_HDS, a fifth of it, so it has to stay a
 * multiple of 5.
 */
const BOXES = [
  [100, 5, 110052],
  [300, 10, 110053],
  [600, 20, 110054],
  [1000, 30, 110055],
  [2000, 50, 110057],
].map(([need, stones, chest], at) => ({
  id: at + 1,
  need,
  awards: [
    { tid: MoneyId.GOD_WEAPON_LSS, count: stones },
    { tid: MoneyId.GOD_WEAPON_HDS, count: stones / 5 },
    { tid: chest, count: 1 },
  ],
}));

export default function weaponMusic(game: Game): void {
  const event = operateEvent(game, {
    type: OPERATE_ACTIVITY_TYPE.GOD_WEAPON_MUSIC,
    days: [1, 5],
    every: 28,
    tell: (): void => {
      game.send(M_GODWEAPON_MUSIC_CFG, {
        changeId: ICE_SPEAR,
        chipItemId: CHIP,
        score: CHIP_SCORE,
        stageList: BOXES.map(({ id, need, awards }) => ({ id, num: need, awards })),
      });
      game.send(M_GODWEAPON_MUSIC_INFO, { totalScore: purse().gained * CHIP_SCORE, gotStageList: [...boxes.taken()] });
    },
  });
  /** Chips that the player had before the event score nothing. */
  const purse = event.perRun(() => ({ held: owned(game, CHIP), gained: 0 }));
  const boxes = new Tiers(game, event, { rows: BOXES, progress: () => purse().gained * CHIP_SCORE });

  game.onChange(() => {
    if (!event.isRunning) return;
    const chips = purse();
    const news = owned(game, CHIP) - chips.held;
    // `held` follows losses too, or chips gained after spending some would go uncounted. From 20
    // to 26 chips adds 6 and 60 points; down to 16 adds nothing; up to 18 adds 2 more.
    chips.held += news;
    if (news <= 0) return;
    chips.gained += news;
    game.send(M_GODWEAPON_MUSIC_TOTAL_SCORE, { totalScore: chips.gained * CHIP_SCORE });
  });
  event.on(C_GODWEAPON_MUSIC_GET_AWARD, ({ id: { value: id } }) =>
    game.send(M_GODWEAPON_MUSIC_GET_AWARD, { id, awards: boxes.claim(id).awards }),
  );
}
