/*
 * Keeps a row for each army id and stacks the visible ones under a header that counts idle and
 * departed armies. While the view is active, changes to the army list update rows, counts and
 * background, whereas queue changes and the timer refresh only the times. The panel's place
 * follows one flag, which a slide sets at its start and rest applies at its end.
 */
import { QueueManager } from '#city/queue/QueueManager';
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { WarfareManager } from '../army/WarfareManager';
import { MapTeamItemView } from './MapTeamItemView';

const TEXT_ARMIES = 1000349;
const TEXT_IDLE = 13104;
const TEXT_OUT = 59001;
const HEAD_HEIGHT = 42;
const ROW_PITCH = 58;
const HIDDEN_X = -252;
const SLIDE_TIME = 400;

/** The list of armies that have left the city, at the left edge of the map. The player can slide it off the screen. */
export class MapTeamView extends BaseContainer {
  gBg: Image;
  gGroupTop: Group;
  gTeamInfo: Label;
  gTeamStateTxt: Label;
  gItemGroup: Group;
  gBtnMini: Group;
  gGroupmini: Group;
  /**
   * Rows are found by army id and reused. The row of an idle army is hidden and not removed, ready
   * for its next march.
   */
  private readonly gItemList = new Map<number, MapTeamItemView>();
  private isOut = true;

  constructor() {
    super('skins.mapTeamView');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnMini, () => this.slide(false));
    this.onTap(this.gGroupmini, () => this.slide(true));
    this.onTap(this.gGroupTop, () => this.appDispatcher(EventName.OPEN_MAP_EMBATTLE_PANEL));
  }

  override active(): void {
    super.active();
    const warfare = WarfareManager.getInstance();
    this.listen(warfare, EventName.UPDATE_EMBATTLE_LIST, this.updateItems);
    this.listen(warfare, EventName.MAP_EMBATTLE_UPDATE, this.updateItems);
    this.listen(QueueManager.getInstance(), EventName.QUEUE_VO_UPDATE, this.refreshTimes);
    Timer.add(1, 0, this, this.refreshTimes);
    // Puts the panel in its final place at once, since deActive may have stopped a slide halfway,
    // before its closing call to rest.
    this.rest();
    this.updateItems();
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.refreshTimes);
    stopTweens(this);
    for (const row of this.gItemList.values()) row.reset();
  }

  private updateItems(): void {
    const warfare = WarfareManager.getInstance();
    let out = 0;
    for (const army of warfare.getTeamListByState()) {
      const row = this.gItemList.get(army.embattleId) ?? this.gItemGroup.addChild(new MapTeamItemView());
      this.gItemList.set(army.embattleId, row);
      row.updateView(army);
      // Only visible rows take a slot, so idle armies leave no gap. The third visible row gets y =
      // 58 * 2 = 116.
      if (row.visible) row.y = ROW_PITCH * out++;
    }
    const unlocked = warfare.getUnlockDeployNum();
    const counted = (text: number, count: number) => `${LanguageUtil.getLanguage(text)}x${count}`;
    // With 4 unlocked and 1 out, 3 are idle. If more are out than unlocked, the count stays at 0.
    const idle = LanguageUtil.getLanguage(TEXT_ARMIES, counted(TEXT_IDLE, Math.max(0, unlocked - out)));
    this.gTeamStateTxt.htmlText = idle + (out ? counted(TEXT_OUT, out) : '');
    this.gTeamInfo.text = `${out}/${unlocked}`;
    // The background grows with the visible rows: two of them give 42 + 58 * 2 = 158.
    this.gBg.height = HEAD_HEIGHT + ROW_PITCH * out;
    this.gBtnMini.y = (this.gBg.height - this.gBtnMini.height) / 2;
  }

  private refreshTimes(): void {
    for (const row of this.gItemList.values()) if (row.visible) row.refreshTime();
  }

  private slide(isOut: boolean): void {
    this.isOut = isOut;
    // Both buttons stay hidden until rest runs, so a tap on them can't reverse the slide midway.
    this.gBtnMini.visible = false;
    this.gGroupmini.visible = false;
    tween(this, { replace: true })
      .to({ x: isOut ? 0 : HIDDEN_X }, SLIDE_TIME, ease.back.inOut)
      .call(this.rest, this);
  }

  private rest(): void {
    this.x = this.isOut ? 0 : HIDDEN_X;
    this.gBtnMini.visible = this.isOut;
    this.gGroupmini.visible = !this.isOut;
  }
}
