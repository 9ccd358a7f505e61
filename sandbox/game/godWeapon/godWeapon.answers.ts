/*
 * Runs the player's god weapons: activation, four tracks of levels, signets and rebirth. Each
 * command finds the weapon in the Armoury, checks the conditions, charges the cost, changes the
 * weapon in place and sends the answer. Fight power and hero attributes are registered as
 * callbacks that compute from the current weapons and forms, so a change to a level must be stored
 * before the heroes are told. Rebirth walks the same track rows backwards to work out what was
 * spent.
 */
import { CASTING_RATE, TALENTS, WEAPONS } from '#content/features/godWeapon/catalogue';
import { rowsOf } from '#content/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Attribute } from '#hero/att/AttVo';
import { attsOf } from '#hero/att/atts';
import type { GodWeaponRow } from '#hero/godWeapon/configs';
import { SIGNET_FIGHT, SIGNET_ITEM, WEAPON_REBIRTH_ITEM, WeaponRebirthMode } from '#hero/godWeapon/constants';
import * as wire from '#hero/godWeapon/messages';
import { TEXT_NOT_ACTIVE, TEXT_SIGNETS_FULL, TEXT_UNTOUCHED } from '#hero/godWeapon/texts';
import { amountsOf } from '#items/prop/amounts';
import type { Amount } from '../bag/Bag';
import { charge, giveItems, sumUp } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { addHeroShare } from '../hero/attributes';
import { tellHeroes } from '../hero/owning';
import { opensAt } from '../opensAt';
import { parameter } from '../parameter';
import { addPower } from '../power';
import { need, Refused } from '../refusal';
import { sum } from '../sum';
import { Armoury, formRow, rowOn, TRACK_ROWS, TRACKS, Weapon } from './Armoury';
import { formTasks } from './forms.answers';

declare module '../deeds' {
  interface DeedKinds {
    activateGodWeapon: 'weapons activated, of their id';
    raiseGodWeapon: 'steps on any track, of the weapon';
    useSignet: 'signets used, of the weapon';
  }
}

const ROWS = rowsOf<GodWeaponRow>('godWeapon');
/** The share that a rebirth without its item gives back. */
const PLAIN_SHARE = 0.8;

/**
 * Each entry ties a field of Weapon to its command and its answer, so one loop below serves the
 * four tracks.
 */
const RAISES = [
  ['lv', wire.C_GODWEAPON_LVUP, wire.M_GODWEAPON_LVUP],
  ['skillLv', wire.C_GODWEAPON_SKILLUP, wire.M_GODWEAPON_SKILLUP],
  ['refineLv', wire.C_GODWEAPON_REFINEUP, wire.M_GODWEAPON_REFINEUP],
  ['castingLv', wire.C_GODWEAPON_CASTING_UPGRADE, wire.M_GODWEAPON_CASTING_UPGRADE],
] as const;

/**
 * The sum starts with the fight of the signets and adds the current row of each track; a missing
 * row counts as 0.
 */
const fightOf = (weapon: Weapon) =>
  TRACKS.reduce(
    (sum, track) => sum + (rowOn(weapon, track)?.fight ?? 0),
    weapon.hadUseSignet * parameter(SIGNET_FIGHT),
  );

/**
 * Talents add up: all those whose level skillLv has reached count, not just the highest. The
 * casting attribute takes its type from the weapon's own entry in WEAPONS and grows by
 * CASTING_RATE per level.
 */
const shareOf = (weapon: Weapon): Attribute[] => [
  ...attsOf(rowOn(weapon, 'lv')?.attr),
  ...TALENTS.filter(({ level }) => weapon.skillLv >= level),
  ...WEAPONS.filter(({ id }) => id === weapon.id).map(({ rate }) => ({
    type: rate,
    value: weapon.castingLv * CASTING_RATE,
  })),
];

/**
 * Lists what a rebirth gives back: the cost of the steps taken on the tracks and the signets used.
 * The activation cost isn't part of it.
 */
function returnsOf(weapon: Weapon, mode: number): Amount[] {
  // A step is paid from the row of the level it leaves, so a track at level 4 has paid rows 1, 2
  // and 3. A track at level 1 adds nothing.
  const steps = TRACKS.flatMap((track) =>
    Array.from({ length: weapon[track] - 1 }, (_, at) => TRACK_ROWS[track](weapon.id, at + 1)?.item_cost ?? []).flat(),
  );
  const spent = sumUp([...amountsOf(steps), { tid: SIGNET_ITEM, count: weapon.hadUseSignet }]);
  const share = mode === WeaponRebirthMode.WITH_ITEM ? 1 : PLAIN_SHARE;
  // Each item is rounded up by itself, after the costs are summed: 7 pieces come back as 6 without
  // the rebirth item (5.6 rounded up) and as 7 with it.
  return spent.map(({ tid, count }) => ({ tid, count: Math.ceil(count * share) }));
}

export default function godWeapon(game: Game): void {
  const weapons = () => game.state(Armoury).weapons;
  const forms = () => [...game.state(Armoury).forms];
  const weaponOf = (id: number) => need(weapons().get(id), TEXT_NOT_ACTIVE);
  const tellAll = () =>
    game.send(wire.M_GODWEAPON_INFO, {
      list: [...weapons().values()],
      changeList: forms().map(([id, lv]) => ({ id, lv })),
      changeTaskList: formTasks(game),
    });

  game.onEnter(tellAll);
  addPower(game, 'godWeaponFight', () => sum(weapons().values(), fightOf));
  // All activated forms add their attributes, whether or not a weapon wears them.
  addHeroShare(game, () => [
    ...[...weapons().values()].flatMap(shareOf),
    ...forms().flatMap(([id, level]) => attsOf(formRow(id, level)?.attr)),
  ]);

  game.on(wire.C_GODWEAPON_ACTIVE, ({ id: { value: id } }) => {
    const row = need(ROWS[id], Refused.GONE);
    need(!weapons().has(id));
    need(game.player.mainCityLv.value >= opensAt(SystemIconID.GOD_WEAPON), Refused.LEVEL);
    charge(game, amountsOf(row.item_cost));
    // The weapon has to be in the map before tellHeroes, since the hero share is computed from
    // that map.
    weapons().set(id, new Weapon(id));
    tellHeroes(game);
    game.send(wire.M_GODWEAPON_ACTIVE, { activeInfo: weaponOf(id) });
    reportDeed(game, 'activateGodWeapon', { of: id });
  });

  for (const [track, command, answer] of RAISES) {
    game.on(command, ({ id: { value: id } }) => {
      const weapon = weaponOf(id);
      // The && yields the current row once the next one is known to exist: a weapon at level 5
      // needs row 6 but pays the cost of row 5.
      const row = need(TRACK_ROWS[track](id, weapon[track] + 1) && rowOn(weapon, track), Refused.AT_TOP);
      // Casting is held back by the main city's level, the other tracks by the weapon's own lv. A
      // row without need_lvl asks for 1, which a new weapon already meets.
      need((track === 'castingLv' ? game.player.mainCityLv.value : weapon.lv) >= (row.need_lvl ?? 1), Refused.NOT_MET);
      charge(game, amountsOf(row.item_cost));
      weapon[track]++;
      tellHeroes(game);
      game.send(answer, { id, lv: weapon[track] });
      reportDeed(game, 'raiseGodWeapon', { of: id });
    });
  }

  game.on(wire.C_MAGIC_WEAPON_CARVE, ({ id }) => {
    const weapon = weaponOf(id.value);
    // The limit comes from the row of the weapon's lv, so raising lv makes room for more signets.
    // Without max_carve_num none can be used.
    need(weapon.hadUseSignet < (rowOn(weapon, 'lv')?.max_carve_num ?? 0), TEXT_SIGNETS_FULL);
    charge(game, [{ tid: SIGNET_ITEM, count: 1 }]);
    // Signets count in fightOf but not in shareOf, so the heroes' attributes stay the same and
    // aren't told again.
    weapon.hadUseSignet++;
    game.send(wire.M_MAGIC_WEAPON_CARVE, { id: weapon.id, hadUseSignet: weapon.hadUseSignet });
    reportDeed(game, 'useSignet', { of: weapon.id });
  });

  game.on(wire.C_MAGIC_WEAPON_REBIRTH_PREVIEW, ({ id, type }) =>
    game.send(wire.M_MAGIC_WEAPON_REBIRTH_PREVIEW, { list: returnsOf(weaponOf(id.value), type.value) }),
  );

  game.on(wire.C_GODWEAPON_REBIRTH, ({ id: { value: id }, type: { value: mode } }) => {
    const weapon = weaponOf(id);
    // The returns must be worked out before the reset, because a weapon back at level 1 no longer
    // shows what was spent.
    const returns = returnsOf(weapon, mode);
    need(returns.length, TEXT_UNTOUCHED);
    if (mode === WeaponRebirthMode.WITH_ITEM) charge(game, [{ tid: WEAPON_REBIRTH_ITEM, count: 1 }]);
    // The same object is reset, so it keeps its place in the map. Only the chosen form survives;
    // levels and signets go back to those of a new weapon.
    Object.assign(weapon, new Weapon(id), { changeId: weapon.changeId });
    tellHeroes(game);
    game.send(wire.M_GODWEAPON_REBIRTH, { id });
    giveItems(game, returns);
  });

  game.onGm(
    { module: '神兵', desc: '获得神兵', cmd: 'add weapon 神兵编号 等级', example: 'add weapon 1 10' },
    (id, lv) => {
      // The level must have a row. A weapon the player already has keeps its other tracks and only
      // gets the new lv.
      need(TRACK_ROWS.lv(id, lv));
      weapons().set(id, Object.assign(weapons().get(id) ?? new Weapon(id), { lv }));
      tellHeroes(game);
      tellAll();
    },
  );
}
