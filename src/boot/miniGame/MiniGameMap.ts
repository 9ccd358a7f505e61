import { MiniGameCnf } from './MiniGameCnf';
import { MiniGameDirection, MiniGameRoleCoordinate } from './MiniGameRoleCoordinate';

const FIRE = 2;
const EXIT = { i: -1, j: MiniGameCnf.DefaultJ };

const STEPS: Readonly<Record<MiniGameDirection, readonly [rows: number, columns: number]>> = {
  [MiniGameDirection.Up]: [-1, 0],
  [MiniGameDirection.Down]: [1, 0],
  [MiniGameDirection.Left]: [0, -1],
  [MiniGameDirection.Right]: [0, 1],
};

export interface GridCell {
  readonly i: number;
  readonly j: number;
}

export const isExit = ({ i, j }: GridCell): boolean => i === EXIT.i && j === EXIT.j;

/** The present state of a level. Pushing a box changes this copy and not the level's original layout. */
export class MiniGameMap {
  readonly cells: readonly number[][];

  constructor(layout: readonly (readonly number[])[]) {
    this.cells = layout.map((row) => [...row]);
  }

  /**
   * Whether the figure or a box can enter a cell. The figure can also enter the exit and cells with boxes, which it
   * pushes. A box needs a free cell.
   */
  isPosValid(i: number, j: number, isRole: boolean): boolean {
    if (isRole && isExit({ i, j })) return true;
    const value = this.cells[i]?.[j];
    return value !== undefined && value < (isRole ? FIRE : 1);
  }

  /** The next cell in this direction, or null if the figure or box can't be there. */
  canMove(direction: MiniGameDirection, { i, j }: GridCell, isRole: boolean): MiniGameRoleCoordinate | null {
    const [rows, columns] = STEPS[direction];
    const to = new MiniGameRoleCoordinate(i + rows, j + columns, direction);
    return this.isPosValid(to.i, to.j, isRole) ? to : null;
  }

  /**
   * The cell to which a step leads, and the cell of a box that is pushed, if there is one. Null if the step isn't
   * possible.
   */
  step(direction: MiniGameDirection, from: GridCell): { to: MiniGameRoleCoordinate; push: GridCell | null } | null {
    const to = this.canMove(direction, from, true);
    if (!to) return null;
    if (!this.cells[to.i]?.[to.j]) return { to, push: null };
    const push = this.canMove(direction, to, false);
    return push && { to, push };
  }

  moveBox(from: GridCell, to: GridCell): void {
    this.cells[from.i][from.j] = 0;
    this.cells[to.i][to.j] = 1;
  }
}
