import type { FightGodWeaponMsgVo, FightPetMsgVo } from '#fight/data/messages';
import type { Values } from '../records';

/** What a fighter does now and then by himself. */
export type Trick =
  'help' | 'rebound' | 'transfer' | 'hitBack' | 'doubleHit' | 'drain' | 'pierce' | 'block' | 'notYield';

export interface Fighter {
  readonly heroId: number;
  readonly level: number;
  /** From 1; a substitute takes that of one who has fallen. */
  readonly place: number;
  readonly attack: number;
  readonly defence: number;
  readonly troops: number;
  readonly maxTroops: number;
  /** 0: he has none. His plain attack is that of his arm. */
  readonly rageSkillId: number;
  readonly quality?: number;
  readonly star?: number;
  /** With which he begins. */
  readonly rage?: number;
  readonly tricks?: readonly Trick[];
}

/** Its fighting id and its rage are the battle's to give. */
type Companion<Record> = Omit<Values<Record>, 'id'> & { readonly attack: number; readonly skillId?: number };

/** Whom the top of the screen shows. */
export interface Leader {
  /** A player's id; none for others. */
  readonly id?: string;
  readonly name: string;
  readonly level: number;
  readonly headPic: number;
}

export interface Side {
  readonly leader: Leader;
  readonly fighters: readonly Fighter[];
  /** The power that is shown. */
  readonly fight: number;
  readonly substitutes?: readonly Fighter[];
  readonly godWeapon?: Companion<FightGodWeaponMsgVo>;
  readonly pets?: readonly Companion<FightPetMsgVo>[];
  /** Only a defender's counts: it softens every blow. */
  readonly wall?: { readonly id: number; readonly hp: number };
  /** A row of `fightTired`. */
  readonly tiredId?: number;
}
