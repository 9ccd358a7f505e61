/*
 * Copies city state onto the map: dots and icons go on the sprites held by the sites, while
 * progress bars go into the layer manager's work group. The general refresh covers red dots, the
 * tavern and the wharf; work bars, sleep and wall repair have their own calls. Work bars are
 * rebuilt from the job lists each time and can be moved again without a rebuild, whereas the
 * single wharf bar is created once and reused. Clearing takes down the bars but leaves the
 * sprites' icons alone.
 */
import { param } from '#core/config/param';
import { SystemItemType } from '#core/config/SystemItemType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { HeroPartyManager } from '#hero/party/HeroPartyManager';
import { BuildWharfWorkItem } from '../building/BuildWharfWorkItem';
import { BuildWorkItem } from '../building/BuildWorkItem';
import { MainCityManager } from '../city/MainCityManager';
import type { CitySites } from './CitySites';
import { MainCityLayerManager } from './MainCityLayerManager';

const { HEROPUB, WALL, WHARF } = MainCityMapId;
/** How much lower a work bar is while its building is being upgraded. */
const BELOW_UPGRADE = 50;

/** What buildings show about other features: red dots, things to collect, and bars for running jobs. */
export class CityMarkers {
  /**
   * Holds the building's id instead of its site, so that placing a bar looks up whatever site has
   * that building at the time.
   */
  private bars: { readonly buildId: number; readonly bar: BuildWorkItem }[] = [];
  private wharfBar: BuildWharfWorkItem | null = null;
  private readonly city = MainCityManager.getInstance();
  private readonly layers = MainCityLayerManager.getInstance();

  constructor(private readonly sites: CitySites) {}

  /** Updates the marks that the buildings' own objects don't know about. */
  refresh(): void {
    this.showRedBubbles();
    this.showHeroParty();
    this.showWharf();
  }

  showRedBubbles(): void {
    for (const { sprite, row } of this.sites.all) {
      if (this.city.getMapRedBubble(row.id)) sprite.addBubble();
      else sprite.removeBubble();
    }
  }

  showSleep(): void {
    for (const { sprite } of this.sites.all) sprite.showSleep();
  }

  showHeroParty(): void {
    const tavern = this.sites.ofBuilding(HEROPUB);
    // A missing tavern falls through to the else branch, where the optional chaining makes it do
    // nothing.
    if (tavern?.row.isOpened && canRecruit()) tavern.sprite.addHeroPartyIcon();
    else tavern?.sprite.removeHeroPartyIcon();
  }

  showWall(): void {
    this.sites.ofBuilding(WALL)?.sprite.checkHasNeedRepair();
  }

  showWharf(): void {
    const sprite = this.sites.ofBuilding(WHARF)?.sprite;
    if (!sprite) return;
    const { buildWharfStartTime: start, buildWharfAwardTime: end } = this.city;
    const isOpen = SystemOpenManager.getInstance().isSystempOpen(SystemIconID.WHARF);
    // An end of 0 means that no time is set, so it must not count as arrived although 0 is below
    // the clock.
    const arrived = end > 0 && end <= GameManager.getInstance().clientTime;
    if (arrived) sprite.addWharfAwardIcon();
    else sprite.removeWharfAwardIcon();
    // The bar goes away once the award waits, or when no time is set and the wharf isn't open.
    // With end 500 and clock 400 the bar stays; at clock 500 the icon replaces it.
    if (arrived || !(end || isOpen)) {
      this.wharfBar?.reset();
      return;
    }
    this.wharfBar ??= new BuildWharfWorkItem();
    // Without an end time, both times are 0 and the last argument is true; this is the case of an
    // open wharf with nothing running.
    this.wharfBar.setTime(WHARF, end ? start : 0, end, !end);
    this.wharfBar.position.set(sprite.progressItemPosX, sprite.progressItemPosY);
    if (!this.wharfBar.parent) this.layers.addItemToWorkGroup(this.wharfBar);
  }

  /**
   * Old bars go first, or each call would add a second set. One building can have several jobs,
   * and each gets a bar. The bars are positioned before they join the work group.
   */
  showWork(): void {
    this.clearWork();
    for (const { row } of this.sites.all) {
      if (!this.city.getBuildWorking(row.id)) continue;
      for (const { queueId, startTime, endTime } of this.city.buildWorkDic[row.id]) {
        const bar = BuildWorkItem.getItem();
        bar.setTime(row.id, queueId, startTime, endTime);
        this.bars.push({ buildId: row.id, bar });
      }
    }
    this.placeWork();
    for (const { bar } of this.bars) this.layers.addItemToWorkGroup(bar);
  }

  /**
   * Needs only the existing bars, so it can run alone when a building's upgrade state changes. If
   * no site has the building, its bar keeps its last position.
   */
  placeWork(): void {
    for (const { buildId, bar } of this.bars) {
      const sprite = this.sites.ofBuilding(buildId)?.sprite;
      const lower = this.city.getBuildLvById(buildId)?.isUpgrading ? BELOW_UPGRADE : 0;
      if (sprite) bar.position.set(sprite.progressItemPosX, sprite.progressItemPosY + lower);
    }
  }

  /** Removes the bars. The buildings' own objects remove their icons. */
  clear(): void {
    this.clearWork();
    this.wharfBar?.reset();
  }

  private clearWork(): void {
    // The splice empties the list and hands over its bars in one go, so a repeated call finds
    // nothing to remove.
    for (const { bar } of this.bars.splice(0)) {
      this.layers.removeItemFromWorkGroup(bar);
      bar.reset();
    }
  }
}

function canRecruit(): boolean {
  const { hasTimes, freeCountAndTimeVo: times, campcallFlag } = HeroPartyManager.getInstance();
  if (!hasTimes) return false;
  // The moment itself counts as over: a start at 1000 with a parameter value of 600 is over from
  // second 1600 on.
  const isOver = (since: number, parameter: number) => since + param(parameter) <= GameManager.getInstance().serverSec;
  return (
    campcallFlag ||
    (times.freeCount > 0 && isOver(times.lastCopperTime, SystemItemType.HEROPARTY_COPPER_COOLTIME)) ||
    isOver(times.lastGoldTime > 0 ? times.lastGoldTime : times.firstGoldTime, SystemItemType.HEROPARTY_GOLD_COOLTIME)
  );
}
