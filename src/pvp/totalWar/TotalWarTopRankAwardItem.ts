/*
 * Gives RankAwardRow a second class name without changing its behaviour.
 */
import { RankAwardRow } from '#social/chart/RankAwardList';

export class TotalWarTopRankAwardItem extends RankAwardRow {}
