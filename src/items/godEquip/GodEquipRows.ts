import { ConfigTable } from '#core/config/ConfigTable';
import { single } from '#engine/base/single';
import type { PropVo } from '../prop/PropVo';
import {
  GodEquipConfigVo,
  GodEquipRebuildConfigVo,
  type GodEquipRow,
  GodEquipSuitConfigVo,
  GodEquipSuitNameVo,
  GodEquipUpgradeStarCfgVo,
  kindKey,
} from './configs';

const NO_SUIT = { suitId: 0, star: 0 };

/**
 * The tables of god equipment. They aren't part of the manager: records of items and heroes read them, and the manager
 * imports those records.
 */
export class GodEquipRows {
  readonly suits = new ConfigTable(GodEquipSuitConfigVo);
  readonly suitNames = new ConfigTable(GodEquipSuitNameVo, 'suitId');
  readonly rebuilds = new ConfigTable(GodEquipRebuildConfigVo);
  readonly steps = new ConfigTable(GodEquipUpgradeStarCfgVo);
  private kinds = new Map<number, GodEquipConfigVo>();
  private templates = new Map<number, GodEquipConfigVo>();

  static getInstance(): GodEquipRows {
    return single(GodEquipRows);
  }

  parseKinds(rows: Readonly<Record<string, GodEquipRow>>): void {
    const all = Object.values(rows).map((row) => new GodEquipConfigVo().setData(row));
    this.kinds = new Map(all.map((kind) => [kindKey(kind.itemId, kind.quality, kind.starStep), kind]));
    this.templates = new Map(all.map((kind) => [kind.itemId, kind]));
  }

  kind(tid: number, quality: number, step: number): GodEquipConfigVo | null {
    return this.kinds.get(kindKey(tid, quality, step)) ?? null;
  }

  /** An item that nobody owns, such as in the shop, has no quality yet; it gets the row of the lowest. */
  kindOf({ tid, godEquipQuality, godEquipStarStep }: PropVo): GodEquipConfigVo | null {
    return this.kind(tid, godEquipQuality || 1, godEquipStarStep);
  }

  suitOf(tid: number): { readonly suitId: number; readonly star: number } {
    return this.templates.get(tid) ?? NO_SUIT;
  }
}
