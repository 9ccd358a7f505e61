import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { cityLevel } from '#maincity/level/cityLevel';
import { BagManager } from '../bag/BagManager';
import type { PropMsgVo } from '../prop/messages';
import type { PropVo } from '../prop/PropVo';
import { propOf } from '../prop/propOf';
import type { M_EQUIPPED_TREASURE_LIST } from './messages';
import { cellIdOf, TreasureCellConfigVo, type TreasureCellRow } from './TreasureCellConfigVo';

/** The cells in which the player wears treasures. A worn treasure isn't in the bag. */
export class TreasureManager extends Manager {
  private cells: readonly TreasureCellConfigVo[] = this.kept([]);
  /** The worn treasures by cell. */
  private readonly worn = new Map<number, PropVo>();

  parseCells(rows: Readonly<Record<string, TreasureCellRow>>): void {
    this.cells = Object.entries(rows).map(([id, row]) => new TreasureCellConfigVo(Number(id), row));
  }

  updateEquippedTreasureList({ treasureList }: M_EQUIPPED_TREASURE_LIST): void {
    this.worn.clear();
    for (const { cellId, itemInfo } of treasureList) this.worn.set(cellId.value, propOf(itemInfo));
    GameDispatcher.send(EventName.EQUIPPED_TREASURE_LIST_UPDATE);
  }

  updateEquippedTreasure(cellId: number, record: PropMsgVo | null = null): void {
    if (record) this.worn.set(cellId, propOf(record));
    else this.worn.delete(cellId);
    GameDispatcher.send(EventName.EQUIPPED_TREASURE_UPDATE);
  }

  getEquippedTreasureByCellId(cellId: number): PropVo | null {
    return this.worn.get(cellId) ?? null;
  }

  /** The worn treasures of a sub-type; 0 stands for all. */
  getEquippedTreasureListBySubType(subtype: number): PropVo[] {
    return [...this.worn.values()].filter((treasure) => !subtype || treasure.subtype === subtype);
  }

  isEquippedTreasureByTid(tid: number): boolean {
    return [...this.worn.values()].some((treasure) => treasure.tid === tid);
  }

  getTreasureConfig(cellId: number): TreasureCellConfigVo | null {
    return this.cells.find(({ id }) => id === cellId) ?? null;
  }

  /** The suit in whose cell the treasure is; 0 if it isn't worn. */
  getTreasureEquipSuit(itemId: number): number {
    return this.cells.find(({ id }) => this.worn.get(id)?.id === itemId)?.suitId ?? 0;
  }

  getSuitOpenLevel(suit: number): number {
    return this.getTreasureConfig(cellIdOf(suit, 1))?.suitNeedLv ?? 0;
  }

  getCellOpenLevel(cellId: number): number {
    return this.getTreasureConfig(cellId)?.cellNeedLv ?? 0;
  }

  checkTreasureSuitOpen(suit: number): boolean {
    return cityLevel() >= this.getSuitOpenLevel(suit);
  }

  checkTreasureCellOpen(cellId: number): boolean {
    return cityLevel() >= this.getCellOpenLevel(cellId);
  }

  /** Whether the cell is open and empty, and the bag has a treasure that the player may put there. */
  isCellAddBubble(cellId: number): boolean {
    const cell = this.getTreasureConfig(cellId);
    return !!cell && this.anyWaits([cell]);
  }

  isSuitAddBubble(suit: number): boolean {
    return this.anyWaits(this.cells.filter(({ suitId }) => suitId === suit));
  }

  isAddBubble(): boolean {
    return this.anyWaits(this.cells);
  }

  private anyWaits(cells: readonly TreasureCellConfigVo[]): boolean {
    const level = cityLevel();
    const spare = BagManager.getInstance().getTreasureBySubType(0);
    const kinds = new Set(spare.filter(({ minLv }) => minLv <= level).map(({ subtype }) => subtype));
    return cells.some(
      (cell) =>
        level >= Math.max(cell.suitNeedLv, cell.cellNeedLv) && !this.worn.has(cell.id) && kinds.has(cell.cellType),
    );
  }
}

/** The order in all lists of treasures: the best quality first. */
export const finestFirst = (a: PropVo, b: PropVo): number => b.color - a.color || a.tid - b.tid;
