import { listOf } from '#core/config/listOf';
import { Manager } from '#core/state/Manager';

/** The kinds of advice, in the order of the window's pages. */
export const AdviceType = { GROW: 1, RESOURCE: 2, TEAM: 3, QUESTION: 4 } as const;

export interface AdviceRow {
  readonly type?: number;
  readonly icon?: number;
  readonly first_name?: string;
  readonly first_des?: string;
  readonly jump_interface?: string;
  readonly fun_id?: number;
  /** Further pieces of advice. They have the same columns, and use this row's icon. */
  readonly second_name?: readonly AdviceRow[];
  readonly team_recommend?: readonly number[];
}

/** A piece of advice, and the place where the player can follow it. */
export class StrongerSecondConfigVo {
  readonly name: string;
  readonly des: string;
  /** A jump with its parameters, separated by commas; empty or "0" if there is none. */
  readonly jumpId: string;
  /** The function that has to be open for the jump. */
  readonly funId: number;

  constructor(
    row: AdviceRow,
    readonly icon: number,
  ) {
    this.name = row.first_name ?? '';
    this.des = row.first_des ?? '';
    this.jumpId = row.jump_interface ?? '';
    this.funId = row.fun_id ?? 0;
  }
}

export class StrongerConfigVo extends StrongerSecondConfigVo {
  readonly type: number;
  readonly secondList: readonly StrongerSecondConfigVo[];
  readonly teamRecommend: readonly number[];

  constructor(
    readonly id: number,
    row: AdviceRow,
  ) {
    super(row, row.icon ?? 0);
    this.type = row.type ?? AdviceType.GROW;
    this.secondList = listOf(row.second_name).map((entry) => new StrongerSecondConfigVo(entry, this.icon));
    this.teamRecommend = listOf(row.team_recommend);
  }
}

export class StrongerManager extends Manager {
  private readonly rows = this.kept<StrongerConfigVo[]>([]);

  parseConfig(table: Readonly<Record<string, AdviceRow>>): void {
    this.rows.length = 0;
    for (const [id, row] of Object.entries(table)) this.rows.push(new StrongerConfigVo(Number(id), row));
  }

  getConfigListByType(type: number): StrongerConfigVo[] {
    return this.rows.filter((row) => row.type === type);
  }
}
