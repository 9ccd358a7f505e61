/*
 * Sends sweep requests for one city and shows the results row by row. A request goes out over the
 * bus, the answer comes back as UPDATE_CITY_SWEEP_DATA, and reveal() then adds the first row at
 * once and the rest by timer. gRows holds the rows on show and its length is also the position of
 * the next one, so it must be emptied together with gResults. gIsBusy blocks the sweep buttons
 * from the request until the last row, a failure or an empty answer.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { whenFree } from '#guide/tutorial/popUps';
import { PropManager } from '#items/prop/PropManager';
import { sumAwards } from '#items/prop/sumAwards';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import type { CityVo } from '../campaign/data/CityVo';
import { CitySweepItem } from './CitySweepItem';
import type { SweepResult } from './events';
import { SweepWindow } from './SweepWindow';

const TEXT_READY = 7212003;
const TEXT_WAITING = 7212004;
const TEXT_GAINED = 7212005;
const ROW_PITCH = 180;
const REVEAL_TICKS = 0.7;
const SLIDE = { distance: 60, time: 200 };

/** Sweeps a city, and lists the awards of each sweep, one after the other. */
export class CitySweepPanel extends SweepWindow {
  gTxtCity: Label;
  gTxtGain: Label;
  gList: Group;
  gEmpty: Group;
  gTxtEmpty: Label;
  private gRows: CitySweepItem[];
  private gResults: readonly SweepResult[];
  /** True from a request until its last row is shown. */
  private gIsBusy: boolean;
  /**
   * True until the window has sent its first request for the city; that first one goes out without
   * the question about tokens.
   */
  private gIsFirstPress: boolean;
  /** The item that the player is looking for, and how many he has won since the window opened. */
  private gTargetId?: number;
  private gTargetGain: number;

  constructor() {
    super('skins.citySweepPanel', Frame.DIALOG);
    this.setSubImgTitle(238);
  }

  protected override configUI(): void {
    super.configUI();
    this.gRows = [];
  }

  /** Opens the window and begins to sweep. With a count of 0 it waits for the player's tap. */
  showPanel(cityVo: CityVo, requestSweepCount: number, targetId?: number): void {
    this.openFor(cityVo);
    this.gTargetId = targetId;
    this.gTargetGain = 0;
    this.gIsFirstPress = true;
    this.gTxtCity.text = cityVo.title;
    this.showGain();
    this.beReady();
    if (requestSweepCount > 0) this.request(requestSweepCount);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_CITY_SWEEP_DATA, ({ data: { cityId, results } }) => {
      if (cityId === this.gCityVo.id) this.reveal(results);
    });
  }

  override deActive(): void {
    super.deActive();
    this.clearRows();
  }

  refreshSweepItem(row: CitySweepItem | undefined, result: SweepResult, position: number): void {
    const item = row ?? this.gList.addChild(CitySweepItem.getItem());
    this.gRows[position] = item;
    item.setData(result);
    // Starts 60 to the side and transparent, then slides to x 0. With a pitch of 180 the fifth
    // row, at position 4, lies at y 720.
    item.position.set(SLIDE.distance, position * ROW_PITCH);
    item.alpha = 0;
    tween(item).to({ x: 0, alpha: 1 }, SLIDE.time, ease.quad.out);
    // Scrolls just far enough to bring the new row's lower edge into view, and not at all while
    // the rows still fit.
    const scrollV = Math.max(0, item.y + item.height - this.gList.height);
    tween(this.gList, { replace: true }).to({ scrollV }, SLIDE.time, ease.quad.out);

    for (const { tid, count } of result.awardVoArray) if (tid === this.gTargetId) this.gTargetGain += count;
    this.showGain();
    if (position === this.gResults.length - 1) this.beReady();
  }

  protected sweep(count: () => number): void {
    if (this.gIsBusy) return;
    if (this.gIsFirstPress) this.request(count());
    else this.mindTokens(() => this.request(count()));
  }

  private request(sweepCount: number): void {
    const request = attempt(EventName.REQUEST_CITY_SWEEP, { cityId: this.gCityVo.id, sweepCount })
      .until(EventName.UPDATE_CITY_SWEEP_DATA)
      .done(({ data: { cityId, results } }) => {
        // If the window was closed or now shows another city, reveal() doesn't list these awards,
        // so their sum is shown as a reward tip instead.
        const isShown = this.isPop && cityId === this.gCityVo.id;
        const awards = sumAwards(results.flatMap(({ awardVoArray }) => awardVoArray));
        if (!isShown) whenFree(() => GetRewardTipsPanel.show(awards));
      })
      .failed(() => this.beReady());
    // Without a request on its way no answer would come to clear gIsBusy, so the state and the old
    // rows stay as they are.
    if (!request.isSent) return;
    this.gIsFirstPress = false;
    this.gIsBusy = true;
    // The rows go first, because showEmpty() shows its text only while there are none.
    this.clearRows();
    this.showEmpty(TEXT_WAITING);
  }

  private reveal(results: readonly SweepResult[]): void {
    this.clearRows();
    this.gResults = results;
    this.gEmpty.visible = false;
    if (results.length) this.revealNext();
    else this.beReady();
  }

  private revealNext(): void {
    const position = this.gRows.length;
    this.refreshSweepItem(undefined, this.gResults[position], position);
    if (this.gRows.length < this.gResults.length) Timer.add(REVEAL_TICKS, 0, this, this.revealNext);
    else Timer.remove(this, this.revealNext);
  }

  private beReady(): void {
    this.gIsBusy = false;
    this.showEmpty(TEXT_READY);
  }

  private showEmpty(textId: number): void {
    this.gEmpty.visible = !this.gRows.length;
    this.gTxtEmpty.textId = textId;
  }

  private showGain(): void {
    const target = this.gTargetId ? PropManager.getInstance().getPropConfigData(this.gTargetId) : null;
    this.gTxtGain.text = target ? LanguageUtil.getLanguage(TEXT_GAINED, target.name, this.gTargetGain) : '';
  }

  private clearRows(): void {
    // A reveal still pending would otherwise go on with results that are gone.
    Timer.remove(this, this.revealNext);
    stopTweens(this.gList);
    // splice(0) empties gRows and hands over the old rows, so the next reveal starts at position 0
    // again.
    for (const row of this.gRows.splice(0)) row.reset();
    this.gResults = [];
    this.gList.scrollV = 0;
  }
}
