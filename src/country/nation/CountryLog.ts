/*
 * Keeps the log lines sorted and announces each change. Both the full list and a single new line
 * pass through `setLog`, the only place that replaces the stored array.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SysParamManager } from '#core/config/SysParamManager';
import { GameManager } from '#core/state/GameManager';
import { CountryLogVo } from './CountryLogVo';
import { CountryParam } from './constants';
import type * as wire from './messages';

const USUAL_LOG_LENGTH = 50;

/** The log of the player's nation. */
export class CountryLog {
  private gCountryLogDataArray: CountryLogVo[] = [];

  initCountryLogDataArray({ logMsgArray }: wire.M_COUNTRY_LOG_LIST): void {
    this.setLog(logMsgArray.map((line) => new CountryLogVo().setData(line)));
  }

  updateCountryLogDataArray({ logMsg }: wire.M_COUNTRY_LOG_ADD): void {
    const lines = [new CountryLogVo().setData(logMsg), ...this.gCountryLogDataArray];
    const most = SysParamManager.getInstance().getSysParameter(CountryParam.LOG_LENGTH) ?? USUAL_LOG_LENGTH;
    // One line comes in, so at most one goes out: with a limit of 50, the 51st is dropped, which
    // is the oldest of the sorted log.
    this.setLog(lines.length > most ? lines.slice(0, -1) : lines);
  }

  /** The newest first. */
  getCountryLogDataArray(): readonly CountryLogVo[] {
    return this.gCountryLogDataArray;
  }

  private setLog(lines: CountryLogVo[]): void {
    // While the client can't receive commands, the old log stays and no event is sent.
    if (!GameManager.getInstance().isCanReceiveServerCmd) return;
    this.gCountryLogDataArray = lines.sort((a, b) => b.getTime() - a.getTime());
    GameDispatcher.send(EventName.UPDATE_COUNTRY_LOG);
  }
}
