import { SystemIconID } from '#core/const/SystemIconID';

/** The types of dungeon, from type 1 on: what each is called, what it pays at the first grade, and what opens it. */
export const KINDS = [
  {
    title: '押运铜钱',
    line: '护送税银，沿途尽是山贼',
    pays: [[100004, 5000]],
    openid: SystemIconID.DAILY_DUP,
    level: 6,
  },
  {
    title: '校场演武',
    line: '与宿将过招，武将经验大增',
    pays: [[100012, 1500]],
    openid: SystemIconID.DAILY_DUP,
    level: 6,
  },
  {
    title: '劫取粮草',
    line: '夜袭敌屯，粮木尽归我有',
    pays: [
      [100008, 4000],
      [100007, 4000],
    ],
    openid: 171,
    level: 9,
  },
  { title: '摘星高台', line: '登台观星，求取将星', pays: [[110001, 4]], openid: 172, level: 15 },
  { title: '古冢寻玉', line: '深入古冢，魂玉藏于其间', pays: [[100025, 10]], openid: 173, level: 22 },
] as const;
