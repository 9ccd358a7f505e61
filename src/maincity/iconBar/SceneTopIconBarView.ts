import { LoginRewardManager } from '#activity/loginReward/LoginRewardManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { SystemIconID } from '#core/const/SystemIconID';
import { Image } from '#core/picture/Image';
import { Timer } from '#core/time/Timer';
import { Container } from '#engine/display/Container';
import type { Point, Size } from '#engine/display/DisplayObject';
import { Engine } from '#engine/Engine';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Group } from '#engine/layout/Group';
import { Scroller } from '#engine/list/Scroller';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { tutorial } from '#guide/tutorial/tutorial';
import { FirstPayManager } from '#pay/firstPay/FirstPayManager';
import { ActivityBaseIcon } from './ActivityBaseIcon';
import { ActivityClassifyIcon } from './ActivityClassifyIcon';
import { type BaseIcon, bySortId, ICON_HEIGHT, ICON_WIDTH } from './BaseIcon';
import { BaseIconContainer } from './BaseIconContainer';
import { startClock, stopClock } from './iconClocks';

const SLOT = 73;
/** The additional height of an icon with a text or a countdown below its name. */
const CAPTION = 16;
/** The largest visible height of the column. The half icon at its end shows that it can be scrolled. */
const WINDOW_HEIGHT = SLOT * 8.5;
/** The visible area reaches this far to the left, since the panels of groups open there. */
const PANEL_ROOM = 330;
const COLUMN = { left: -13, middle: 40, width: 106 };
const FOLDED_HEIGHT = 156;
const FOLD_TIME = 50;
const TEXT_Y = 66;
const BESIDE_PITCH = 86;
/** The lower end of the icons beside the column. A group's panel opens below it. */
const BESIDE_BOTTOM = 86;
const PULSE_TIME = 1000;
const GUIDE = { stage: 'LOGIN_GIFT', step: 2 };

/** These icons come first, and stay visible when the column is folded. */
const HALLS: readonly number[] = [SystemIconID.WELFARE_ICON, SystemIconID.ACTIVITY_ICON];
/** These icons are to the left of the column, and are always visible. */
const BESIDE: readonly number[] = [SystemIconID.FIRST_PAY_ICON, SystemIconID.OVER_BALANCE_GIFT];

const isHall = ({ systemId }: BaseIcon) => HALLS.includes(systemId);
const isBeside = ({ systemId }: BaseIcon) => BESIDE.includes(systemId);

export interface IconCountdown {
  readonly systemId: number;
  readonly endTime: number;
  /** 1 if the time counts down to the start, 2 if it counts down to the end. */
  readonly state: number;
}

const roomOf = (entry: BaseIcon) =>
  SLOT + (entry instanceof ActivityBaseIcon && !isBeside(entry) && entry.hasCaption ? CAPTION : 0);

/** The column's icons. An open panel doesn't change its height. */
class Column extends Group {
  length = 0;

  override get contentSize(): Size {
    return { width: 0, height: this.length };
  }
}

/** The column of activities at the top right. It reaches from x = −13 to x = 93, and begins at y = −10. */
export class SceneTopIconBarView extends BaseIconContainer {
  readonly gIconBg = this.addChild(new Image('mainUI_json.mainUI_imgIconBg_png'));
  private readonly gIconLayer = new Column();
  readonly gIconLayerScroller = this.addChild(new Scroller(this.gIconLayer));
  private readonly gClassifyIconLayer = this.addChild(new Container());
  private readonly gClassifyIconDic = new Map<number, ActivityClassifyIcon>();
  private readonly window = this.gIconLayerScroller.mask;
  private readonly engine = Engine.getInstance();
  private gIsShow = true;
  /** True if the tutorial has opened a group. It then stays open until the player taps an icon. */
  private gIsGuideStopClick = false;
  private guideTimeout = 0;
  private pulsing: BaseIcon | null = null;

  constructor() {
    super();
    const { gIconBg, gIconLayerScroller: scroller } = this;
    gIconBg.scale9Grid = { x: 21, y: 20, width: 64, height: 5 };
    gIconBg.position.set(COLUMN.left, -10);
    scroller.x = -PANEL_ROOM;
    scroller.width = PANEL_ROOM + COLUMN.left + COLUMN.width;
    scroller.height = WINDOW_HEIGHT;
    scroller.scrollPolicyH = 'off';
    scroller.touchArea = false;
    scroller.addEventListener(EngineEvent.CHANGE, this.onScroll, this);
    this.updateIconPosition();

    const restart = (id: number) => () => startClock(this.getSceneIcon(id));
    this.listen(EventName.ADD_RIGHT_TOP_ICON, this.onAddIconHandler);
    this.listen(EventName.REMOVE_RIGHT_TOP_ICON, this.onRemoveIconHandler);
    this.listen(EventName.ADD_RIGHT_TOP_ICON_BUBBLE, this.onAddIconBubbleHandler);
    this.listen(EventName.REMOVE_RIGHT_TOP_ICON_BUBBLE, this.onRemoveIconBubbleHandler);
    this.listen(EventName.ADD_RIGHT_TOP_ICON_COUNTDOWN, this.onAddCountdown);
    this.listen(EventName.REMOVE_RIGHT_TOP_ICON_COUNTDOWN, this.onRemoveCountdown);
    this.listen(EventName.ACTIVITY_CLASSIFY_ICON_CLICK, this.onGroupTap);
    this.listen(EventName.REFRESH_ONLINE_AWARD_TIME, restart(SystemIconID.WECHAT_ONLINE_AWARD));
    this.listen(EventName.UPDATE_LIMITED_TIME_GIFT_LEFT_TIME, restart(SystemIconID.LIMITED_TIME_GIFT));
    this.listen(EventName.UPDATE_LOGINREWARD_VIEW, this.showLoginReward);
    this.listen(EventName.FIRST_PAY_STATE_CHANGE, this.firstPayStatesChang);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    this.engine.stage.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onStageTap, this, true);
    Timer.add(2, 1, this, this.addGuide);
  }

  get hasOpenGroup(): boolean {
    return [...this.gClassifyIconDic.values()].some((group) => group.isOpen);
  }

  override onAddIconHandler(event: LumEvent<number>): void {
    const id = event.data;
    if (this.getSceneIcon(id)) return;
    super.onAddIconHandler(event);
    startClock(this.getSceneIcon(id));
    if (id === SystemIconID.LOGINREWARD_ICON) this.showLoginReward();
    if (id === SystemIconID.FIRST_PAY_ICON) this.firstPayStatesChang();
    // If the icon's time is already over, it has been removed again.
    if (this.getSceneIcon(id)) GameDispatcher.send(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, id);
  }

  /** Adds an icon, unless there is one for the same function. */
  override addIcon(icon: ActivityBaseIcon): void {
    if (this.getSceneIcon(icon.systemId)) return;
    this.adopt(icon);
    icon.txtY = TEXT_Y;
    icon.onCaption = () => {
      this.groupOf(icon)?.refreshIconList();
      this.lineUp(0);
    };
    const { classifyId } = icon;
    const group = this.groupOf(icon);
    if (group) group.addIcon(icon);
    else if (classifyId > 0) this.gClassifyIconDic.set(classifyId, new ActivityClassifyIcon(classifyId, icon));
    this.updateIconPosition();
  }

  override removeIcon(id: number): void {
    const icon = this.getSceneIcon(id);
    if (!icon) return;
    this.discard(icon);
    this.updateIconPosition();
  }

  /** The place of an icon; if it is in a closed group, that of the group. */
  override getSceneIconPos(id: number): Point | null {
    const icon = this.getSceneIcon(id);
    if (!icon) return null;
    const entry = this.entryOf(icon);
    return (this.groupOf(icon)?.isOpen ? icon : entry).stagePos;
  }

  override updateIconPosition(): void {
    const entries = new Set([...this.gAllIconsDic.values()].map((icon) => this.entryOf(icon)));
    for (const group of this.gClassifyIconDic.values()) if (!entries.has(group)) group.removeFromParent();
    this.gAllIcons = [...entries].sort((a, b) => this.iconSortFuc(a, b));
    this.gAllIcons.filter(isBeside).forEach((icon, k) => {
      if (!icon.parent) this.gClassifyIconLayer.addChild(icon);
      icon.position.set(COLUMN.middle - BESIDE_PITCH * (k + 1), ICON_HEIGHT / 2);
    });
    this.lineUp(0);
  }

  /** Unfolds the column, or folds it so that only the halls stay. */
  goTween(show: boolean): void {
    this.gIsShow = show;
    if (!show) this.closeGroups();
    this.lineUp(FOLD_TIME);
  }

  /** Updates the icon of the first payment. It pulses while its prize can be claimed, and disappears after that. */
  firstPayStatesChang(): void {
    const icon = this.getSceneIcon(SystemIconID.FIRST_PAY_ICON);
    const state = FirstPayManager.getInstance();
    if (!icon) return;
    if (!state.hasPrize) {
      // The icon is removed through the bus, since the HUD counts the icons by these events.
      if (state.hasCharge) GameDispatcher.send(EventName.REMOVE_RIGHT_TOP_ICON, icon.systemId);
    } else if (this.pulsing !== icon) {
      this.pulsing = icon;
      tween(icon, { loop: true }).to({ scaleX: 1.1, scaleY: 1.1 }, PULSE_TIME).to({ scaleX: 1, scaleY: 1 }, PULSE_TIME);
    }
  }

  override dispose(): void {
    super.dispose();
    this.gIconLayerScroller.stopAnimation();
    this.engine.stage.removeEventListener(EngineTouchEvent.TOUCH_TAP, this.onStageTap, this, true);
    this.engine.clock.clearTimeout(this.guideTimeout);
    Timer.remove(this, this.addGuide);
  }

  protected override iconSortFuc(a: BaseIcon, b: BaseIcon): number {
    const rank = (entry: BaseIcon) => (isHall(entry) ? HALLS.indexOf(entry.systemId) : HALLS.length);
    return rank(a) - rank(b) || bySortId(a, b);
  }

  protected override discard(icon: ActivityBaseIcon): void {
    stopClock(icon);
    super.discard(icon);
    const group = this.groupOf(icon);
    group?.removeIcon(icon);
    if (!group || group.gIconArray.length) return;
    this.gClassifyIconDic.delete(group.classifyId);
    group.removeFromParent();
    group.dispose();
  }

  protected override bubbleChanged(icon: ActivityBaseIcon): void {
    this.groupOf(icon)?.refreshIconList();
  }

  protected override onIconClickHandler(event: EngineTouchEvent): void {
    this.gIsGuideStopClick = false;
    super.onIconClickHandler(event);
  }

  protected override openFunction(id: number): void {
    this.gIsGuideStopClick = false;
    this.closeGroups();
    if (id === SystemIconID.LIMITED_TIME_RANK_ICON) GameDispatcher.send(EventName.OPEN_CAMPAIGN_TIME_RANk_PANEL);
    else GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, id);
  }

  private groupOf({ classifyId }: BaseIcon): ActivityClassifyIcon | undefined {
    return this.gClassifyIconDic.get(classifyId);
  }

  /** The icon itself, or the group that is shown for it in the column. */
  private entryOf(icon: BaseIcon): BaseIcon {
    const group = this.groupOf(icon);
    return group?.displayIconCount ? group : icon;
  }

  private lineUp(time: number): void {
    const { gIconLayer, gIconBg, gIsShow } = this;
    const column = this.gAllIcons.filter((entry) => !isBeside(entry));
    let height = 0;
    gIconLayer.length = 0;
    for (const entry of column) {
      const shown = gIsShow || isHall(entry);
      const y = shown ? gIconLayer.length + ICON_HEIGHT / 2 : SLOT * HALLS.length;
      const middle = gIconLayer.length + SLOT / 2;
      if (middle <= WINDOW_HEIGHT) height = middle;
      if (shown) gIconLayer.length += roomOf(entry);
      const settle = () => Object.assign(entry, { y, visible: shown });
      // Each icon lies below the upper ones, since their texts reach down to it.
      if (!entry.parent) gIconLayer.addChild(entry);
      gIconLayer.setChildIndex(entry, 0);
      entry.x = PANEL_ROOM + COLUMN.middle;
      entry.visible ||= shown;
      stopTweens(entry);
      if (time) tween(entry).to({ y }, time).call(settle);
      else settle();
    }
    gIconLayer.childSizeChanged();
    const isLong = gIconLayer.length > WINDOW_HEIGHT;
    this.gIconLayerScroller.height = isLong ? height : WINDOW_HEIGHT;
    // The mask is set only for long columns, since it costs time in every frame.
    this.gIconLayerScroller.mask = isLong ? this.window : null;
    gIconBg.height = gIsShow ? Math.min(gIconLayer.length, this.gIconLayerScroller.height - gIconBg.y) : FOLDED_HEIGHT;
    gIconBg.visible = gIconLayer.length > 0;
  }

  private openGroup(group: ActivityClassifyIcon): void {
    this.closeGroups();
    const middle = group.y - this.gIconLayerScroller.scrollV;
    const top = this.gAllIcons.some(isBeside) ? BESIDE_BOTTOM : 0;
    group.setContainerVisible(true, top - middle, this.gIconLayerScroller.height - middle);
  }

  private closeGroups(): void {
    for (const group of this.gClassifyIconDic.values()) group.setContainerVisible(false);
  }

  private onGroupTap({ data: classifyId }: LumEvent<number>): void {
    const group = this.gClassifyIconDic.get(classifyId);
    this.gIsGuideStopClick = false;
    if (group && !group.isOpen) this.openGroup(group);
    else this.closeGroups();
  }

  private onStageTap({ target }: EngineTouchEvent): void {
    if (this.gIsGuideStopClick) return;
    for (const group of this.gClassifyIconDic.values()) if (!group.contains(target)) group.setContainerVisible(false);
  }

  private onScroll(): void {
    if (!this.gIsGuideStopClick) this.closeGroups();
  }

  private onAddCountdown({ data: { systemId, endTime, state } }: LumEvent<IconCountdown>): void {
    const icon = this.getSceneIcon(systemId);
    if (!icon) return;
    // A running countdown would keep its old colour, so it is replaced.
    icon.removeCountDown();
    icon.addCountDown(endTime, state === 1 ? "<font color='#ffd766'>{0}</font>" : '{0}');
    icon.gTimeView?.setTxtStrokeColor(0);
    icon.gTimeView?.position.set((ICON_WIDTH - icon.gTimeView.width) / 2, TEXT_Y);
  }

  private onRemoveCountdown({ data: id }: LumEvent<number>): void {
    this.getSceneIcon(id)?.removeCountDown();
  }

  private showLoginReward(): void {
    const icon = this.getSceneIcon(SystemIconID.LOGINREWARD_ICON);
    if (icon) icon.stateTxt = LoginRewardManager.getInstance().iconText;
  }

  private addGuide(): void {
    if (!tutorial.checkIsInGuideArray([[GUIDE.stage, GUIDE.step]])) return;
    GameDispatcher.send(EventName.RIGHT_TOP_ICON_VISIBLE, { visible: true, isTween: false });
    const icon = this.getSceneIcon(SystemIconID.LOGINREWARD_ICON);
    if (!icon) return;
    // The tutorial's finger is placed now, so the icon must be in its final place and visible.
    this.lineUp(0);
    const entry = this.entryOf(icon);
    this.gIconLayerScroller.scrollV = Math.max(0, entry.y + SLOT / 2 - this.gIconLayerScroller.height);
    if (entry instanceof ActivityClassifyIcon) {
      const { clock } = this.engine;
      this.gIsGuideStopClick = true;
      // The group is opened and closed at once, which works out the panel's place. It opens again a moment later, since
      // the tap that led here would close it.
      this.openGroup(entry);
      this.closeGroups();
      clock.clearTimeout(this.guideTimeout);
      this.guideTimeout = clock.setTimeout(this.openGroup, this, 100, entry);
    }
    const { x, y } = this.toLocal({ x: 35, y: 35 }, icon);
    tutorial.pointAt({ ...GUIDE, view: this, x, y, tap: () => this.openFunction(icon.systemId) });
  }
}
