import type { FightGodWeaponMsgVo, FightPetMsgVo } from '#fight/data/messages';
import type { Values } from '../records';

/** What a fighter does now and then by himself. */
export type Trick =
  'help' | 'rebound' | 'transfer' | 'hitBack' | 'doubleHit' | 'drain' | 'pierce' | 'block' | 'notYield';

export interface Fighter {
  readonly heroId: number;
  readonly level: number;
  /** Counted from 1. A substitute takes the place of a fallen fighter. */
  readonly place: number;
  readonly attack: number;
  readonly defence: number;
  readonly troops: number;
  readonly maxTroops: number;
  /** 0 for none. The plain attack follows from the fighter's arm. */
  readonly rageSkillId: number;
  readonly quality?: number;
  readonly star?: number;
  /** The rage with which the fighter begins. */
  readonly rage?: number;
  readonly tricks?: readonly Trick[];
}

/** A god weapon or a pet. The battle gives it its id and its rage. */
type Companion<Record> = Omit<Values<Record>, 'id'> & { readonly attack: number; readonly skillId?: number };

/** The leader of a side, as the top of the screen shows him. */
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
  /** The city wall, which weakens every blow. It counts only for the defender. */
  readonly wall?: { readonly id: number; readonly hp: number };
  /** A row of `fightTired`. */
  readonly tiredId?: number;
}
