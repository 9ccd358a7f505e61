/*
 * Checks on a slow connection that taps made before an answer don't commit the player to something
 * he hasn't seen. The first test feeds a table of hasty tap sequences to `playHastily`. The second
 * plays one case by hand: a double tap on a purchase whose price has changed meanwhile.
 */
import { expect, test } from 'vitest';
import { ANSWERED, type Haste, playHastily } from '#test/game/playHastily';
import { playLate } from '#test/game/playLate';
import type { Step } from '#test/tour/Visit';
import { C_THOUSAND_FLOORS_TOWER_BUY_TIMES } from './tower/messages';
import { ThousandFloorsTowerPanel } from './tower/ThousandFloorsTowerPanel';

/**
 * Builds a path of taps, so `hall('千层塔')` gives `gBtnGameHall > 千层塔`.
 */
const hall = (name: string) => `gBtnGameHall > ${name}`;
/**
 * `arena(2)` gives `building:ARENA > cell:2`.
 */
const arena = (place: number) => `building:ARENA > cell:${place}`;
/** The question for a second purchase opens before the first purchase is answered, and is confirmed after that. */
const BUY_TWICE: readonly Step[] = ['gBtnBuy > 购买', 'gBtnBuy', ANSWERED, '购买'];

/**
 * Each key names a case. `open` leads to the screen, after the commands in `gm` if there are any,
 * and `taps` are the hasty ones. `sent` names the requests in question and `says` holds words for
 * the screen; where nothing is to be read, `says` is left out. Cases such as 'two challenges' tap
 * twice for the same thing, yet name its request once.
 */
const HASTE: Readonly<Record<string, Haste>> = {
  'attempts at a boss': {
    open: [hall('个人首领')],
    taps: ['gBtnAddTimes > 购买', 'gBtnAddTimes', ANSWERED, '购买'],
    sent: ['C_MINE_BOSS_BUY_TIMES'],
    says: '总价：,100',
  },
  'attempts at the tower': {
    open: [hall('千层塔')],
    taps: BUY_TWICE,
    sent: ['C_THOUSAND_FLOORS_TOWER_BUY_TIMES'],
    says: '总价：,100',
  },
  'attempts at the camps': {
    open: [hall('阵营战'), 'gImgCamp_2'],
    taps: BUY_TWICE,
    sent: ['C_CAMP_BATTLE_BUY_COUNT'],
    says: '总价：,40',
  },
  'a dungeon, bought and swept': {
    open: [hall('日常副本')],
    taps: ['gBtnBuy > 确定', 'gBtnSweep'],
    sent: ['C_DAILY_DUP_BUY'],
  },
  'the trial, from its foot': {
    gm: ['set trial 5'],
    open: [hall('武将试炼')],
    taps: ['gBtnReset > 确定', 'gBtnSweep', '扫荡', '一键上阵', '扫荡'],
    sent: ['C_TRIAL_RESET'],
    says: '一键上阵',
  },
  'expeditions that a refresh exchanges': {
    open: ['building:EXPEDITION'],
    taps: ['gBtnRefresh', 'gBtnLock > 确定'],
    sent: ['C_EXPEDITION_REFRESH'],
  },
  'opponents that a refresh exchanges': {
    open: [arena(1)],
    taps: ['gBtnRefresh', 'gBtnFight', 'gBtnBattle'],
    sent: ['C_ARENA_REFRESH'],
  },
  'two challenges': {
    open: [arena(1)],
    taps: ['gBtnFight', 'gBtnBattle', 'gBtnFight#2', 'gBtnBattle'],
    sent: ['C_ARENA_BATTLE'],
  },
  'two challenges of three teams': {
    gm: ['hegemony teams'],
    open: [arena(2), 'gBtnBattle', 'gBtnFight', '第3队'],
    taps: ['gBtnBattle', 'gBtnFight#2', '第3队', 'gBtnBattle'],
    sent: ['C_HEGEMONY_BATTLE'],
  },
  'a stage whose enemies come after the battle has begun': {
    open: [hall('征服'), '2-1', 'gBtnEmbattle', '一键上阵'],
    taps: ['开战', '2-1'],
    sent: ['C_CONQUER_BATTLE'],
    says: '跳过,GM',
  },
  'a boss whose team comes after the battle has begun': {
    open: [hall('个人首领'), 'gBtnChallenge', 'gBtnEmbattle', '一键上阵'],
    taps: ['开战', 'gBtnChallenge'],
    sent: ['C_MINE_BOSS_BATTLE'],
    says: '跳过,GM',
  },
  'two replays': {
    gm: ['arena attack', 'arena attack'],
    open: [arena(1), '战报'],
    taps: ['gBtnReplay', 'gBtnReplay#2'],
    sent: ['C_ARENA_REPLAY'],
  },
  'an opponent whom nobody has seen': {
    gm: ['totalwar score 790'],
    open: [arena(4), 'gBtnBattle', { until: '更换对手' }, { wait: 10_000 }],
    taps: ['更换对手', { wait: 2700 }, '取消', 'gBtnBattle'],
    sent: ['C_TOTAL_WAR_REFRESH'],
  },
  "a team's name, and then its conditions": {
    gm: ['set team 1'],
    open: [arena(3), 'gBtnBattle', 'gBtnRename', { type: '虎豹骑' }],
    taps: ['确定', 'gBtnClose', 'gBtnCondition', '确定'],
    sent: ['C_TEAM_PK_TEAM_UPDATE_CONDITION'],
    says: '需要审核',
  },
  'a duel, and then an inspiration': {
    gm: ['join contest', 'contest battle'],
    open: ['争鼎', { wait: 3000 }, 'gGroupAttackers', '战况'],
    taps: ['gBtnPK', 'gBtnInspire > 确定'],
    sent: ['C_ZHENGBA_BATTLE_CITY_PK'],
  },
  'a city, swept and its sweeps bought': {
    gm: ['set sweepPower 12'],
    open: ['回城', { wait: 3000 }, '征战', { until: '下一城' }, { clear: true }, 'gBtnSweep', { wait: 800 }],
    taps: ['扫荡一次', 'gBtnAddSweeps > 确定'],
    sent: ['C_CITY_SWEEP'],
    says: '第1次扫荡',
  },
};

// All cases run one after another in the same game, so a case starts with whatever the earlier
// ones have bought or fought.
test('fights, sweeps and attempts count only for what the player saw, whatever he taps before the answer', async () => {
  const { game } = await playLate();
  await playHastily(game, HASTE);
});

// The delay is set only after the question for the first purchase is open, so that just the
// purchases are slow.
test('a double tap that leads to a new price does not agree to it', async () => {
  const { game, tap } = await playLate();
  await tap('玩法', '千层塔');
  const { gBtnBuy } = game.find(ThousandFloorsTowerPanel)!;
  await tap(gBtnBuy);
  game.delay = 800;
  // Confirms the first purchase and at once taps the buy button again, while the answer is still
  // held back.
  await tap('购买', gBtnBuy);
  // Running for 1000 outlasts the delay of 800, so the first purchase is settled before the double
  // tap.
  await game.run(1000);
  await game.doubleTap('购买');
  await game.run(1000);
  // The one request is the first purchase. Neither half of the double tap may have added another,
  // though the new price of 100 is now on screen.
  expect(game.server.sentOf(C_THOUSAND_FLOORS_TOWER_BUY_TIMES)).toHaveLength(1);
  expect(game.texts()).toContain('100');
  // A separate tap, made with the new price in view, does agree to it and brings the count to two.
  await game.tap('购买');
  await game.run(1000);
  expect(game.server.sentOf(C_THOUSAND_FLOORS_TOWER_BUY_TIMES)).toHaveLength(2);
});
