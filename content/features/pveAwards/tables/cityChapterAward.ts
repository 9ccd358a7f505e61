/*
 * Makes one award for each chest, with coins and stars that grow by chapter, from 200 and 20 to
 * 600 and 60.
 */
import { MoneyId } from '#core/money/MoneyId';
import type { ChapterAwardRow } from '#pve/campaign/data/rows';
import { ROAD, regionOf } from '../../campaign/road';

/** By chapter: bronze, silver and gold. */
const CHESTS = [110052, 110053, 110054];

/**
 * Keys count from 1, but chapterId and regionOf count from 0.
 */
export default Object.fromEntries(
  CHESTS.map((chest, chapterId): [number, ChapterAwardRow] => [
    chapterId + 1,
    {
      chapterId,
      cityNum: ROAD.filter(({ id }) => regionOf(id) === chapterId).length,
      award: [
        { tid: MoneyId.GOLD_COIN, num: 200 * (chapterId + 1) },
        { tid: chest, num: 1 },
        { tid: MoneyId.HERO_STAR, num: 20 * (chapterId + 1) },
      ],
    },
  ]),
);
