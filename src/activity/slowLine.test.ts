import { expect, test } from 'vitest';
import type { CommandClass } from '#core/wire/BaseCmd';
import { GameSocket } from '#core/wire/GameSocket';
import { M_SYSTEM_ERROR } from '#core/wire/messages';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { playStep } from '#test/tour/playStep';
import type { Step } from '#test/tour/Visit';

interface Outcome {
  readonly sent: readonly string[];
  /** What the player is asked in the end. */
  readonly asked?: string;
}

interface Case extends Outcome {
  /** Leads to the window while the line is quick. */
  readonly open: readonly Step[];
  /** The second tap always comes before the first answer. */
  readonly taps: readonly Step[];
}

const messages = import.meta.glob<Record<string, unknown>>('/src/{activity,pay}/**/messages.ts', { eager: true });
/** The names of the commands that do more than look something up, by their ids. */
const names = new Map(
  Object.values(messages)
    .flatMap((module) => Object.entries(module))
    .filter(([name, value]) => typeof value === 'function' && 'CMD' in value && !name.endsWith('_LIST'))
    .map(([name, value]) => [(value as CommandClass).CMD, name]),
);

const DELAY = 3000;
const ANSWERED = { wait: DELAY };

const FREE_DEAL: readonly Step[] = ['gBtnRefresh', { wait: 300 }];
const operate = (name: string): Step[] => [`icon:OPERATE_ACTIVITY > ${name}`, { wait: 800 }];

const CASES: Readonly<Record<string, Case>> = {
  market: {
    open: ['@OPEN_RANDOM_SHOP_PANEL', ...FREE_DEAL, ...FREE_DEAL, ...FREE_DEAL, { wait: 1500 }],
    taps: ['gBtnRefresh > 确定', 'gBtnBuy#4', 'gBtnRefresh', ANSWERED, '确定'],
    sent: ['C_RANDOM_SHOP_REFRESH'],
    asked: '50元宝',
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
    asked: '400',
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

async function play(game: TestGame, steps: readonly Step[]): Promise<void> {
  for (const step of steps) await playStep(step, (time) => game.run(time));
}

async function outcomeOf(game: TestGame, { open, taps, asked = '' }: Case): Promise<Outcome> {
  await play(game, open);
  game.server.sent.length = 0;
  game.delay = DELAY;
  await play(game, taps);
  await game.run(DELAY);
  game.delay = 0;
  await game.run(1000);
  const sent = game.server.sent.flatMap(({ id }) => names.get(id) ?? []);
  const texts = game.texts().join();
  await play(game, [{ clear: true }]);
  return asked ? { sent, asked: texts.includes(asked) ? asked : texts } : { sent };
}

test('an order counts only for what the player saw, whatever he taps before the answer', async () => {
  const game = await enterWorld({ start: 'late' });
  const refused: number[] = [];
  GameSocket.getInstance().addMsgListener(M_SYSTEM_ERROR, ({ cmdId }) => refused.push(cmdId));
  for (const [name, { open, taps, ...outcome }] of Object.entries(CASES)) {
    expect.soft({ name, ...(await outcomeOf(game, { open, taps, ...outcome })) }).toEqual({ name, ...outcome });
  }
  expect(refused).toEqual([]);
});
