import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';

/** A march, listed by the tile to which it goes. */
export class MapAttackMsgVo extends BaseMsg {
  queueId = 0;
  /** 0 outward, 1 homeward, or one of `QueueType`. */
  state = new Int8();
  startX = new Int16();
  startY = new Int16();
  endX = new Int16();
  endY = new Int16();
  startTime = 0;
  endTime = 0;
  playerName = '';
  /** When the march would have arrived if it hadn't been turned back. */
  originalEndTime = 0;
  /** 1: Wei, 2: Wu, 3: Shu. */
  campId = new Int8();
  fightType = new Int8();
  petId = new Int16();
}

/** A war that somebody has begun against a player's city. */
class CityWarAtkInfoMsgVo extends BaseMsg {
  atkId = new Int64();
  /** 1: Wei, 2: Wu, 3: Shu. */
  atkCamp = new Int8();
  battleTime = 0;
}

/** A tile. Times are the server's seconds. */
export class MapMsgVo extends BaseMsg {
  posX = new Int16();
  posY = new Int16();
  /** One of `MapType`. */
  type = new Int8();
  level = new Int16();
  userId = new Int64();
  userName = '';
  /** The nation to which it belongs. 0: none, 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int8();
  isHigher = new Int8();
  truceTime = 0;
  mapName = '';
  /** For a nation's city, 1 while players can apply to govern it; else 0. */
  mapState = new Int8();
  /** The nations that attack a nation's city. */
  declareCamp = [new Int8()];
  attackList = [new MapAttackMsgVo()];
  /** The owner of a city that was placed here just now. Other players don't see it yet. */
  newlyUserId = new Int64();
  cityDefense = 0;
  wallLv = new Int16();
  unionName = '';
  /** When the common attack on a field boss begins. */
  countryWarMassTime = 0;
  cityWarAtkList = [new CityWarAtkInfoMsgVo()];
  villageLeftCount = new Int8();
  /** The call of the city's owner to his countrymen, for `C_COUNTRY_OFFICE_CALL_BACK`. */
  campCallId = new Int64();
  campCallEndTime = 0;
  /** When the tile's monster or boss leaves. */
  liveTime = 0;
  attackId = new Int64();
  bornTime = 0;
  countryWarFightEndTime = 0;
  countryWarAttackCampId = new Int8();
  /** When a nation's city opens for wars. */
  countryWarOpenTime = 0;
  countryWarFightTime = 0;
  leftHp = 0;
  totalHp = 0;
  /** The id of the hero who is the famous boss. */
  bossId = 0;
  mainCitySkin = new Int16();
  mainCityPlate = new Int16();
}

export class MapSeizeMsgVo extends BaseMsg {
  posX = new Int16();
  posY = new Int16();
  /** 1: Wei, 2: Wu, 3: Shu. */
  seizeCamp = new Int8();
}

export class MapAwardBaseMsgVo extends BaseMsg {
  tid = 0;
  count = 0;
}

/** An award of which only a limited number is left. */
class MapAwardMsgVo extends MapAwardBaseMsgVo {
  leftCount = 0;
}

export class MapDefendingMsgVo extends BaseMsg {
  place = new Int8();
  heroId = 0;
  leftHp = 0;
  totalHp = 0;
  level = new Int16();
  fight = 0;
  quality = new Int8();
  /** How much the hero's soldiers can carry. */
  weight = 0;
}

export class MapDefendingTeamMsgVo extends BaseMsg {
  teamId = new Int16();
  heroList = [new MapDefendingMsgVo()];
}

/** The details of a tile, which the server sends when the player taps it. */
export class MapCheckMsgVo extends BaseMsg {
  targetX = new Int16();
  targetY = new Int16();
  firstName = '';
  /** What the first conquest pays; for a barbarian camp, what each victory pays; for a player's city, its stores. */
  firstAwards = [new MapAwardMsgVo()];
  /** What the tile yields. For a resource point, the first entry is its store. */
  outputAwards = [new MapAwardMsgVo()];
  /** When the army that holds the tile came, and for how many seconds it stays. */
  captureTime = 0;
  /** For a nation's city, this is the time at which its governor's term ends. */
  captureLimitTime = 0;
  /** How much the army gathers in an hour. */
  collectSpeed = 0;
  /** The client asks for the details again each time that so many seconds have passed. */
  collectCD = 0;
  defendingTeam = [new MapDefendingTeamMsgVo()];
  countryWarCityDefense = 0;
  maxCountryWarCityDefense = 0;
  /** One of `MapType`. */
  type = new Int8();
  level = new Int16();
  userId = new Int64();
  userName = '';
  /** The nation to which it belongs. 0: none, 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int8();
  /** For a nation's city, 1 while players can apply to govern it; else 0. */
  mapState = new Int8();
  collectList = [new MapAwardBaseMsgVo()];
  mapName = '';
  buffDescArray = [''];
  tributeTotalCount = new Int8();
  tributeLeftCount = new Int8();
  /** The seconds from one tribute of a village to the next. */
  tributeTotalTime = 0;
  /** When the next tribute comes. Without an owner, the seconds that had passed when the last one left. */
  tributeTime = 0;
  /** 1 if the player has beaten this level before. */
  isPass = new Int8();
  randomDropList = [new MapAwardBaseMsgVo()];
  bossId = 0;
  mainCitySkin = new Int16();
  mainCityPlate = new Int16();
}

/** A bookmark. */
export class MapCollectMsgVo extends BaseMsg {
  posX = new Int16();
  posY = new Int16();
  /** One of `MapType`. */
  type = new Int8();
  level = new Int16();
  userId = new Int64();
  userName = '';
  /** The nation to which it belongs. 0: none, 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int8();
}

/** A player's city on the radar. */
export class MapRadarVo extends BaseMsg {
  posX = new Int16();
  posY = new Int16();
  playerId = new Int64();
  /** 1: Wei, 2: Wu, 3: Shu. */
  campid = new Int8();
  cityLv = new Int8();
}

export class SpecialResourceMsgVo extends BaseMsg {
  resourceId = 0;
  /** A row of the table `specialResource`. */
  resourceTId = new Int8();
  /** One of `MoneyType`. */
  costType = new Int8();
  costCount = 0;
  /** 1: found, 2: being collected, 3: ready to be received. */
  state = new Int8();
  startTime = 0;
  endTime = 0;
}

export class MapPosMsgVo extends BaseMsg {
  x = new Int16();
  y = new Int16();
}

export class MapSweepMsgVo extends BaseMsg {
  awardList = [new MapAwardBaseMsgVo()];
}
