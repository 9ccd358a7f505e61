/*
 * Turns the server's message about another player into plain objects for the card. Fields that
 * differ in name or form are set by hand, the others are left to fillFrom, and each hero in the
 * message becomes an OtherPlayerHeroVo.
 */
import { fillFrom } from '#core/wire/values';
import type { M_OTHER_PLAYER_INFO, OtherPlayerHeroMsgVo } from './messages';

export class OtherPlayerHeroVo {
  readonly tid: number = 0;
  readonly level: number = 0;
  readonly star: number;
  /** A string, as the number may be larger than 32 bits. */
  readonly fight: string = '';
  readonly quality: number = 0;
  hp = 0;
  maxHp = 0;

  constructor(hero: OtherPlayerHeroMsgVo) {
    fillFrom(this, hero);
    // The message nests the star in starLevel, so it is unwrapped here.
    this.star = hero.starLevel.value;
  }
}

/** What every player can see of another player. */
export class OtherPlayerInfoVo {
  readonly playerId: string;
  readonly playerName: string;
  readonly vipLv: number;
  readonly headId: number = 0;
  readonly headFrameId: number = 0;
  readonly level: number = 0;
  readonly militaryLv: number = 0;
  readonly campId: number = 0;
  readonly fight: number = 0;
  readonly heroList: readonly OtherPlayerHeroVo[];
  readonly titleId: number = 0;

  constructor(message: M_OTHER_PLAYER_INFO) {
    this.playerId = message.id.toString();
    this.playerName = message.name;
    this.vipLv = message.vip.value;
    fillFrom(this, message);
    // Assigned after fillFrom, so the list ends up with the converted heroes and not with those of
    // the message.
    this.heroList = message.heroList.map((hero) => new OtherPlayerHeroVo(hero));
  }
}
