import { CampaignHallManager, HALL_ICONS } from '#activity/hall/CampaignHallManager';
import type { CampaignHallVo } from '#activity/hall/CampaignHallVo';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HallType } from '#core/const/HallType';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { HeroExchangeVo } from './HeroExchangeVo';
import type { M_HERO_EXCHANGE, M_HERO_EXCHANGE_PANEL } from './messages';

export const HALL_OF_ICON: Readonly<Record<number, number | undefined>> = {
  [SystemIconID.HERO_EXCHANGE_1_ICON]: HallType.HERO_EXCHANGE_1,
  [SystemIconID.HERO_EXCHANGE_2_ICON]: HallType.HERO_EXCHANGE_2,
};

/** The offers of the running exchange events, and the bubbles of their icons. */
export class HeroExchangeManager extends Manager {
  /** The offers by the activity's id. */
  private exchanges = new Map<number, HeroExchangeVo[]>();
  /**
   * The heroes that could be exchanged when an activity's icon last got its bubble. It gets another only for a new
   * hero.
   */
  private readonly announced = new Map<number, number[]>();

  parseHeroExchangePanelMsg({ list }: M_HERO_EXCHANGE_PANEL): void {
    this.exchanges = new Map(
      list.map(({ activityId, exchangeInfo }) => [
        activityId.value,
        exchangeInfo.map((info) => new HeroExchangeVo(info)),
      ]),
    );
    GameDispatcher.send(EventName.HERO_EXCHANGE_PANEL_UPDATE);
    this.checkRightUpIconBubble();
  }

  parseHeroExchangeMsg({ activityId, index, exchangeTimes }: M_HERO_EXCHANGE): void {
    const exchange = this.exchanges.get(activityId.value)?.find((its) => its.index === index.value);
    if (exchange) exchange.exchangeTimes = exchangeTimes.value;
    GameDispatcher.send(EventName.HERO_EXCHANGE_SUCCESS);
    this.checkRightUpIconBubble();
  }

  getHeroListByActivityId(activityId: number): readonly HeroExchangeVo[] | null {
    return this.exchanges.get(activityId) ?? null;
  }

  /** The event to which an icon belongs. */
  entryOf(iconId: number): CampaignHallVo | null {
    const hall = HALL_OF_ICON[iconId];
    return hall ? (CampaignHallManager.getInstance().getCampaignHallVoArr(hall)[0] ?? null) : null;
  }

  getHeroExchangeIconState(iconId: number): boolean {
    return this.entryOf(iconId) !== null;
  }

  firstCheckRightUpIconBubble(): void {
    this.announced.clear();
    this.checkRightUpIconBubble();
  }

  checkRightUpIconBubble(): void {
    for (const [activityId, exchanges] of this.exchanges) {
      const icon = HALL_ICONS.get(CampaignHallManager.getInstance().getCampaignHallVo(activityId)?.hallType ?? 0);
      if (!icon || !HALL_OF_ICON[icon]) continue;
      const known = this.announced.get(activityId) ?? [];
      // Offers without a hero don't count, since the window shows only heroes.
      const ready = exchanges.flatMap(({ heroId, isExchangeable }) => (heroId && isExchangeable ? heroId : []));
      this.announced.set(activityId, ready);
      if (ready.some((id) => !known.includes(id)))
        GameDispatcher.send(EventName.ADD_RIGHT_TOP_ICON_BUBBLE, { id: icon });
      else if (!ready.length) GameDispatcher.send(EventName.REMOVE_RIGHT_TOP_ICON_BUBBLE, icon);
    }
  }
}
