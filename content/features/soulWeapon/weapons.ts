/** A soul weapon has the id of its hero. */
// biome-ignore format: a table
export const WEAPON_NAMES: Readonly<Record<number, string>> = {
  1001: '魏武之魂', 1003: '冢虎之魂', 1006: '鬼才之魂', 2002: '武圣之魂', 2003: '万夫之魂', 2004: '卧龙之魂', 2010: '龙胆之魂',
  3002: '霸王之魂', 3003: '儒将之魂', 3010: '赤壁之魂', 4001: '飞将之魂', 4002: '遁甲之魂', 4003: '黄天之魂',
};

export const WEAPON_IDS = Object.keys(WEAPON_NAMES).map(Number);

/** The item that lends a weapon its picture; nobody owns it. */
export const iconOf = (heroId: number): number => 76130000 + heroId;
