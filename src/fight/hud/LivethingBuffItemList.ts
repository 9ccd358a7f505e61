import { Container } from '#engine/display/Container';
import type { FightBuffConfigVo } from '../data/configs';
import { FightConst } from '../data/FightConst';
import { LivethingBuffItem } from './LivethingBuffItem';

const PER_ROW = 5;
const PITCH = { x: 22, y: -20 };

/** The icons of a unit's buffs, one for each type. The type of the latest buff comes first. */
export class LivethingBuffItemList extends Container {
  /** The type of each buff, by its id. */
  private readonly types = new Map<number, number>();
  private cells: LivethingBuffItem[] = [];

  addBuff(buffId: number, { buffType }: FightBuffConfigVo): void {
    if (this.types.has(buffId)) return;
    this.types.set(buffId, buffType);
    const cell = this.cellOf(buffType) ?? LivethingBuffItem.getItem();
    cell.setData(buffType, this.countOf(buffType));
    this.arrange([cell, ...this.cells.filter((other) => other !== cell)]);
  }

  /** Does nothing, since the icons don't show how long a buff lasts. */
  updateBuff(): void {}

  removeBuff(buffId: number): void {
    const buffType = this.types.get(buffId);
    if (buffType === undefined) return;
    this.types.delete(buffId);
    const cell = this.cellOf(buffType);
    const count = this.countOf(buffType);
    cell?.setCount(count);
    if (count) return;
    cell?.reset();
    this.arrange(this.cells.filter((other) => other !== cell));
  }

  reset(): void {
    for (const cell of this.cells.splice(0)) cell.reset();
    this.types.clear();
  }

  private cellOf(buffType: number): LivethingBuffItem | undefined {
    return this.cells.find((cell) => cell.isTheSameTypeOfBuff(buffType));
  }

  private countOf(buffType: number): number {
    return [...this.types.values()].filter((type) => type === buffType).length;
  }

  private arrange(cells: LivethingBuffItem[]): void {
    this.cells = cells;
    cells.forEach((cell, at) => {
      cell.position.set(PITCH.x * (at % PER_ROW), PITCH.y * Math.floor(at / PER_ROW));
      if (at < FightConst.BUFF_ICON_COUNT) this.addChild(cell);
      else cell.removeFromParent();
    });
  }
}
