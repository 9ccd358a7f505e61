/*
 * Shows a village's tributes, awards and defenders, and counts down to the next tribute.
 * `updateView` fills the window from the server's details, and `updateNextTime` decides whether it
 * ticks. When the countdown ends, `onSecond` empties the lists and asks for new details, whose
 * answer runs `updateView` again. The tribute bonus takes a path of its own: it is requested on
 * each update and arrives as a separate event.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { NOBODY } from '../tile/MapBaseVo';
import type { MapAwardStrip } from './MapAwardStrip';
import type { MapDefendersView } from './MapDefendersView';
import { percentOf, Rates, talentOf } from './rates';
import { TileWindow } from './TileWindow';
import { showLifetime, showScenery } from './tileLines';

const TEXT_BONUS = 62100;
const WIDTH = 588;
const HEIGHT = 916;

/** A village: its tributes, and the army that holds it. */
export class MapVillageDetailView extends TileWindow {
  gPicture: Image;
  gTxtName: Label;
  gTxtLevel: Label;
  gTxtCount: Label;
  gTxtPeriod: Label;
  gTxtBonus: Label;
  gNext: Group;
  gBarNext: ProgressBar;
  gTxtNext: Label;
  gTxtNextTip: Label;
  gFirst: Group;
  gFirstAwards: MapAwardStrip;
  gTributes: MapAwardStrip;
  gDefenders: MapDefendersView;
  gTitleArea: Group;
  gTxtLifetime: Label;

  constructor() {
    super('skins.mapVillageDetailViewSkin');
    // The details are read at the tap, so the panel gets the latest ones.
    this.onTap(this.gTitleArea, () => this.appDispatcher(EventName.OPEN_MAP_DEFENDING_TEAM_PANEL, this.detail));
  }

  protected override registerGlobalEventHandler(): void {
    // The base class listens for new details here. Without this call the window would no longer
    // update.
    super.registerGlobalEventHandler();
    this.listen(EventName.TALENT_ATTR_BY_TYPE, this.onTalentAttrByTypeHandler);
  }

  protected updateView(): void {
    const { detail } = this;
    const { tributeLeftCount: left, outputAwards } = detail;
    showScenery(this, detail);
    showLifetime(this.gTxtLifetime, WarfareMapManager.getInstance().getMapVo(detail.posX, detail.posY)?.liveTime);
    // The bonus without talents is shown first, before the request, so that it can't overwrite the
    // answer.
    this.showBonus(0);
    this.appDispatcher(EventName.SEND_TALENT_ATTR_BY_TYPE, talentOf(Rates.TRIBUTE_BONUS));
    const colour = left > 0 ? ColorUtil.GREEN_STR : ColorUtil.RED_STR;
    this.gTxtCount.htmlText = `${HtmlUtil.color(left, colour)}/${detail.tributeTotalCount}`;
    this.gTxtPeriod.text = TimeUtil.getTimeStrBySeconds4(detail.tributeTotalTime);
    this.updateNextTime();

    this.gFirst.visible = !detail.isPass;
    this.gFirstAwards.show(detail.firstAwards);
    // The fixed outputs come first, and their number is also the index at which the random drops
    // begin.
    this.gTributes.show([...outputAwards, ...detail.randomDropList], outputAwards.length);
    this.gDefenders.show(detail);
    // A village that has been passed gives up the height of the first awards, and unused room for
    // defenders is taken off as well.
    this.setSize(WIDTH, HEIGHT - (detail.isPass ? this.gFirst.height : 0) - this.gDefenders.spare);
  }

  /**
   * While a village has no owner, `tributeTime` isn't a time of day. It is how much of the period had passed when the
   * last owner left.
   */
  private updateNextTime(): void {
    const { userId, tributeTime, tributeTotalTime } = this.detail;
    // A tick makes sense only with an owner and a due time, because `showTimeLeft` treats
    // `tributeTime` as a moment on the clock.
    const isRunning = userId !== NOBODY && userId !== '' && tributeTime > 0;
    this.gNext.visible = tributeTime > 0;
    this.gTxtNextTip.visible = !this.gNext.visible;
    this.gBarNext.maximum = tributeTotalTime;
    this.isTicking = isRunning;
    if (isRunning) this.showTimeLeft();
    else {
      this.gTxtNext.text = TimeUtil.getTimeStrBySeconds5(tributeTotalTime - tributeTime);
      this.gBarNext.value = tributeTotalTime - tributeTime;
    }
  }

  private showTimeLeft(): number {
    const left = Math.round(this.detail.tributeTime - GameManager.getInstance().clientTime);
    this.gTxtNext.text = TimeUtil.getTimeStrBySeconds5(left);
    // The bar shows the time passed: with a period of 60 and 15 seconds left it stands at 45.
    this.gBarNext.value = this.detail.tributeTotalTime - left;
    return left;
  }

  protected onSecond(): void {
    if (this.showTimeLeft() > 0) return;
    // Ticking stops before the request, so a slow answer doesn't lead to a second one.
    // `updateView` starts it again if another tribute is due.
    this.isTicking = false;
    this.gDefenders.clearHeads();
    this.gFirstAwards.show([]);
    this.gTributes.show([]);
    this.appDispatcher(EventName.MAP_CHECK_VIEW_SEND, { targetX: this.detail.posX, targetY: this.detail.posY });
  }

  private onTalentAttrByTypeHandler({ data }: LumEvent<{ type: number; data: number }>): void {
    // The event serves other talents too, so answers of another type are ignored.
    if (data.type === talentOf(Rates.TRIBUTE_BONUS)) this.showBonus(data.data);
  }

  private showBonus(fromTalents: number): void {
    // `percentOf` works in hundredths of a percent: a base of 1000 and 250 from talents show as
    // 12.5%.
    this.gTxtBonus.htmlText = LanguageUtil.getLanguage(TEXT_BONUS, `${percentOf(Rates.TRIBUTE_BONUS, fromTalents)}%`);
  }
}
