// The nation's treasures, each of which strengthens the heroes of one camp.
import type { CountryTreasureRow } from '#items/countryTreasure/configs';

export const RELICS = [
  { id: 1, name: '传国玉玺', camp: '魏' },
  { id: 2, name: '九州神鼎', camp: '蜀' },
  { id: 3, name: '和氏宝璧', camp: '吴' },
  { id: 4, name: '黄钟大吕', camp: '群' },
];

export const RelicItem = { LEVEL: 761531, STEP: 761532, TRANSFER: 761533 } as const;

export const modelOf = (id: number): number => 7615800 + id;

/** A table with a row for each treasure from 0 to the top. */
export const rungs = (top: number, row: (rung: number) => Omit<CountryTreasureRow, 'treasure_id'>) =>
  Object.fromEntries(
    RELICS.flatMap(({ id }) =>
      Array.from({ length: top + 1 }, (_, rung) => [1000 * id + rung, { treasure_id: id, ...row(rung) }]),
    ),
  );
