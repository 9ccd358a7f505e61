import type { M_OTHER_PLAYER_INFO, OtherPlayerHeroMsgVo } from './messages';

export class OtherPlayerHeroVo {
  readonly tid: number;
  readonly level: number;
  readonly star: number;
  /** As decimal text, since it may have more than 32 bits. */
  readonly fight: string;
  readonly quality: number;
  hp: number;
  maxHp: number;

  constructor(hero: OtherPlayerHeroMsgVo) {
    this.tid = hero.tid;
    this.level = hero.level.value;
    this.star = hero.starLevel.value;
    this.fight = hero.fight.toString();
    this.quality = hero.quality.value;
    this.hp = hero.hp;
    this.maxHp = hero.maxHp;
  }
}

/** What anybody may know of a player. */
export class OtherPlayerInfoVo {
  readonly playerId: string;
  readonly playerName: string;
  readonly vipLv: number;
  readonly headId: number;
  readonly headFrameId: number;
  readonly level: number;
  readonly militaryLv: number;
  readonly campId: number;
  readonly fight: number;
  readonly heroList: readonly OtherPlayerHeroVo[];
  readonly titleId: number;

  constructor(message: M_OTHER_PLAYER_INFO) {
    this.playerId = message.id.toString();
    this.playerName = message.name;
    this.vipLv = message.vip.value;
    this.headId = message.headId;
    this.headFrameId = message.headFrameId.value;
    this.level = message.level.value;
    this.militaryLv = message.militaryLv.value;
    this.campId = message.campId.value;
    this.fight = message.fight;
    this.heroList = message.heroList.map((hero) => new OtherPlayerHeroVo(hero));
    this.titleId = message.titleId;
  }
}
