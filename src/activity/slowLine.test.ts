/*
 * Plays a set of windows in which a player taps on before the server has answered, and names the
 * orders that may result. Each case opens a window, makes its taps, and lists the commands
 * expected. All cases are handed to one call and share one world.
 */
import { test } from 'vitest';
import { ANSWERED, type Haste, playHastily } from '#test/game/playHastily';
import { enterWorld } from '#test/game/startClient';
import type { Step } from '#test/tour/Visit';

/**
 * The market case does this three times before its own taps, with a pause after each refresh.
 */
const FREE_DEAL: readonly Step[] = ['gBtnRefresh', { wait: 300 }];
/**
 * Opens a page of the operate activities by its title and gives it time to appear.
 */
const operate = (name: string): Step[] => [`icon:OPERATE_ACTIVITY > ${name}`, { wait: 800 }];

/**
 * The number of entries in `sent` matters. In the count dialog, the buy button is tapped with 3
 * and again with 2, yet one C_SHOP_BUY is listed. The two goods at fixed prices list their command
 * twice, once for each good. The cases with ANSWERED among their taps also have `says`, a text
 * such as 50元宝 for the market.
 */
const CASES: Readonly<Record<string, Haste>> = {
  market: {
    open: ['@OPEN_RANDOM_SHOP_PANEL', ...FREE_DEAL, ...FREE_DEAL, ...FREE_DEAL, { wait: 1500 }],
    taps: ['gBtnRefresh > 确定', 'gBtnBuy#4', 'gBtnRefresh', ANSWERED, '确定'],
    sent: ['C_RANDOM_SHOP_REFRESH'],
    says: '50元宝',
  },
  store: {
    open: ['@OPEN_PROPSHOPREFRESH_PANEL', { wait: 1000 }],
    taps: ['gBtnRefresh', 'gBtnBuy#3'],
    sent: ['C_ACTIVITY_MALL_REFRESH'],
  },
  'a count in a dialog': {
    open: ['icon:MALL_ICON', { wait: 1000 }, '购买', { type: '3' }],
    taps: ['gBtnBuy', { type: '2' }, 'gBtnBuy'],
    sent: ['C_SHOP_BUY'],
  },
  'scratch cards': {
    open: operate('刮刮乐'),
    taps: ['刮开有奖 > 确定', 'gBtnOneKey', ANSWERED, '确定'],
    sent: ['C_AA_SCRATCHCARD_DO'],
    says: '400',
  },
  prayer: {
    open: ['gBtnGameHall > 神将之路 > gBtnPray'],
    taps: ['gBtnOne', 'gBtnTen', '确定'],
    sent: ['C_GOD_EQUIP_PRAY_DO'],
  },
  'timed summon': {
    open: operate('限时招募'),
    taps: ['gBtnSummonOne', 'gBtnSummonTen', '确定'],
    sent: ['C_LIMITED_TIME_SUMMON_HERO'],
  },
  wheels: {
    open: ['building:LOTTERY', { wait: 1500 }],
    taps: ['gBtnFresh', '抽一次'],
    sent: ['C_ACT_TREASURE_REFRESH'],
  },
  'national day': {
    open: ['icon:NATIONAL_DAY > 国庆连灯', { wait: 800 }],
    taps: ['gBtnOne', { wait: 500 }, 'gBtnTen'],
    sent: ['C_AA_NATIONAL_DAY_LOTTERY'],
  },
  'mid-autumn': {
    open: ['icon:MID_AUTUMN > 中秋赏月', { wait: 800 }],
    taps: ['gBtnItem', { wait: 500 }, 'gBtnGold'],
    sent: ['C_AA_MID_AUTUMN_LOTTERY'],
  },
  'card game': {
    open: [...operate('名将牌局'), 'gBtnStart', { wait: 2000 }],
    taps: ['gBtnAdd', { wait: 1000 }, 'gBtnFinish'],
    sent: ['C_AA_CARDGAME_ADD'],
  },
  'a card, then ten': {
    open: ['icon:KINGDOM_CELEBRATION_ICON > 幸运翻牌'],
    taps: ['gImgCard', { wait: 300 }, 'gBtnTen'],
    sent: ['C_HAPPY_LOTTERY_LOTTERY'],
  },
  'two goods at fixed prices': {
    open: operate('限时宝藏'),
    taps: ['gBtnBuy', 'gBtnBuy#2'],
    sent: ['C_LIMITED_TIME_TREASURE_BUY', 'C_LIMITED_TIME_TREASURE_BUY'],
  },
  turntable: {
    open: operate('欢乐转盘'),
    taps: ['gBtnApply_1', { wait: 800 }, 'gBtnApply_2'],
    sent: ['C_AA_HAPPY_TURNPLATE_LOTTERY'],
  },
};

test('an order counts only for what the player saw, whatever he taps before the answer', async () => {
  await playHastily(await enterWorld({ start: 'late' }), CASES);
});
