/*
 * Runs an event about the stars of one hero, whom the event's row names. The most stars reached in
 * the run drive both the reward boxes and the player's place in a race against rivals. Changes to
 * heroes refresh the panel, and the end of the run mails the prize for the place.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import {
  C_AA_GODHERO_STAR_RANK_LIST,
  C_AA_GODHERO_STAR_STAGE_DRAW,
  M_AA_GODHERO_STAR_CFG,
  M_AA_GODHERO_STAR_INFO,
  M_AA_GODHERO_STAR_RANK_LIST,
  M_AA_GODHERO_STAR_STAGE_DRAW,
} from '#activity/upgradeStar/messages';
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { STEPS_A_STAR } from '#hero/config/growth';
import { shareOf } from '../chart/ranking';
import { onDeed } from '../deeds';
import { prizesOf, Race } from '../events/race';
import { operateEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';

const TYPE = OPERATE_ACTIVITY_TYPE.GOD_HER0_UPGRADE_STAR;
const { name: NAME = '', hero: HERO = 0 } = rowsOf<{ name: string; hero: number }>('operateActivity')[TYPE] ?? {};
const BEST_RIVAL = 9;

/**
 * The awards grow with the stars needed: the box for 4 stars gives 120 of item 110001 and 80,000
 * copper coins.
 */
const BOXES = [
  [2, 110052, 1],
  [4, 110053, 2],
  [6, 110054, 3],
  [8, 110055, 5],
  [10, 110057, 10],
].map(([need, chest, summons], at) => ({
  id: at + 1,
  need,
  awards: [
    { tid: chest, count: 1 },
    { tid: 110401, count: summons },
    { tid: 110001, count: 30 * need },
    { tid: MoneyId.COPPER_COIN, count: 20_000 * need },
  ],
}));

const PLACES = prizesOf([
  [1, 1, 1500, 110057, 15],
  [2, 2, 1000, 110057, 10],
  [3, 3, 800, 110055, 8],
  [4, 10, 500, 110054, 5],
  [11, 20, 300, 110053, 3],
  [21, 50, 100, 110052, 1],
]);

export default function upgradeStar(game: Game): void {
  // The callbacks use `best`, `boxes` and `race`, which are assigned below, so they must not run
  // during the setup.
  const event = operateEvent(game, {
    type: TYPE,
    days: [1, 7],
    every: 14,
    tell() {
      game.send(M_AA_GODHERO_STAR_CFG, {
        heroId: HERO,
        stageList: BOXES.map(({ id, need, awards }) => ({ id, needNum: need, awardList: awards })),
        rankList: PLACES.map(({ min, max, awards }) => ({ min, max, awardList: awards })),
      });
      game.send(M_AA_GODHERO_STAR_INFO, { maxStars: best(), idList: [...boxes.taken()] });
    },
    end: (run) => race.mailPrize(NAME, run),
  });
  const reached = event.perRun(() => ({ stars: 0 }));
  /** The most stars that the hero has ever had. A rebirth takes his stars, but not what was reached with them. */
  const best = (): number => {
    // The hero's star field counts steps, and unfinished stars are rounded off. If a star took 5
    // steps, 14 steps would count as 2 stars. A player without the hero has 0.
    const now = Math.floor((game.state(Heroes).owned.get(HERO)?.star ?? 0) / STEPS_A_STAR);
    // The record moves when somebody calls this, not by itself, so it has to be read after a gain
    // and before a rebirth.
    reached().stars = Math.max(reached().stars, now);
    return reached().stars;
  };
  const boxes = new Tiers(game, event, { rows: BOXES, progress: best });
  const race = new Race(game, event, { awards: PLACES, own: best, of: (rival) => shareOf(game, rival, BEST_RIVAL) });

  // The panel message reads best(), so telling the client also records the new stars. Gaining any
  // hero triggers it, while a star counts just for the event's hero.
  onDeed(game, ({ kind, of }) => {
    if (kind === 'gainHero' || (kind === 'heroStarUp' && of === HERO)) event.tell();
  });
  event.onQuestion(C_AA_GODHERO_STAR_RANK_LIST, () =>
    game.send(M_AA_GODHERO_STAR_RANK_LIST, {
      list: race.rank().rows.map(({ id, name, headPic, vipLevel, level, camp, value, place }) => ({
        playerId: id,
        name,
        avatar: headPic,
        vip: vipLevel,
        lvl: level,
        camp,
        maxStars: value,
        rank: place,
      })),
    }),
  );
  event.on(C_AA_GODHERO_STAR_STAGE_DRAW, ({ id }) => {
    boxes.claim(id);
    game.send(M_AA_GODHERO_STAR_STAGE_DRAW, { succ: 0, id });
    // Sends the panel again, since its list of taken boxes has changed.
    event.tell();
  });
}
