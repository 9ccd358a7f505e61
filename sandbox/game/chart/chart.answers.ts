/*
 * Answers requests for rank lists. At the start it registers a function for each rank type in the
 * shared `Charts` rules, and a request runs the one for its type, so a list always reflects the
 * current state.
 */
import { C_RANK_LIST, ChartRankType, M_RANK_LIST, NATION_RANK_TYPES } from '#social/chart/messages';
import { Campaign, ROAD } from '../campaign/Campaign';
import type { Game } from '../Game';
import type { Rival } from '../rivals';
import { Charts } from './Charts';
import { lookOf, playerAsRival, type Ranked, rankAmongRivals, shareOf } from './ranking';

/**
 * Ranked by cities, a row holds 12 and the power 5000; ranked by power, it holds 5000 and 0, so
 * the number isn't given twice.
 */
const rowOf = ({ id, name, headPic, vipLevel, level, camp, value, fight }: Ranked) => ({
  id,
  name,
  touxiang: headPic,
  vipLvl: vipLevel,
  playerLvl: level,
  campId: camp,
  value_1: value,
  value_2: value === fight ? 0 : fight,
});

export default function chart(game: Game): void {
  const { byType } = game.rules(Charts);
  const rankBy = (type: number, of: (player: Rival) => number, own = () => of(playerAsRival(game))) =>
    byType.set(type, () => rankAmongRivals(game, { own: own(), of }).rows);

  const citiesTaken = () => game.state(Campaign).taken.size;
  // The player needs a value of his own here: `shareOf` looks for a rival's position in the
  // world's list, where he isn't found.
  rankBy(ChartRankType.CITY_RANK, (rival) => shareOf(game, rival, ROAD.length), citiesTaken);
  rankBy(ChartRankType.FIGHT_RANK, ({ fight }) => fight);
  rankBy(ChartRankType.PALACE_RANK, ({ level }) => level);
  for (const [nation, type] of Object.entries(NATION_RANK_TYPES)) {
    // Object keys are strings, hence `Number`. The 0 keeps other nations' players off the list.
    rankBy(type, ({ camp, fight }) => (camp === Number(nation) ? fight : 0));
  }

  game.on(C_RANK_LIST, ({ type }) => {
    const rows = byType.get(type.value)?.() ?? [];
    const list = rows.map((row) => ({ ...rowOf(row), headFrameId: lookOf(game, row, 'headFrame') }));
    game.send(M_RANK_LIST, { type, list });
  });
}
