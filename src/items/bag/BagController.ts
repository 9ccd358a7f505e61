import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { PropType } from '#core/const/PropType';
import { ArrayUtls } from '#core/util/ArrayUtls';
import { type Attempt, attempt, attemptFreely, tellToWait } from '#core/wire/Attempt';
import { whenFree } from '#guide/tutorial/popUps';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { PropVo } from '../prop/PropVo';
import { BagManager } from './BagManager';
import {
  BagPropCmdVo,
  C_BAG_COMPOSE,
  C_BAG_INFO,
  C_BAG_SALE,
  C_BAG_USE,
  M_BAG_AWARD,
  M_BAG_DELETE,
  M_BAG_INFO,
  M_BAG_UPDATE,
} from './messages';

export type BagAmount = Readonly<Pick<PropVo, 'id' | 'count'>>;

/** Keeps the bag as the server has it, and asks the server to use, compose and sell what is in it. */
export class BagController extends Controller {
  private readonly bag = BagManager.getInstance();
  /** The uses of items whose answers may still be on their way. */
  private uses: (BagAmount & { readonly request: Attempt<unknown> })[] = [];

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_BAG_VIEW, this.openBag, this);
    this.addEventListener(EventName.USE_PROP_BY_ID, this.useProp, this);
    this.addEventListener(EventName.USE_ITEM_PATCH, this.useProps, this);
    this.addEventListener(EventName.COMPOSE_PROP_BY_ID, this.compose, this);
    this.addEventListener(EventName.SALE_EQUIP, this.sell, this);
    this.addEventListener(EventName.REQUEST_GOD_EQUIP_ONE_KEY, this.sellGodEquip, this);
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_BAG_INFO, this.replaceAll, this);
    this.socket.addMsgListener(M_BAG_UPDATE, this.update, this);
    this.socket.addMsgListener(M_BAG_DELETE, this.remove, this);
    this.socket.addMsgListener(M_BAG_AWARD, this.showAward, this);
  }

  override gameStartCallBack(): void {
    this.socket.request(C_BAG_INFO);
  }

  /** Also comes after a reconnection, when items may have gone that the client still has. */
  private replaceAll({ props }: M_BAG_INFO): void {
    this.bag.keepOnly(props.map(({ id }) => id));
    this.update({ props });
  }

  private update({ props }: Pick<M_BAG_UPDATE, 'props'>): void {
    this.bag.parseBagMsgData(props);
    this.announce();
  }

  private remove({ ids }: M_BAG_DELETE): void {
    this.bag.deleteProp(ids);
    this.announce();
  }

  private announce(): void {
    this.bag.dispatchEventWith(BagManager.UPDATE);
    this.bag.useItemAfterBuy();
    this.bag.useExpItemAfterBought();
    this.bag.useResoureGetBuyItem();
  }

  /** An army can bring items home during a battle, and `whenFree` shows them after it. */
  private showAward(award: M_BAG_AWARD): void {
    const items = this.bag.useItemReturn(award);
    whenFree(() => GetRewardTipsPanel.show(items));
  }

  private openBag({ data: page }: LumEvent<number | undefined>): void {
    PopPanelManager.creatPanel('bag.BagView')?.open(page);
  }

  /**
   * An item may be used again before the answer, but not more often than the player has it. A hero's card can be used
   * only once, since the server refuses the card of a hero whom the player has.
   */
  private useProp({ data }: LumEvent<BagAmount>): void {
    const { bag } = this;
    const { id, count } = data;
    const held = () => bag.getPropById(id)?.count ?? 0;
    const before = held();
    const most = bag.getPropById(id)?.type === PropType.HERO_CARD ? 1 : before;
    this.uses = this.uses.filter(({ request }) => request.isWaiting);
    const underway = ArrayUtls.sum(this.uses, (use) => (use.id === id ? use.count : 0));
    if (underway && underway + count > most) {
      tellToWait();
      return;
    }
    const order = attemptFreely(C_BAG_USE, { props: amounts([data]) });
    this.uses.push({ id, count, request: order.until(bag, BagManager.UPDATE, () => held() < before) });
  }

  /** In this event, `tid` is the id of a stack in the bag, not of the item's template. */
  private useProps({ data }: LumEvent<readonly { tid: number; count: number }[]>): void {
    const props = data.map(({ tid, count }) => ({ id: tid, count }));
    this.socket.request(C_BAG_USE, { props: amounts(props) });
  }

  private sell({ data }: LumEvent<{ props: readonly BagAmount[] }>): void {
    this.sellProps(data.props);
  }

  private sellGodEquip({ data }: LumEvent<readonly PropVo[]>): void {
    this.sellProps(data);
  }

  /** Here `id` is a template: composing takes debris from all its stacks. */
  private compose({ data: { id, count } }: LumEvent<BagAmount>): void {
    this.socket.request(C_BAG_COMPOSE, { tid: id, count });
  }

  /** A second tap on a sale is a mistake, so only the first one counts until its answer has come. */
  private sellProps(props: readonly BagAmount[]): void {
    const { bag } = this;
    const held = () => props.reduce((sum, { id }) => sum + (bag.getPropById(id)?.count ?? 0), 0);
    const before = held();
    attempt(C_BAG_SALE, { props: amounts(props) }).until(bag, BagManager.UPDATE, () => held() < before);
  }
}

function amounts(props: readonly BagAmount[]): BagPropCmdVo[] {
  return props.map(({ id, count }) => new BagPropCmdVo(id, count));
}
