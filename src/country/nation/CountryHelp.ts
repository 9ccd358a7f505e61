import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { RoleManager } from '#player/role/RoleManager';
import { CountryManager } from './CountryManager';
import { CountryPanelType, HelpType } from './constants';
import type * as wire from './messages';
import { CountryHelpVo } from './records';

const self = () => RoleManager.selfPlayerVo;
const isOwn = ({ userId }: CountryHelpVo) => userId === self().userId;

/** The requests for help in the player's nation. */
export class CountryHelp {
  private gCountryHelpList: CountryHelpVo[] = [];
  private gHelpNum = 0;

  constructor(private readonly country: CountryManager) {}

  setHelpListMsgVo(list: readonly wire.CountryHelpMsgVo[]): void {
    this.gCountryHelpList = [];
    for (const request of list) this.addHelp(new CountryHelpVo().paraseData(request));
    GameDispatcher.send(EventName.UPDATE_COUNTRY_HELP_LIST);
    this.checkHasRedTips();
  }

  updateHelpListMsgVo(message: wire.CountryHelpMsgVo): void {
    const request = new CountryHelpVo().paraseData(message);
    const known = this.findHelp(request.userId, request.helpId, request.helpType);
    if (known) {
      known.updateDataByMsgVo(message);
      if (known.isComplete) {
        this.gCountryHelpList = this.gCountryHelpList.filter((other) => other !== known);
        GameDispatcher.send(EventName.DELETE_COUNTRY_HELP_ITEM);
      }
    } else this.addHelp(request);
    GameDispatcher.send(known ? EventName.UPDATE_COUNTRY_HELP_ITEM : EventName.UPDATE_COUNTRY_HELP_LIST);
    this.checkHasRedTips();
  }

  /** The player's own requests come first. */
  getCountryHelpList(): readonly CountryHelpVo[] {
    return this.gCountryHelpList;
  }

  /** How many requests of other players are waiting. */
  getHelpNum(): number {
    return this.gHelpNum;
  }

  getHasRedTips(): boolean {
    return this.gHelpNum > 0;
  }

  /** The player's own request for help with this building or science; null if there is none. */
  getCountryHelpByIdAndType(helpId: number, helpType: number = HelpType.BUILD): CountryHelpVo | null {
    return this.findHelp(self().userId, helpId, helpType);
  }

  /** Whether the player can ask for help with a building or a science. He can do so once for each job. */
  canAskHelp(helpId: number, helpType: number = HelpType.BUILD): boolean {
    return self().campid !== 0 && !this.getCountryHelpByIdAndType(helpId, helpType);
  }

  private findHelp(userId: string, id: number, type: number): CountryHelpVo | null {
    return this.gCountryHelpList.find((at) => at.userId === userId && at.helpId === id && at.helpType === type) ?? null;
  }

  private addHelp(request: CountryHelpVo): void {
    if (isOwn(request)) this.gCountryHelpList.unshift(request);
    else if (!request.isComplete) this.gCountryHelpList.push(request);
  }

  private checkHasRedTips(): void {
    const redNumber = this.gCountryHelpList.filter((request) => !isOwn(request)).length;
    if (redNumber === this.gHelpNum) return;
    this.gHelpNum = redNumber;
    GameDispatcher.send(EventName.MAINUI_COUNTRY_RED_ICON);
    this.country.dispatchEventWith(CountryManager.HAS_RED_ICON, false, {
      type: CountryPanelType.COUNTRY_HELP,
      redNumber,
    });
  }
}
