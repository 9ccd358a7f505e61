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
  /** For each pack how often it was taken today; null until the server has sent it. */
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
    // `false` keeps the hall on this page after the free pack was claimed, so that the player can look at the others.
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.DAILY_WELFARE_PACK, waits, false);
  }

  getDailyWelfareDes(id: number): DailyWelfareDesVo | null {
    return this.table.get(id);
  }

  /** The free pack, which is the first one. */
  get dailyWelfare(): DailyWelfareCfgVo | null {
    return this.packs[0] ?? null;
  }

  /** The packs that are sold. */
  get dailyWelfareCfgArr(): DailyWelfareCfgVo[] {
    return this.packs.slice(1);
  }

  getDirectBuyPropList(id: number): readonly PropVo[] | null {
    return this.dailyWelfareCfgArr.find((pack) => pack.id === id)?.propArr ?? null;
  }

  /** How often a pack was taken today; null if the server hasn't sent it. */
  getDirectBuyInfo(id: number): number | null {
    return this.taken?.get(id) ?? null;
  }
  /** A pack that is missing in the server's list also counts as sold out. Until the list arrives, no pack does. */
  isSoldOut({ id, limitBuyCount }: DailyWelfareCfgVo): boolean {
    const taken = this.taken ? (this.taken.get(id) ?? Number.POSITIVE_INFINITY) : 0;
    return taken >= limitBuyCount;
  }
}
