import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { Timer } from '#core/time/Timer';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { cityLevel } from '#maincity/level/cityLevel';
import { IconDots, showTopIcon } from '../shared/IconDots';
import { FORMWORK_ICONS, GENERAL_FORMWORK } from './formworks';
import type { M_ADMIN_ACTIVITY_INFO, M_ADMIN_ACTIVITY_STATE_UPDATE } from './messages';
import { OPERATE_ACTIVITY_TYPE } from './OPERATE_ACTIVITY_TYPE';
import { OperateActivityVo } from './OperateActivityVo';
import { type OperatePage, operatePageOf } from './operatePages';

const now = () => GameManager.getInstance().clientTime;

/** The activities that operators have set up, and the icons and red dots of their formworks. */
export class OperateActivityManager extends Manager {
  readonly dots = new IconDots();
  private readonly gActivityDatas = new Map<number, OperateActivityVo>();
  /** The activities that were visible when the icons were last updated. */
  private gNotFinishActivity: OperateActivityVo[] = [];
  /** Until this time no activity starts or ends, so the timer has nothing to do, unless the city's level changes. */
  private readonly quiet = { until: 0, level: 0 };

  initAllOperateAcitivityInfo({ adminActivityList }: M_ADMIN_ACTIVITY_INFO): void {
    for (const record of adminActivityList)
      this.gActivityDatas.set(record.id, new OperateActivityVo().parseData(record));
    this.announce();
  }

  updateOperateAcitivityInfo({ id, adminActivity }: M_ADMIN_ACTIVITY_STATE_UPDATE): void {
    const activity = (this.gActivityDatas.get(id) ?? new OperateActivityVo()).parseData(adminActivity);
    this.gActivityDatas.set(activity.id, activity);
    this.announce(activity.activityType);
  }

  getActivityDataById(id: number): OperateActivityVo | null {
    return this.gActivityDatas.get(id) ?? null;
  }

  /** The visible activity of this type. It needn't have a page in the window. */
  getActivityByType(type: number): OperateActivityVo | null {
    return this.showing(type)[0] ?? null;
  }

  getActivityIdByType(type: number): number {
    return this.getActivityByType(type)?.id ?? -1;
  }

  isCanShowActivityByType(type: number): boolean {
    return this.getActivityByType(type) !== null;
  }

  /** The current day of the activity, counted from 0. */
  getActivityCurDayByType(type: number): number {
    const activity = this.getActivityByType(type);
    return activity ? Math.max(0, Math.floor((now() - activity.startTime) / TimeUtil.DAY_SECOND)) : 0;
  }

  /** The end of the activity in the server's seconds; 0 if none of this type is visible. */
  getRemainingTimeByType(type: number): number {
    return this.getActivityByType(type)?.endTime ?? 0;
  }

  getFormworkByVo(type: number): number {
    return this.getActivityByType(type)?.formwork ?? 0;
  }

  getClassByType(type: number): (new () => OperatePage) | null {
    return operatePageOf(type)?.Page ?? null;
  }

  /** The two notices, which have a window of their own. */
  isMergeCountryNoticeType(type: number): boolean {
    return type === OPERATE_ACTIVITY_TYPE.NEW_SEASON_NOTICE || type === OPERATE_ACTIVITY_TYPE.MERGE_COUNTRY_NOTICE;
  }

  getNotFinishActivity(): OperateActivityVo[] {
    return this.showing().filter(({ activityType }) => operatePageOf(activityType));
  }

  getAllOpenData(formwork: number = GENERAL_FORMWORK): OperateActivityVo[] {
    return this.getNotFinishActivity().filter(
      (vo) => !this.isMergeCountryNoticeType(vo.activityType) && (vo.formwork || formwork) === formwork,
    );
  }

  isAllFinsish(formwork: number = GENERAL_FORMWORK): boolean {
    return !this.getAllOpenData(formwork).length;
  }

  getAllOpenMergeCountryNoticeData(): OperateActivityVo[] {
    return this.getNotFinishActivity().filter(({ activityType }) => this.isMergeCountryNoticeType(activityType));
  }

  isAllMergeCountryNoticeFinsish(): boolean {
    return !this.getAllOpenMergeCountryNoticeData().length;
  }

  /** The icons of all formworks may come as soon as the function of one of them is open. */
  showsIconOf(formwork: number): boolean {
    const isAnyOpen = [...FORMWORK_ICONS.values()].some((icon) => SystemOpenManager.getInstance().isSystempOpen(icon));
    return isAnyOpen && !this.isAllFinsish(formwork);
  }

  checkNotFinishGift(): void {
    this.gNotFinishActivity = this.showing();
    for (const [formwork, icon] of FORMWORK_ICONS) showTopIcon(icon, this.showsIconOf(formwork));
    this.checkActivityIconBubble();
  }

  checkActivityIconBubble(): void {
    const lit = new Set<number>();
    for (const { activityType, formwork } of this.gNotFinishActivity) {
      const dot = operatePageOf(activityType)?.dot;
      if (dot && !lit.has(formwork) && dot.hasDot()) lit.add(formwork);
    }
    // An activity without a formwork is listed under every icon, so its dot lights them all.
    const isLitEverywhere = lit.has(0);
    for (const [formwork, icon] of FORMWORK_ICONS) this.dots.set(icon, isLitEverywhere || lit.has(formwork));
  }

  stopWatching(): void {
    Timer.remove(this, this.onTimerUpdateOperateActivity);
  }

  /** The visible activities, or only those of one type, sorted by id. */
  private showing(type?: number): OperateActivityVo[] {
    const level = cityLevel();
    const time = now();
    const asked = [...this.gActivityDatas.values()].filter((vo) => type === undefined || vo.activityType === type);
    return asked.filter((vo) => vo.isShown(time, level)).sort((a, b) => a.id - b.id);
  }

  private announce(type?: number): void {
    this.quiet.until = 0;
    Timer.add(1, 0, this, this.onTimerUpdateOperateActivity);
    this.checkNotFinishGift();
    GameDispatcher.send(EventName.OPERATE_ACTIVITY_VISIBLE);
    GameDispatcher.send(EventName.OPERATE_ACTIVITY_STATE_CHANGE, type);
    GameDispatcher.send(EventName.OPERATE_ACTIVITY_RED_BUBBLE);
  }

  /**
   * Announces activities that start or end. The server also reports this, but perhaps a moment before this client's
   * clock gets there.
   */
  private onTimerUpdateOperateActivity(): void {
    const { quiet } = this;
    const level = cityLevel();
    if (now() < quiet.until && level === quiet.level) return;
    const times = [...this.gActivityDatas.values()].flatMap((vo) => [vo.showStartTime, vo.showEndTime]);
    quiet.until = Math.min(...times.filter((time) => time > now()));
    quiet.level = level;
    const before = this.gNotFinishActivity;
    const after = this.showing();
    const changed = [...before.filter((vo) => !after.includes(vo)), ...after.filter((vo) => !before.includes(vo))];
    for (const { activityType } of changed) this.announce(activityType);
  }
}
