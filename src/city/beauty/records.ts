/*
 * Turns messages from the server into the records that the screens read. `parseData` of a held
 * beauty passes the inner message on to `BeautyInfoVo`, which in turn builds the skills.
 */
import { Int64 } from '#core/wire/Int64';
import { fillFrom } from '#core/wire/values';
import type { HeroConfigVo } from '#hero/config/configs';
import { HeroManager } from '#hero/own/HeroManager';
import type { ArrestBeautyInfoMsgVo, BeautyInfoSocketVo, BeautySkillInfoMsgVo } from './messages';

export class BeautySkillInfoVo {
  id = 0;
  /** 0 if the skill is locked. */
  lvl = 0;
  beautyId = 0;
  /**
   * Not part of the message. 1 means that the skill can be raised now.
   */
  isCanUpgrade = 0;

  setData({ id, lvl }: BeautySkillInfoMsgVo): this {
    this.id = id;
    this.lvl = lvl.value;
    return this;
  }
}

export class BeautyInfoVo {
  /** The beauty's id as a hero. */
  beautyId = 0;
  intimary = 0;
  charm = 0;
  heroConfig: HeroConfigVo | null = null;
  beautyExp = 0;
  caughtPlayerId = '';
  caughtTime = 0;
  /** A `BeautyState`. */
  state = 0;
  loyalty = 0;
  lookNum = 0;
  caughtX = 0;
  caughtY = 0;
  beautySkillList: BeautySkillInfoVo[] = [];

  parseData(record: BeautyInfoSocketVo): this {
    const beautyId = record.beautyId.value;
    // The message spells this field `intimacy`, so it is copied by hand.
    this.intimary = record.intimacy;
    fillFrom(this, record);
    this.heroConfig = HeroManager.getInstance().getHeroConfigData(beautyId);
    // Each parse creates new skills, whose `isCanUpgrade` starts at 0 and has to be judged again
    // afterwards.
    this.beautySkillList = record.skillList.map((skill) =>
      Object.assign(new BeautySkillInfoVo().setData(skill), { beautyId }),
    );
    return this;
  }
}

/** A beauty of another player, whom this player holds. */
export class ArrestBeautyInfoVo {
  /**
   * The string can be compared with `===`, which two `Int64` objects of equal value would fail;
   * commands take `player64Id`.
   */
  playerId = '';
  player64Id = new Int64();
  /** The name of the beauty's owner. */
  name = '';
  readonly beautyInfo = new BeautyInfoVo();

  parseData({ playerId, name, beautyInfo }: ArrestBeautyInfoMsgVo): this {
    this.playerId = playerId.toString();
    this.player64Id = playerId;
    this.name = name;
    this.beautyInfo.parseData(beautyInfo);
    return this;
  }
}
