/*
 * Holds what the client knows of the mode: the server's state, the battle log, the last result and
 * the refresh cooldown. A server message replaces its part of the state and then sends an event,
 * on which the windows redraw. The period's end, the open state and the red dot are worked out
 * from the stored values at each read.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { ArrayUtls } from '#core/util/ArrayUtls';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { HeroManager } from '#hero/own/HeroManager';
import { checkMainCityBuildBubble } from '../entrance/pvpModes';
import { hasNewAttack } from '../shared/duels';
import { RankRewardVo } from '../shared/RankRewardVo';
import { RefreshCooldown } from '../shared/RefreshCooldown';
import type { M_HEGEMONY_DATA, M_HEGEMONY_LOG } from './messages';
import {
  type FightHegemonyResultVo,
  type HegemonyBattleLogVo,
  type HegemonyVo,
  hegemonyLogOf,
  stateOf,
} from './records';
import { ATTACK_TEAMS } from './teams';

const PARAM_COST = 426;
const PARAM_DAYS = 428;
const DAY = 86400;

export class HegemonyManager extends Manager {
  readonly awards = new ConfigTable(RankRewardVo, 'id');
  readonly cooldown = new RefreshCooldown();
  hegemonyVo: HegemonyVo | null = null;
  battleLogs: HegemonyBattleLogVo[] = [];
  /** The player has seen all entries of the log up to this time, in the server's seconds. */
  logTime = 0;
  fightHegemonyResultVo: FightHegemonyResultVo | null = null;
  /**
   * Once this is true, `checkBubble` no longer asks for a red dot.
   */
  private hasBeenOpened = false;

  set isOpenHegemony(value: boolean) {
    // An unchanged value stops here, which spares a check of every mode and an update event.
    if (value === this.hasBeenOpened) return;
    this.hasBeenOpened = value;
    checkMainCityBuildBubble();
  }

  /** 0 while the client doesn't know a period. */
  get startTime(): number {
    return this.hegemonyVo?.startTime ?? 0;
  }

  get endTime(): number {
    // With a start of 1000000 and 3 days the end is 1000000 + 3 * 86400 = 1259200. Without data it
    // is 0, as the bare length of the period would be no real time.
    return this.hegemonyVo ? this.startTime + DAY * this.getLastDay() : 0;
  }

  get isActivityOpen(): boolean {
    const now = Math.round(GameManager.getInstance().clientTime);
    // The start belongs to the period and the end doesn't. A start of 0 counts as closed.
    return this.startTime > 0 && this.startTime <= now && now < this.endTime;
  }

  get costArenaCoin(): number {
    return param(PARAM_COST);
  }

  get leftCount(): number | undefined {
    // Undefined means that no data has arrived, and each caller picks its own fallback.
    return this.hegemonyVo?.leftCount;
  }

  get attackFight(): number {
    return ArrayUtls.sum(ATTACK_TEAMS, (id) => HeroManager.getInstance().getCurBattleFight(id));
  }

  get awardConfigList(): RankRewardVo[] {
    return this.awards.all();
  }

  getLastDay(): number {
    return param(PARAM_DAYS);
  }

  updateHegemonyVo(message: M_HEGEMONY_DATA): void {
    // The state is replaced before the events go out, because their listeners read it from here.
    this.hegemonyVo = stateOf(message);
    GameDispatcher.send(EventName.HEGEMONY_MSG_VO_UPDATE);
    checkMainCityBuildBubble();
  }

  updateHegemonyLog({ battleLogs, logTime }: M_HEGEMONY_LOG): void {
    this.battleLogs = battleLogs.map(hegemonyLogOf);
    this.logTime = logTime;
    GameDispatcher.send(EventName.HEGEMONY_FIGHT_LOG_UPDATE);
  }

  checkHasNewLog(): boolean {
    return hasNewAttack(this.battleLogs, this.logTime);
  }

  checkBubble(): boolean {
    if (!SystemOpenManager.getInstance().getSystempOpenConfigVo(SystemIconID.HEGEMONY)?.isOpened) return false;
    // The dot needs a running period, a window not yet opened and at least one free challenge. An
    // unknown count is taken as 0.
    return this.isActivityOpen && !this.hasBeenOpened && (this.leftCount ?? 0) > 0;
  }
}

export const hegemony = (): HegemonyManager => HegemonyManager.getInstance();
