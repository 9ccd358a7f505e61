/*
 * Runs three ranking contests: by main city level, by fight value and by a score for the heroes
 * owned. One helper ties a hall event to a race for each, and hands back a function that reads the
 * ranking when a client asks for it. One prize table serves the race itself and, in two reshaped
 * forms, the configuration messages.
 */
import {
  C_ACTIVITY_QM_FIGHT_RANK_INFO,
  C_QM_HERO_NUM_RANK_INFO,
  C_QM_MAIN_CITY_RANK_INFO,
  M_ACTIVITY_QM_FIGHT_RANK_CFG,
  M_ACTIVITY_QM_FIGHT_RANK_INFO,
  M_QM_HERO_NUM_RANK_CFG,
  M_QM_HERO_NUM_RANK_INFO,
  M_QM_MAIN_CITY_RANK_CFG,
  M_QM_MAIN_CITY_RANK_INFO,
} from '#activity/openServer/rank/messages';
import { rowsOf } from '#content/tables';
import { CampaignType } from '#core/const/CampaignType';
import { shareOf } from '../chart/ranking';
import type { Run } from '../events/Event';
import { prizesOf, Race } from '../events/race';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import { qualityOf } from '../hero/tables';
import type { Rival } from '../rivals';
import { sum } from '../sum';
import { asAwards, asLevelAwards, OPENING } from './opening';

const WEIGHTS = rowsOf<{ num: number }>('heroRankWeight');
const ENTRIES = rowsOf<{ name: string }>('campaignHall');
const BEST_HERO_SCORE = 240;

const PRIZES = prizesOf([
  [1, 1, 1000, 110057, 10],
  [2, 2, 700, 110055, 8],
  [3, 3, 500, 110054, 6],
  [4, 10, 300, 110053, 4],
  [11, 20, 150, 110052, 2],
  [21, 50, 60, 110051, 1],
]);

/**
 * Prizes per range of places, one entry for each row of the table.
 */
const BY_RANGE = PRIZES.map(({ min, max, awards }) => ({
  lv_1: min,
  lv_2: max,
  opActLevelAward: asLevelAwards(awards),
}));
/**
 * Prizes per single place. The entries hold no place number, so their position stands for it: the
 * row for 4 to 10 becomes 10 - 4 + 1 = 7 equal entries, at indexes 3 to 9. A gap between two
 * ranges would shift all later places.
 */
const BY_PLACE = PRIZES.flatMap(({ min, max, awards }) =>
  Array.from({ length: max - min + 1 }, () => ({ award: asAwards(awards) })),
);

/**
 * Adds up the weight of each owned hero's quality. A quality without a row in the weights counts
 * as 0.
 */
const heroScore = (game: Game) => sum(game.state(Heroes).owned.keys(), (id) => WEIGHTS[qualityOf(id)]?.num ?? 0);

interface Contest {
  readonly id: number;
  readonly sort: number;
  readonly own: () => number;
  readonly of: (rival: Rival) => number;
  readonly tell: () => void;
}

/** Runs a ranking and mails its prize at the end. Returns a function that gives the list, the best first. */
function contest(game: Game, { id, sort, own, of, tell }: Contest) {
  // Names the race before it is declared. That works because the event calls this later, at the
  // end of a run, and the order can't be turned round, since the race needs the event.
  const end = (run: Run) => race.mailPrize(ENTRIES[id]?.name ?? '', run);
  const event = hallEvent(game, { ...OPENING, id, sort, tell, end });
  const race = new Race(game, event, { awards: PRIZES, own, of });
  return () =>
    race.rank().rows.map(({ id, place, name, value }) => ({
      playerId: id,
      playerRank: place,
      playerName: name,
      playerValue: value,
    }));
}

export default function rankings(game: Game): void {
  const byLevel = contest(game, {
    id: CampaignType.LEVELRANK,
    sort: 4,
    own: () => game.player.mainCityLv.value,
    of: ({ level }) => level,
    tell: () => game.send(M_QM_MAIN_CITY_RANK_CFG, { cfg: BY_RANGE }),
  });
  // This message lists the worst place first. The reversal changes the order of the rows, while
  // each keeps its own playerRank. It works in place, on an array that byLevel has just built.
  game.on(C_QM_MAIN_CITY_RANK_INFO, () => game.send(M_QM_MAIN_CITY_RANK_INFO, { rankMsg: byLevel().reverse() }));

  const byPower = contest(game, {
    id: CampaignType.REBATE,
    sort: 5,
    own: () => Number(game.player.fight),
    of: ({ fight }) => fight,
    tell: () => game.send(M_ACTIVITY_QM_FIGHT_RANK_CFG, { rankAward: BY_PLACE }),
  });
  // Unlike the other two lists, this one goes out with the best first.
  game.on(C_ACTIVITY_QM_FIGHT_RANK_INFO, () => game.send(M_ACTIVITY_QM_FIGHT_RANK_INFO, { rankMsg: byPower() }));

  const byHeroes = contest(game, {
    id: CampaignType.HERORANK,
    sort: 6,
    own: () => heroScore(game),
    of: (rival) => shareOf(game, rival, BEST_HERO_SCORE),
    tell: () => game.send(M_QM_HERO_NUM_RANK_CFG, { cfg: BY_RANGE }),
  });
  game.on(C_QM_HERO_NUM_RANK_INFO, () => game.send(M_QM_HERO_NUM_RANK_INFO, { rankMsg: byHeroes().reverse() }));
}
