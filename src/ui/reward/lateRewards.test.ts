/*
 * Checks that a reward is still announced when its window was closed before the server answered.
 * Each case of the table prepares a window and lists the taps, of which the last closes it,
 * together with the message to be sent and the text that has to appear. `playLate` supplies the
 * game, and `playHastily` plays the cases on it.
 */
import { test } from 'vitest';
import { type Haste, playHastily } from '#test/game/playHastily';
import { playLate } from '#test/game/playLate';

/**
 * The hint to tap anywhere, which a reward band shows whatever it contains. The prisoner's case
 * looks for the name of its reward instead.
 */
const REWARD = '点击任意处继续';
const HASTE: Readonly<Record<string, Haste>> = {
  'an expedition': {
    gm: ['send expedition 1', 'skip hours 1'],
    open: [{ clear: true }, 'building:EXPEDITION'],
    taps: ['gBtnReceiveAll', 'gBtnClose'],
    sent: ['C_EXPEDITION_RECEIVE'],
    says: REWARD,
  },
  "a beauty's visit": {
    open: ['building:BEAUTYHOME'],
    taps: ['gBtnSummon', 'gBtnClose'],
    sent: ['C_BEAUTY_RAND_SUMMON'],
    says: REWARD,
  },
  'a salary': {
    open: ['icon:MILITARY_RANK', '每日俸禄'],
    taps: ['gBtnTake', 'gBtnClose'],
    sent: ['C_MILITARY_RANK_TAKE_AWARD'],
    says: REWARD,
  },
  'a prisoner': {
    gm: ['question prisoner 2 0'],
    open: ['building:PRISON'],
    taps: ['劝降', 'gBtnClose'],
    sent: ['C_INTERROGATE_CAPTURE'],
    says: '孙尚香将魂',
  },
  'a rebirth': {
    open: ['building:UPGRADE_QUALITY_SCHOOL > 重生', 'gBtnSelect', 'cell:2002', { until: '武将经验' }],
    taps: ['gBtnUndo', '确定', 'gBtnClose'],
    sent: ['C_HERO_ALTAR_UNDO'],
    says: REWARD,
  },
  'a sweep': {
    gm: ['set sweepPower 12'],
    open: ['@SHOW_CITY_MAP={"mapId":0,"cityId":103,"isSweep":true}', { until: '扫荡一次' }],
    taps: ['扫荡一次', 'gBtnClose'],
    sent: ['C_CITY_SWEEP'],
    says: REWARD,
  },
};

test('who closes a window before the answer is still told what he has won', async () => {
  const { game } = await playLate();
  await playHastily(game, HASTE);
});
