import { listOf } from '#core/config/listOf';
import { MoneyId } from '#core/money/MoneyId';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { PropVo } from '#items/prop/PropVo';
import { awardOf } from '#items/prop/propOf';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { CampaignTables } from './CampaignTables';
import { amountsIn, type CityRow, type TalkLine } from './rows';

/** A city of the campaign as the table has it. */
export class CityConfigVo extends EventDispatcher {
  id = 0;
  name = '';
  regionId = 0;
  /** The city's number in the whole campaign. */
  sort = 0;
  /** The general who holds the city. */
  heroId = 0;
  /** The main-city level that an attack needs. */
  levelLimit = 0;
  coordinates: readonly number[] = [];
  loopAward = '';
  /** The number of the background for the city's battles. */
  mapResId = 0;
  /** The hourly income once the city is taken, as `amountsIn` reads it. */
  hangUpAward = '';
  canSweepAfterPass = false;
  /** The sweeps that one purchase adds. */
  sweepAddCount = 0;
  beginTalk?: readonly TalkLine[];
  endWinTalk?: readonly TalkLine[];
  endFailTalk: readonly TalkLine[] = [];
  /** How many expedition tokens the player may hold after taking this city; 0 for any number. */
  expeditionMax = 0;
  private shownDrop = '';
  private drop: PropVo[] | null = null;
  private sweepAwards = '';

  parseData(id: number, row: CityRow): void {
    this.id = id;
    this.name = row.name;
    this.regionId = Number(row.region_id);
    this.sort = row.sort;
    this.heroId = row.heroid;
    this.levelLimit = row.citylv;
    this.coordinates = row.coordinates;
    this.loopAward = row.loop_award;
    this.shownDrop = row.show_drop;
    this.drop = null;
    this.mapResId = row.battle_scene;
    this.hangUpAward = row.show_drop2;
    this.canSweepAfterPass = row.condition === 1;
    this.sweepAddCount = row.mop_time;
    this.sweepAwards = row.mop_show;
    this.beginTalk = row.begin_talk || undefined;
    this.endWinTalk = row.end_win_talk || undefined;
    this.endFailTalk = listOf(row.end_fail_talk);
    this.expeditionMax = row.expedition_max ?? 0;
  }

  get title(): string {
    return `${this.sort}-${this.name}`;
  }

  get awardProps(): PropVo[] {
    this.drop ??= amountsIn(this.shownDrop).map(awardOf);
    return this.drop;
  }

  /** The awards of a sweep. They are worked out each time, since the experience depends on the main city's level. */
  getSweepAwardVoArray(): ComPropNumVo[] {
    const { mainCityLevel } = MainCityPanelManager.getInstance().mainCityInfoVo;
    const byLevel = CampaignTables.getInstance().sweepAwards[mainCityLevel];
    const awards = amountsIn(this.sweepAwards);
    if (byLevel?.my_exp) awards.push(new ComPropNumVo(MoneyId.MAINCITY_EXP, byLevel.my_exp));
    if (byLevel?.hero_exp) awards.push(new ComPropNumVo(MoneyId.GENERALS_EXP, byLevel.hero_exp));
    return awards;
  }
}
