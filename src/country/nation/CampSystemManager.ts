import { Manager } from '#core/state/Manager';
import { amountsOf } from '#items/prop/amounts';
import { RoleManager } from '#player/role/RoleManager';
import type { DonateCfgVo, NobilityBonusRow, NobilityRow } from './configs';
import { DonatePrice } from './constants';
import type { M_COUNTRY_DONATE_INFO } from './messages';

/** A bonus in percent for the resource with the item id `type`. */
interface CampSystemAttVo {
  readonly type: number;
  readonly val: number;
}

class CampSystemNobilityCfgVo {
  level = 0;
  name = '';
  /** How much experience the promotion to this level takes. */
  exp = 0;
  readonly addAtt: CampSystemAttVo[] = [];

  parseCfg(level: number, { name, exp }: NobilityRow): void {
    Object.assign(this, { level, name, exp });
  }
}

interface DonateInfoVo {
  /** The item id of the resource. */
  readonly resType: number;
  /** How often the player has donated it today. */
  readonly count: number;
}

/** The ranks of nobility, and the donations that raise the player's rank. */
export class CampSystemManager extends Manager {
  static readonly UPDATE_DONATE = 'UPDATE_DONATE';

  private readonly gNobillityCfgDic = this.kept(new Map<number, CampSystemNobilityCfgVo>());
  private readonly gResDic_1 = this.kept(new Map<number, DonateCfgVo>());
  private readonly gResDic_2 = this.kept(new Map<number, DonateCfgVo>());
  private gDonateDic = new Map<number, DonateInfoVo>();

  parseNobilityCFG(table: Readonly<Record<string, NobilityRow>>): void {
    for (const [level, row] of Object.entries(table)) this.nobilityAt(Number(level)).parseCfg(Number(level), row);
  }

  parseAddProduceCfg(table: Readonly<Record<string, NobilityBonusRow>>): void {
    for (const { addAtt } of this.gNobillityCfgDic.values()) addAtt.length = 0;
    for (const { lvl, award } of Object.values(table)) {
      this.nobilityAt(lvl).addAtt.push(...amountsOf(award).map(({ tid, count }) => ({ type: tid, val: count })));
    }
  }

  parseDonateCfg(table: Readonly<Record<string, DonateCfgVo>>): void {
    this.gResDic_1.clear();
    this.gResDic_2.clear();
    for (const row of Object.values(table)) this.pricesOf(row.type).set(row.num, row);
  }

  parseDonateInfo({ donate_Info }: M_COUNTRY_DONATE_INFO): void {
    this.gDonateDic = new Map(donate_Info.map((state) => [state.resType, state]));
    this.dispatchEventWith(CampSystemManager.UPDATE_DONATE);
  }

  getNobilityCFG(): ReadonlyMap<number, CampSystemNobilityCfgVo> {
    return this.gNobillityCfgDic;
  }

  /** Null if the player has the highest rank. */
  get nextNobility(): CampSystemNobilityCfgVo | null {
    return this.gNobillityCfgDic.get(RoleManager.selfPlayerVo.titledLvl + 1) ?? null;
  }

  get canRise(): boolean {
    return !!this.nextNobility && RoleManager.selfPlayerVo.titledExp >= this.nextNobility.exp;
  }

  getDonateInfo(): ReadonlyMap<number, DonateInfoVo> {
    return this.gDonateDic;
  }

  getDonateConsumeCfg(type: number, count: number): DonateCfgVo | null {
    return this.pricesOf(type).get(count) ?? null;
  }

  /** How many donations a day are possible: the table has a price for each of them. */
  getDonateLimit(type: number): number {
    return this.pricesOf(type).size;
  }

  private pricesOf(type: number): Map<number, DonateCfgVo> {
    return type === DonatePrice.BUILD ? this.gResDic_1 : this.gResDic_2;
  }

  private nobilityAt(level: number): CampSystemNobilityCfgVo {
    const nobility = this.gNobillityCfgDic.get(level) ?? new CampSystemNobilityCfgVo();
    this.gNobillityCfgDic.set(level, nobility);
    return nobility;
  }
}
