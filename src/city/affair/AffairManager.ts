/*
 * Keeps the affair table and the last state from the server, and derives the main building's red
 * bubble from them. `updateInfo` stores the message before it sets the bubble and sends
 * `AFFAIR_INFO_UPDATE`, so that listeners already read the new numbers.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { AffairConfigVo, type AffairRow } from './AffairConfigVo';
import { AffairInfoVo } from './AffairInfoVo';
import type { M_AFFAIR_INFO } from './messages';

/** The affairs that are waiting for the player in his main building. */
export class AffairManager extends Manager {
  /** Null until the server has sent it. */
  affairInfoVo: AffairInfoVo | null = null;
  /**
   * `kept` spares the table the reset at logout, which turns `affairInfoVo` back into null.
   */
  private readonly configs = this.kept(new Map<number, AffairConfigVo>());

  parseConfig(table: Readonly<Record<string, AffairRow>>): void {
    for (const [key, row] of Object.entries(table)) {
      this.configs.set(Number(key), new AffairConfigVo().setData(Number(key), row));
    }
  }

  getConfig(id: number): AffairConfigVo | null {
    return this.configs.get(id) ?? null;
  }

  updateInfo(message: M_AFFAIR_INFO): void {
    this.affairInfoVo ??= new AffairInfoVo();
    this.affairInfoVo.setData(message);
    this.updateMainCityBubble();
    GameDispatcher.send(EventName.AFFAIR_INFO_UPDATE);
  }

  updateMainCityBubble(): void {
    const affairs = SystemOpenManager.getInstance().getSystempOpenConfigVo(SystemIconID.AFFAIR);
    if (!affairs) return;
    // The bubble is a flag, not a count: 3 waiting affairs give 1. Before the first message the
    // count is taken as 0, so there is no bubble.
    const isDue = affairs.isOpened && (this.affairInfoVo?.num ?? 0) > 0;
    MainCityManager.getInstance().setMapRedBubble(MainCityMapId.MAINCITY, isDue ? 1 : 0);
  }
}
