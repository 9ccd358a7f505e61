import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { Timer } from '#core/time/Timer';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { IconDots, showTopIcon } from '../shared/IconDots';
import { CampaignHallConfigVo } from './CampaignHallConfigVo';
import { CampaignHallVo } from './CampaignHallVo';
import { hallPageOf } from './hallPages';
import { hallQuestions } from './hallQuestions';
import type { CampaignHallMsgVo, M_CAMPAIGN_HALL_UPDATE } from './messages';

/** The icons of the halls that have a window. Only these icons get a red dot. */
export const WINDOW_ICONS: ReadonlyMap<number, number> = new Map([
  [HallType.CAMPAIGN, SystemIconID.ACTIVITY_ICON],
  [HallType.WELFARE, SystemIconID.WELFARE_ICON],
  [HallType.OPEN_SERVER_ACTIVITY, SystemIconID.OPEN_SERVER_ACTIVITY_ICON],
  [HallType.KINGDOM_CELEBRATION, SystemIconID.KINGDOM_CELEBRATION_ICON],
  [HallType.SEASON_ACTIVITY, SystemIconID.SEASON_ACTIVITY],
  [HallType.FUND_ACTIVITY, SystemIconID.OVER_BALANCE_FUND],
]);

export const HALL_ICONS: ReadonlyMap<number, number> = new Map([
  ...WINDOW_ICONS,
  [HallType.LIMITED_TIME_REWARD, SystemIconID.LIMITED_TIME_REWARD_ICON],
  [HallType.LIMITED_TIME_RANK, SystemIconID.LIMITED_TIME_RANK_ICON],
  [HallType.HERO_EXCHANGE_1, SystemIconID.HERO_EXCHANGE_1_ICON],
  [HallType.HERO_EXCHANGE_2, SystemIconID.HERO_EXCHANGE_2_ICON],
]);

/** Pages that cost money. They cause no red dot where the platform forbids payments. */
const PAID_ENTRIES: readonly number[] = [
  CampaignType.DAYPAY,
  CampaignType.ADDPAY,
  CampaignType.MONTH_CARD,
  CampaignType.SEVENPAY,
  CampaignType.LOTTERYDRAW,
];

const isOpen = (icon: number) => SystemOpenManager.getInstance().isSystempOpen(icon);

/** The running activities of each hall, and the halls' icons and red dots. */
export class CampaignHallManager extends Manager {
  readonly table = new ConfigTable(CampaignHallConfigVo, 'id');
  /** For each `CampaignType` the count that its page has reported for the red dot. */
  readonly hallIconRedDic = new Map<number, number>();
  readonly dots = new IconDots();
  openServerTime = 0;
  /** True while a window opens. Its first page then delays its own animation. */
  gIsDelay = false;
  private entries: CampaignHallVo[] = [];

  parseMsgVoArr(records: readonly CampaignHallMsgVo[]): void {
    this.entries = records.flatMap((record) => this.createCampaignVo(record) ?? []);
    this.listChanged();
  }

  /** An ended entry stays listed until the server sends a new list without it. */
  parseCampaignStatus({ campaignHallVo, status }: M_CAMPAIGN_HALL_UPDATE): void {
    const known = this.getCampaignHallVo(campaignHallVo.id.value);
    const entry = known ?? this.createCampaignVo(campaignHallVo);
    if (entry) entry.status = status.value;
    if (entry && !known) this.entries.push(entry);
    this.listChanged();
  }

  createCampaignVo(record: CampaignHallMsgVo): CampaignHallVo | null {
    const row = this.table.get(record.id.value);
    if (!row) console.warn('客户端跟服务端配置不一致');
    return row && new CampaignHallVo(record, row, this);
  }

  /** Call this after the list has changed. It updates the windows, icons and dots. */
  listChanged(): void {
    this.dispatchEventWith(EventName.UPDATE_CAMPAIGNHALL_INFO);
    GameDispatcher.send(EventName.UPDATE_CAMPAIGNHALL_INFO);
    this.setCampHallIconState();
    this.onOpenMonarchHandler();
    if (this.getOpenServerActivityStatus()) Timer.add(2, 0, this, this.onOpenServerActivityCheck);
  }

  /** The first entry whose id or page type is `key`; null if none is running. */
  getCampaignHallVo(key: number): CampaignHallVo | null {
    return this.entries.find(({ id, skinType }) => id === key || skinType === key) ?? null;
  }

  getCampaignHallVoArr(hall: number): CampaignHallVo[] {
    return this.entries.filter((entry) => entry.hallType === hall && isListed(entry)).sort(this.onActiveIdSort);
  }

  onActiveIdSort(a: CampaignHallVo, b: CampaignHallVo): number {
    const areContests = a.hallType === HallType.LIMITED_TIME_RANK && b.hallType === a.hallType;
    return (areContests ? a.getState() - b.getState() : a.sorrtID - b.sorrtID) || a.id - b.id;
  }

  /** The server's time at which the hall's last entry ends; the current time if all have ended. */
  getCampaignHallVoTime(hall: number): number {
    return (
      Math.max(0, ...this.getCampaignHallVoArr(hall).map((entry) => entry.getSurplusTime())) +
      GameManager.getInstance().serverSec
    );
  }

  getSeasonActivityTime(): number {
    return Math.max(0, ...hallQuestions.seasonEnds());
  }

  getOpenServerActivityStatus(): boolean {
    return this.getCampaignHallVoArr(HallType.OPEN_SERVER_ACTIVITY).some((entry) => entry.getSurplusTime() > 0);
  }

  onOpenServerActivityCheck(): void {
    if (this.getOpenServerActivityStatus()) return;
    this.stopCheck();
    showTopIcon(SystemIconID.OPEN_SERVER_ACTIVITY_ICON, false);
  }

  stopCheck(): void {
    Timer.remove(this, this.onOpenServerActivityCheck);
  }

  showsIconOf(hall: number): boolean {
    if (!isOpen(HALL_ICONS.get(hall) ?? 0)) return false;
    if (hall === HallType.OPEN_SERVER_ACTIVITY) return this.getOpenServerActivityStatus();
    return this.getCampaignHallVoArr(hall).length > 0;
  }

  showsMonarchIcon(): boolean {
    return isOpen(SystemIconID.MONARCH) && this.entries.some(({ skinType }) => skinType === CampaignType.MONARCH);
  }

  setCampHallIconState(): void {
    for (const [hall, icon] of HALL_ICONS) showTopIcon(icon, this.showsIconOf(hall));
    this.updateMainUIRedTip();
  }

  onOpenMonarchHandler(): void {
    showTopIcon(SystemIconID.MONARCH, this.showsMonarchIcon());
  }

  /**
   * Reports how much waits on the pages of a type. When the count drops to 0, an open hall shows its next page with a
   * red dot, unless `movesOn` is false.
   */
  setHallIconRedVisible(type: number, count: number, movesOn = true): void {
    const before = this.hallIconRedDic.get(type);
    if (before === count) return;
    this.hallIconRedDic.set(type, count);
    this.dispatchEventWith(EventName.CAMPAIGNHALL_RED_TIP);
    const wentOut = (before ?? 0) > 0 && count <= 0;
    if (wentOut && movesOn && type !== CampaignType.LOTTERYDRAW)
      GameDispatcher.send(EventName.REFRESH_CAMPAIGNHALL_SELECT_TAB, type);
    this.updateMainUIRedTip();
  }

  getHadllIconRedVo(type: number): number | undefined {
    return this.hallIconRedDic.get(type);
  }

  updateMainUIRedTip(): void {
    const lit = new Set<number>();
    for (const [type, count] of this.hallIconRedDic) {
      const entry = count > 0 ? this.getCampaignHallVo(type) : null;
      if (!entry || !isListed(entry)) continue;
      if (!(PAID_ENTRIES.includes(entry.id) && WebInterfaceUtil.isShieldRecharge())) lit.add(entry.hallType);
    }
    for (const [hall, icon] of WINDOW_ICONS) this.dots.set(icon, lit.has(hall));
  }
}

const isListed = ({ skinType }: CampaignHallVo): boolean => hallPageOf(skinType)?.isListed() ?? true;
