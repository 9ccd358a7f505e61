/*
 * Holds the five stages of the kingdom contest and scales its awards. Each stage ties a deed and
 * its points to a handler and a text for the player. The text repeats the points in words, so a
 * change to one needs the other.
 */
import { HandlerType } from '#core/const/HandlerType';
import { MoneyId } from '#core/money/MoneyId';

/** The contest's stages, one a day. `deed` and `points` are for the stand-in. */
export const KINGDOM_STAGES = [
  {
    name: '国家建设',
    deed: 'buildNation',
    points: 100,
    funID: HandlerType.OPEN_COUNTRY_BUILD,
    client_str: '每建设或捐献1次，得100分',
  },
  {
    name: '剿灭流寇',
    deed: 'beatMonster',
    points: 100,
    funID: HandlerType.OPEN_WORLDWAR,
    client_str: '每击败1队流寇，得100分',
  },
  {
    name: '同袍互助',
    deed: 'helpAlly',
    points: 50,
    funID: HandlerType.OPEN_COUNTRY_HELP,
    client_str: '每帮助同袍1次，得50分',
  },
  { name: '广积钱粮', deed: 'levy', points: 100, funID: HandlerType.OPEN_WORLDWAR, client_str: '每征收1次，得100分' },
  {
    name: '攻城略地',
    deed: 'nationWar',
    points: 200,
    funID: HandlerType.OPEN_WORLDWAR,
    client_str: '每参加1次国战，得200分',
  },
] as const;

/**
 * All three sums grow in step: a worth of 3 gives 30, 150 and 15000.
 */
export const kingdomAward = (worth: number) => [
  { tid: MoneyId.GOLD_COIN, num: 10 * worth },
  { tid: MoneyId.REPUTATION, num: 50 * worth },
  { tid: MoneyId.COPPER_COIN, num: 5000 * worth },
];
