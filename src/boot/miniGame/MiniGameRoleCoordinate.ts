export enum MiniGameDirection {
  Up,
  Down,
  Left,
  Right,
}

export enum MiniGameRoleStatus {
  Stand,
  Moving,
}

/** A place on the board by row and column, with the figure's direction and action there. */
export class MiniGameRoleCoordinate {
  constructor(
    readonly i: number,
    readonly j: number,
    readonly direction: MiniGameDirection,
    public status = MiniGameRoleStatus.Stand,
  ) {}

  changeStatus(status: MiniGameRoleStatus): void {
    this.status = status;
  }
}
