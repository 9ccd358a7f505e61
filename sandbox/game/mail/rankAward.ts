import { RankRewardVo } from '#pvp/shared/RankRewardVo';
import type { Game } from '../Game';
import { sendMail } from './sendMail';

export type RankAwardRow = Pick<RankRewardVo, 'max_rank' | 'min_rank' | 'award'>;

/** Mails what a rank wins by a table of bands. A rank outside all bands gets no letter. */
export function mailRankAward<Row extends RankAwardRow>(
  game: Game,
  ranking: string,
  rank: number,
  table: Readonly<Record<number, Row | undefined>>,
  applies: (row: Row) => boolean = () => true,
): void {
  const bands = Object.values(table).flatMap((row) =>
    row && applies(row) ? [Object.assign(new RankRewardVo(), row)] : [],
  );
  const gifts = bands.find((band) => band.holds(rank))?.props;
  if (gifts)
    sendMail(game, { title: `${ranking}奖励`, text: `主公在${ranking}中位列第${rank}名，特此奉上奖励。`, gifts });
}
