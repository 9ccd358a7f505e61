import type { EditedTeam } from '../team/EmbattleBasePanelNew';

interface Equipped {
  godWeaponId: number;
  petPosList: EditedTeam['petList'];
}

/**
 * Wraps an army's record for the window, which uses other names. What the window changes is written into the record.
 */
export const editedTeamOf = (army: Equipped, heroList: EditedTeam['heroList']): EditedTeam => ({
  heroList,
  get godWeaponId() {
    return army.godWeaponId;
  },
  set godWeaponId(id) {
    army.godWeaponId = id;
  },
  get petList() {
    return army.petPosList;
  },
  set petList(pets) {
    army.petPosList = pets;
  },
});
