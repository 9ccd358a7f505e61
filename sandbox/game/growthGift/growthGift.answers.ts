/*
 * Sells chains of paid packs in which one pack per chain is on offer at a time. The pack on offer
 * is not stored: it is derived from the purchase counts whenever it is needed, so selling out a
 * pack moves its chain on by itself. The list, the purchase check and the messages after a sale
 * all rely on that same choice.
 */
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import {
  M_ACT_GROW_GIFT_DELETE,
  M_ACT_GROWUP_GIFT_ADD,
  M_ACT_GROWUP_GIFT_LIST,
  M_ACT_GROWUP_GIFT_UPDATE,
} from '#pay/growthGift/messages';
import { rechargeType } from '#pay/recharge/rechargeType';
import { openServerTime } from '../events/Event';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';
import { packOf, sellPacks } from '../recharge/packs';
import { DAY } from '../time';

/** Each pack of a chain is offered after the one before it. */
const CHAINS = [
  {
    type: 1,
    packs: [
      packOf(101, '初露锋芒礼包', 6, 2, { 100002: 60, 110032: 10, 110001: 5 }),
      packOf(102, '崭露头角礼包', 30, 1, { 100002: 300, 110033: 12, 110001: 20, 110044: 2 }),
      packOf(103, '独当一面礼包', 98, 1, { 100002: 980, 110034: 10, 110001: 60, 110118: 3 }),
      packOf(104, '名震天下礼包', 328, 1, { 100002: 3280, 110034: 30, 110057: 1, 110118: 10 }),
    ],
  },
  {
    type: 2,
    packs: [
      packOf(201, '一砖一瓦礼包', 6, 1, { 113002: 5, 113005: 5, 113012: 5, 110210: 1 }),
      packOf(202, '深沟高垒礼包', 30, 1, { 113003: 5, 113006: 5, 113013: 5, 110210: 3 }),
      packOf(203, '固若金汤礼包', 68, 1, { 113003: 12, 113006: 12, 113013: 12, 110210: 6 }),
    ],
  },
  {
    type: 3,
    packs: [
      packOf(301, '小试牛刀礼包', 30, 1, { 110017: 40, 110018: 10, 110061: 20 }),
      packOf(302, '神兵天降礼包', 128, 1, { 110017: 160, 110019: 12, 110062: 15, 110020: 3 }),
    ],
  },
  {
    type: 4,
    /** The chain is offered for this many days after the opening. */
    days: 7,
    packs: [
      packOf(401, '招兵买马礼包', 12, 1, { 110401: 3, 111025: 8, 113008: 5 }),
      packOf(402, '求贤若渴礼包', 68, 1, { 110401: 10, 110402: 4, 110001: 30 }),
    ],
  },
];
type Chain = (typeof CHAINS)[number];

export default function growthGift(game: Game): void {
  const event = hallEvent(game, {
    id: CampaignType.GROW_SELECT,
    hall: HallType.CAMPAIGN,
    sort: 24,
    tell: () => game.send(M_ACT_GROWUP_GIFT_LIST, { growSelectList: CHAINS.map(record) }),
  });
  // A result of 0 means that the chain has no end; a chain with days ends that many days after
  // openServerTime.
  const endOf = ({ days }: Chain) => (days ? openServerTime(game) + days * DAY : 0);
  /** The first pack that isn't sold out. The last one stays even then. */
  const offered = ({ packs }: Chain): Chain['packs'][number] =>
    packs.find(({ id }) => goods.left(id) > 0) ?? packs[packs.length - 1];
  const record = (chain: Chain) => {
    const { id, limit, awards } = offered(chain);
    return {
      index: id,
      itemId: `${id}`,
      buyLimit: limit,
      maxCount: limit,
      count: goods.bought(id),
      effecttiveTime: endOf(chain),
      awardList: awards,
      type: chain.type,
      isShow: 1,
    };
  };
  // Each row carries its chain, so that the callbacks below can tell which pack of the chain is on
  // offer.
  const goods = sellPacks(game, event, {
    type: rechargeType.GROW_SELECT,
    rows: CHAINS.flatMap((chain) => chain.packs.map((pack) => ({ ...pack, chain }))),
    // A later pack can't be bought early. Pack 102 is refused until pack 101 has been bought
    // twice, its limit, and has none left.
    isOffered: ({ id, chain }) => offered(chain).id === id && (!chain.days || game.now() < endOf(chain)),
    // By now the sale must be counted in goods, since offered looks at what is left. After the
    // first purchase of 101 the same pack is still on offer and only its count is updated; after
    // the second, 101 is deleted and 102 added. The last pack of a chain stays on offer when sold
    // out, so it gets an update too.
    onSold({ id, chain }) {
      if (offered(chain).id === id) return game.send(M_ACT_GROWUP_GIFT_UPDATE, { growSelectUpdate: [record(chain)] });
      game.send(M_ACT_GROW_GIFT_DELETE, { growSelectDel: [id] });
      game.send(M_ACT_GROWUP_GIFT_ADD, { growSelectAdd: [record(chain)] });
    },
  });
}
