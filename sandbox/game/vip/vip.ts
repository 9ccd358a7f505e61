import { rowsOf } from '#content/tables';
import { ContactType, M_SUPER_VIP_CFG, M_VIP_DATA, VipDataMsgVo, VipGiftState } from '#player/vip/messages';
import type { Amount } from '../bag/Bag';
import type { Game } from '../Game';
import { changePlayer } from '../player';
import { make } from '../records';

export const VIP_LEVELS = rowsOf<{ exp: number; build_speed_time: number; gift: Amount[]; new_price: number }>('vip');
const LEVELS = Object.keys(VIP_LEVELS).map(Number);
const GOLD_FOR_MONEY = 10;
const SUPER_VIP = { showIconGold: 2000, payGold: 5000 };

export class Vip {
  readonly bought = new Set<number>();
  isShow = 0;
}

/** The seconds at the end of each upgrade that are free because of the player's VIP level. */
export const freeBuildTime = (game: Game): number => VIP_LEVELS[game.player.vipLevel.value]?.build_speed_time ?? 0;

export function giftStateOf(game: Game, level: number): number {
  if (game.state(Vip).bought.has(level)) return VipGiftState.GETTED;
  return level <= game.player.vipLevel.value ? VipGiftState.ABLE : VipGiftState.UNABLE;
}

export function tellVip(game: Game): void {
  const { vipIntegral, vipLevel } = game.player;
  game.send(M_VIP_DATA, {
    exp: vipIntegral,
    lvl: vipLevel.value,
    list: LEVELS.slice(1).map((lvl) => make(VipDataMsgVo, { lvl, state: giftStateOf(game, lvl) })),
    equipBagMaxCount: 500,
    isShow: game.state(Vip).isShow,
  });
}

export function tellSuperVip(game: Game): void {
  const qualifies = game.player.totalPay >= SUPER_VIP.payGold;
  game.send(M_SUPER_VIP_CFG, {
    ...SUPER_VIP,
    status: Number(qualifies),
    type: ContactType.TEXT,
    value: qualifies ? 'kefu@example.com' : '',
    isOpen: 1,
  });
}

/** Adds experience that wasn't paid for, such as an item's. The level follows it. */
export function addVipExp(game: Game, exp: number): void {
  const vipIntegral = game.player.vipIntegral + exp;
  const vipLevel = Math.max(0, ...LEVELS.filter((level) => (VIP_LEVELS[level]?.exp ?? 0) <= vipIntegral));
  changePlayer(game, { vipIntegral, vipLevel });
  tellVip(game);
}

/** Counts a payment, in gold, towards `totalPay`, `totalMoney`, VIP and super VIP. It gives no gold; `dailyPay` is the caller's. */
export function countPayment(game: Game, gold: number): void {
  const totalPay = Math.max(0, game.player.totalPay + gold);
  changePlayer(game, { totalPay, totalMoney: Math.floor(totalPay / GOLD_FOR_MONEY) });
  addVipExp(game, gold);
  tellSuperVip(game);
}
