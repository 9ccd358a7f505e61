/*
 * Turns talent data into the records that the manager keeps. TalentBaseCfgVo is built from a
 * config row and doesn't change afterwards, while TalentGroupVo holds the player's levels and
 * points and is filled from server messages. A talent's current level is therefore found in the
 * group, never in its config.
 */
import { listOf } from '#core/config/listOf';
import { UrlManager } from '#core/url/UrlManager';
import type { TalentGroupMsgVo, TalentInfoMsgVo, TalentTypeMsgVo } from './messages';

export interface TalentRow {
  readonly type: number;
  readonly name: string;
  readonly icon: string;
  readonly content: string;
  readonly max_lvl: number;
  readonly percent: number;
  /** [0] if the talent is the root of a tree. */
  readonly parent_id: readonly number[];
  readonly child_id: readonly number[];
}

export class TalentBaseCfgVo {
  readonly type: number;
  readonly name: string;
  readonly icon: string;
  readonly content: string;
  readonly maxLv: number;
  /** 0 means that the values are hundredths of a percent. With any other number they are plain. */
  readonly percent: number;
  readonly parentId: readonly number[];
  readonly childId: readonly number[];

  constructor(
    readonly id: number,
    row: TalentRow,
  ) {
    this.type = row.type;
    this.name = row.name;
    this.icon = row.icon;
    this.content = row.content;
    this.maxLv = row.max_lvl;
    this.percent = row.percent;
    this.parentId = listOf(row.parent_id);
    this.childId = listOf(row.child_id);
  }

  /**
   * Relies on the table's mark for a root, a single parent with id 0. An empty list is no root.
   */
  get isRoot(): boolean {
    return this.parentId.length === 1 && this.parentId[0] === 0;
  }

  get iconUrl(): string {
    return UrlManager.getScienceIcon(this.icon);
  }

  /**
   * With percent 0, 250 becomes "2.5%"; otherwise it stays "250".
   */
  valueText(value: number): string {
    return this.percent === 0 ? `${value / 100}%` : `${value}`;
  }
}

export interface TalentInfoVo {
  readonly id: number;
  readonly lv: number;
}

/** One way to distribute the player's points. He can switch between several groups. */
export class TalentGroupVo {
  usedPt = 0;
  readonly talentDic = new Map<number, TalentInfoVo>();
  readonly typeUsedPt = new Map<number, number>();

  constructor(readonly id: number) {}

  /**
   * Clears first, so talents that the message leaves out, as after a reset, lose their old level.
   */
  setData({ talentInfo, typeUsedPt, usedPt }: TalentGroupMsgVo): void {
    this.talentDic.clear();
    this.typeUsedPt.clear();
    this.update(talentInfo, typeUsedPt, usedPt);
  }

  /**
   * Merges: talents and types that aren't listed keep their values. The numbers are new totals
   * that replace the old ones, not amounts to add.
   */
  update(talents: readonly TalentInfoMsgVo[], types: readonly TalentTypeMsgVo[], usedPt: number): void {
    this.usedPt = usedPt;
    for (const { id, lv } of talents) this.talentDic.set(id, { id, lv: lv.value });
    for (const { type, usedPt: points } of types) this.typeUsedPt.set(type.value, points);
  }
}
