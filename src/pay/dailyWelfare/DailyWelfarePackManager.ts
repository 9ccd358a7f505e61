import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { CampaignType } from '#core/const/CampaignType';
import { Manager } from '#core/state/Manager';
import type { PropVo } from '#items/prop/PropVo';
import { DailyWelfareCfgVo, DailyWelfareDesVo } from './DailyWelfareVo';
import type { M_DAILY_WELFAREPACK_CFG, M_DAILY_WELFAREPACK_INFO } from './messages';

const FREE_PACK = 1;

export class DailyWelfarePackManager extends Manager {
  private readonly table = new ConfigTable(DailyWelfareDesVo, 'id');
  private packs: readonly DailyWelfareCfgVo[] = [];
  /** How often each was taken today; null until the server has told. */
  private taken: ReadonlyMap<number, number> | null = null;

  parseConfig(rows: Record<string, Partial<DailyWelfareDesVo>>): void {
    this.table.parse(rows);
  }

  initCfgData({ dailyWelfareCfgArr }: M_DAILY_WELFAREPACK_CFG): void {
    this.packs = dailyWelfareCfgArr.map((record) => new DailyWelfareCfgVo().setData(record));
  }

  updataInfoData({ dailyWelfareInfoArr }: M_DAILY_WELFAREPACK_INFO): void {
    this.taken = new Map(dailyWelfareInfoArr.map(({ id, hasBuyCount }) => [id.value, hasBuyCount.value]));
    GameDispatcher.send(EventName.UPDATE_DAILY_WELFARE);
    this.checkBubbleState();
  }

  checkBubbleState(): void {
    if (!this.taken) return;
    const waits = Number(this.taken.get(FREE_PACK) === 0);
    // Whoever has taken the free pack may want to look at the others.
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.DAILY_WELFARE_PACK, waits, false);
  }

  getDailyWelfareDes(id: number): DailyWelfareDesVo | null {
    return this.table.get(id);
  }

  /** The free one. */
  get dailyWelfare(): DailyWelfareCfgVo | null {
    return this.packs[0] ?? null;
  }

  /** Those for sale. */
  get dailyWelfareCfgArr(): DailyWelfareCfgVo[] {
    return this.packs.slice(1);
  }

  getDirectBuyPropList(id: number): readonly PropVo[] | null {
    return this.dailyWelfareCfgArr.find((pack) => pack.id === id)?.propArr ?? null;
  }

  /** How often a pack was taken today; null if the server hasn't said. */
  getDirectBuyInfo(id: number): number | null {
    return this.taken?.get(id) ?? null;
  }
  /** So is a pack that the server left out; before it has told, nothing was taken. */
  isSoldOut({ id, limitBuyCount }: DailyWelfareCfgVo): boolean {
    const taken = this.taken ? (this.taken.get(id) ?? Number.POSITIVE_INFINITY) : 0;
    return taken >= limitBuyCount;
  }
}
