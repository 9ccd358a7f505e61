import { amountsOf } from '../prop/amounts';
// Rows of the forge's tables as they are stored, and their constants.

export interface ForgeMaterial {
  readonly tid: number;
  readonly num: number;
}

/** The kinds of products that are made at once. */
export const CompoundType = { BAOWU: 0, ZHANMA: 1, JEWEL: 2 } as const;

export const ExchangeType = { MERGE: 1, BREAK: 2 } as const;

export interface CompoundRow {
  /** One of `CompoundType`. */
  readonly totaltype: number;
  /** The group within the compound type, from 0. */
  readonly detailedtype: number;
  readonly equip_id: number;
  readonly material_list: readonly ForgeMaterial[];
  readonly assets_list: readonly ForgeMaterial[];
}

/** Materials by their place in the list. */
export type Materials = Readonly<Record<number, ForgeMaterial>>;

export interface TreasureCompoundRow {
  readonly suit: number;
  readonly suit_name: string;
  readonly need_time: number;
  readonly material_list: Materials;
}

export interface MaterialExchangeRow {
  readonly type: number;
  readonly merge_material_list?: Materials;
  readonly break_material_list?: Materials;
}

export type ForgeTable<Row> = Readonly<Record<string, Row>>;

export const FORGE_SPEED_UP_ITEMS: readonly number[] = [111061, 111062, 111063, 111064];

const WHOLE = 10000;

/** The time that a treasure takes. `bonus` is the forge's additional speed, in ten-thousandths. */
export const forgingTime = (seconds: number, bonus: number): number =>
  bonus > 0 ? Math.ceil((WHOLE * seconds) / (bonus + WHOLE)) : seconds;

export const recipeCost = ({ material_list, assets_list }: CompoundRow): { tid: number; count: number }[] =>
  [material_list, assets_list].flatMap(amountsOf);
