/*
 * Holds summons as records for the windows. Both `parseMsgVo` methods fill theirs from a server
 * message: wire numbers become plain ones, and rewards become items with their counts. A hero who
 * was turned into items is converted in the constructor of `SoulFromHeroVo`.
 */
import type { RewardMsgVo } from '#items/prop/messages';
import type { PropVo } from '#items/prop/PropVo';
import { sampleOf } from '#items/prop/propOf';
import type { M_WISDOM_ACTION, M_WISDOM_INFO, SoulFromHeroMsgVo, WisdomHeroMsgVo } from './messages';

export class HeroPartyConsumVo {
  itemTId = 0;
  itemNum = 0;
}

/** A possible result of a summon: a hero or an item. */
export class HeroPartyPreViewVo {
  type = 0;
  heroId = 0;
  tId = 0;
  percentStr = '';
  /** The hero's camp. In the camps' pool, an item has the camp whose summons give it. */
  country = 0;
}

export class HeroPartyTimeVo {
  freeCount = 0;
  firstGoldTime = 0;
  lastCopperTime = 0;
  lastGoldTime = 0;
  sumTime = 0;
  normalSumTime = 0;
  use_camp_wei_count = 0;
  use_camp_wu_count = 0;
  use_camp_shu_count = 0;
  use_camp_qun_count = 0;

  parseMsgVo(message: M_WISDOM_INFO): void {
    // Copies by name, so each field here needs a namesake in the message. `parseMsgVo` is on the
    // prototype and isn't among the keys.
    for (const field of Object.keys(this) as Exclude<keyof HeroPartyTimeVo, 'parseMsgVo'>[]) {
      // `freeCount` is the one field that arrives as an `Int16`.
      this[field] = field === 'freeCount' ? message.freeCount.value : message[field];
    }
  }
}

const propOf = ({ tId, count }: RewardMsgVo): PropVo => sampleOf(tId, { count });

export class SoulFromHeroVo {
  readonly virtaulHeroID: number;
  readonly rewardPropVoArr: readonly PropVo[];

  constructor({ heroID, rewardItemArr }: SoulFromHeroMsgVo) {
    this.virtaulHeroID = heroID;
    this.rewardPropVoArr = rewardItemArr.map(propOf);
  }
}

export class HeroPartyResultVo {
  type = 0;
  count = 0;
  getHeroArr: WisdomHeroMsgVo[] = [];
  getItemArr: PropVo[] = [];
  getHeroSoulArr: SoulFromHeroVo[] = [];

  parseMsgVo({ type, count, getHeroArr, getItemArr, getSoulItemArr }: M_WISDOM_ACTION): this {
    this.type = type.value;
    this.count = count;
    // The list is copied, but its entries are still the message's own.
    this.getHeroArr = [...getHeroArr];
    this.getItemArr = getItemArr.map(propOf);
    this.getHeroSoulArr = getSoulItemArr.map((soul) => new SoulFromHeroVo(soul));
    // Returned so that a new record can be filled and used in one expression.
    return this;
  }
}

/** The data for the window with a summon's result. */
export interface SummonResult {
  readonly cusHeroArr: readonly number[];
  readonly cusItemArr: readonly PropVo[];
  readonly cusSoulFromHeroArr: readonly SoulFromHeroVo[];
  readonly type: number;
  readonly times: number;
}
