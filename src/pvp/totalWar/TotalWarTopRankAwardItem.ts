import { RankAwardRow } from '#country/contest/RankAwardList';

export class TotalWarTopRankAwardItem extends RankAwardRow {}
