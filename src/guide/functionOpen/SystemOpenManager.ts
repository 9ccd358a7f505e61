import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { earlyIcons, registeredIcons } from './icons';
import { SystemOpenConfigVo, type SystemOpenRow } from './SystemOpenConfigVo';

/** Which functions of the game the player can use. */
export class SystemOpenManager extends Manager {
  /** Buildings whose appearance still has to be shown as an animation. */
  readonly needCreateAnimationBuildingIdArray: number[] = [];
  private readonly byId = this.kept(new Map<number, SystemOpenConfigVo>());
  private readonly byJump = this.kept(new Map<number, SystemOpenConfigVo[]>());

  parseData(table: Readonly<Record<string, Partial<SystemOpenRow>>>): void {
    this.byId.clear();
    this.byJump.clear();
    for (const [key, row] of Object.entries(table)) {
      const vo = new SystemOpenConfigVo();
      vo.setData(key, row);
      this.byId.set(vo.systemId, vo);
      if (vo.handlerType) this.byJump.set(vo.handlerType, [...(this.byJump.get(vo.handlerType) ?? []), vo]);
    }
  }

  /** Null if the table has no row for this function. Callers decide whether such a function counts as open. */
  getSystempOpenConfigVo(systemId: number): SystemOpenConfigVo | null {
    return this.byId.get(systemId) ?? null;
  }

  /**
   * The function to which a jump belongs; null if there is none. If several functions share a screen, an open one is
   * preferred.
   */
  getSystempOpenConfigVoByType(jumpId: number): SystemOpenConfigVo | null {
    const owners = this.byJump.get(jumpId) ?? [];
    return owners.find(({ isOpened }) => isOpened) ?? owners[0] ?? null;
  }

  /** A function that isn't in the table counts as closed. */
  isSystempOpen(systemId: number): boolean {
    return this.getSystempOpenConfigVo(systemId)?.isOpened ?? false;
  }

  /**
   * Adds and removes icons on the main screen, depending on which functions are open. This happens once before the next
   * frame, since many features call it during a login.
   */
  updateSystemIcon(): void {
    oncePerFrame(this.placeIcons, this);
  }

  private placeIcons(): void {
    for (const [id, isWanted] of registeredIcons()) {
      const vo = this.getSystempOpenConfigVo(id);
      const shown = (vo?.isOpened || vo?.isShow || earlyIcons.has(id)) && isWanted();
      const event = SystemIconID.isSceneTopIcon(id)
        ? [EventName.ADD_RIGHT_TOP_ICON, EventName.REMOVE_RIGHT_TOP_ICON]
        : [EventName.ADD_BOTTOM_ICON, EventName.REMOVE_BOTTOM_ICON];
      GameDispatcher.send(event[shown ? 0 : 1], id);
    }
  }
}
