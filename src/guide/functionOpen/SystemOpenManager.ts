import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { registeredIcons } from './icons';
import { SystemOpenConfigVo, type SystemOpenRow } from './SystemOpenConfigVo';

/** Knows which functions of the game the player may use by now. */
export class SystemOpenManager extends Manager {
  /** The buildings that have yet to be shown appearing. */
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

  /** The function's row, or null; callers decide what a function without one is. */
  getSystempOpenConfigVo(systemId: number): SystemOpenConfigVo | null {
    return this.byId.get(systemId) ?? null;
  }

  /** The function that a jump leads to, or null. Several may share a screen, which is there with the first to open. */
  getSystempOpenConfigVoByType(jumpId: number): SystemOpenConfigVo | null {
    const owners = this.byJump.get(jumpId) ?? [];
    return owners.find(({ isOpened }) => isOpened) ?? owners[0] ?? null;
  }

  /** A function without a row isn't open. */
  isSystempOpen(systemId: number): boolean {
    return this.getSystempOpenConfigVo(systemId)?.isOpened ?? false;
  }

  /**
   * Puts the icons on the main screen that belong there by now, and takes away those that don't, before the next frame
   * is drawn: at a login a dozen features ask for it.
   */
  updateSystemIcon(): void {
    oncePerFrame(this.placeIcons, this);
  }

  private placeIcons(): void {
    for (const [id, isWanted] of registeredIcons()) {
      const vo = this.getSystempOpenConfigVo(id);
      const shown = vo !== null && (vo.isOpened || vo.isShow) && isWanted();
      const event = SystemIconID.isSceneTopIcon(id)
        ? [EventName.ADD_RIGHT_TOP_ICON, EventName.REMOVE_RIGHT_TOP_ICON]
        : [EventName.ADD_BOTTOM_ICON, EventName.REMOVE_BOTTOM_ICON];
      GameDispatcher.send(event[shown ? 0 : 1], id);
    }
  }
}
