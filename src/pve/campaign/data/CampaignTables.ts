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

/** The campaign's tables as they came. They outlive the records that `MapManager` makes of them for each player. */
export class CampaignTables {
  cities: Rows<CityRow> = {};
  regions: Rows<RegionRow> = {};
  guards: Rows<GuardRow> = {};
  passAwards: Rows<PassAwardRow> = {};
  chapterAwards: Rows<ChapterAwardRow> = {};
  starAwards: Rows<StarAwardRow> = {};
  /** By main-city level. */
  sweepAwards: Rows<SweepAwardRow> = {};
  milestones: Rows<BattlePreRow> = {};

  static getInstance(): CampaignTables {
    return single(CampaignTables);
  }
}
