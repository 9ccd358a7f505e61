import { single } from '#engine/base/single';
import type {
  BattlePreRow,
  ChapterAwardRow,
  CityRow,
  GuardRow,
  PassAwardRow,
  RegionRow,
  StarAwardRow,
  SweepAwardRow,
} from './rows';

type Rows<Row> = Readonly<Record<number, Row>>;

/**
 * The campaign's tables as they were loaded. They stay after a logout, while the records that `MapManager` makes from
 * them belong to one player.
 */
export class CampaignTables {
  cities: Rows<CityRow> = {};
  regions: Rows<RegionRow> = {};
  guards: Rows<GuardRow> = {};
  passAwards: Rows<PassAwardRow> = {};
  chapterAwards: Rows<ChapterAwardRow> = {};
  starAwards: Rows<StarAwardRow> = {};
  /** The awards for a sweep at each level of the main city. */
  sweepAwards: Rows<SweepAwardRow> = {};
  milestones: Rows<BattlePreRow> = {};

  static getInstance(): CampaignTables {
    return single(CampaignTables);
  }
}
