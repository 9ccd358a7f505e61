/*
 * Turns the hunt's messages into plain records and describes the rows of its two config tables.
 * Each `setData` unwraps the wire numbers, fills its own object and returns it, so a record can be
 * made and filled in one expression. Award lists are taken over without a copy, so they are shared
 * with the message.
 */
import { StringUtil } from '#core/text/StringUtil';
import type { FamousBossInfoMsgVo, FamousBossMsgVo, FamousBossRankAwardMsgVo, FamousBossRankMsgVo } from './messages';

type Awards = readonly { readonly tid: number; readonly count: number }[];

/**
 * A total of 0 gives 0 instead of a division by zero, and health above the total counts as 100:
 * 150 of 120 would be 125.
 */
export const hpPercentOf = ({ leftHp, totalHp }: { leftHp: number; totalHp: number }): string =>
  StringUtil.getNumberDecimals(totalHp ? Math.min(100, (100 * leftHp) / totalHp) : 0, 1);

export class FamousBossVo {
  posX = 0;
  posY = 0;
  leftHp = 0;
  totalHp = 0;
  /** The id of the hero who is the boss. */
  bossId = 0;
  areaId = 0;
  level = 0;
  lastAward: Awards = [];

  get hpPercent(): string {
    return hpPercentOf(this);
  }

  setData({ posX, posY, areaId, level, leftHp, totalHp, bossId, lastAward }: FamousBossMsgVo): this {
    const place = { posX: posX.value, posY: posY.value, areaId: areaId.value };
    return Object.assign(this, place, { level: level.value, leftHp, totalHp, bossId, lastAward });
  }
}

export class FamousBossRankVo {
  rank = 0;
  userId = '';
  name = '';
  campId = 0;
  vipLv = 0;
  headId = 0;
  hurt = 0;
  propVoArray: Awards = [];

  setData({ rank, userId, name, campId, vipLv, headId, hurt, awardVoArray }: FamousBossRankMsgVo): this {
    const looks = { campId: campId.value, vipLv: vipLv.value, headId: headId.value };
    return Object.assign(this, looks, {
      rank: rank.value,
      userId: userId.toString(),
      name,
      hurt,
      propVoArray: awardVoArray,
    });
  }

  /**
   * Fills only the rank and the awards; the player's fields keep their defaults, as an award row
   * belongs to no player.
   */
  setDataByAwardMsg(rank: number, { awardList }: Pick<FamousBossRankAwardMsgVo, 'awardList'>): this {
    return Object.assign(this, { rank, propVoArray: awardList });
  }
}

export class FamousBossInfoVo {
  posX = 0;
  posY = 0;
  usedCount = 0;
  boughtCount = 0;

  setData({ posX, posY, usedCount, boughtCount }: FamousBossInfoMsgVo): this {
    const counts = { usedCount: usedCount.value, boughtCount: boughtCount.value };
    return Object.assign(this, counts, { posX: posX.value, posY: posY.value });
  }
}

export class FamousBossTalkConfigVo {
  /** One of `TalkType`. */
  type = 0;
  boss_id = 0;
  talk: readonly { readonly content: string }[] = [];

  get bossId(): number {
    return this.boss_id;
  }

  get talkStrArray(): string[] {
    return this.talk.map(({ content }) => content);
  }

  get talkContent(): string {
    // The draw is a whole number from 0 to 9, cut to the length of the list: 7 with three lines
    // gives index 1. An empty list gives NaN as the index and so an empty text. Each read draws
    // anew, so keep the result if it must stay the same.
    return this.talk[Math.floor(10 * Math.random()) % this.talk.length]?.content ?? '';
  }
}

export class FamousBossEffectRow {
  effect_id = 0;
}
