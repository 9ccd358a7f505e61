import type { EditedTeam } from '../team/EmbattleBasePanelNew';

interface Equipped {
  godWeaponId: number;
  petPosList: EditedTeam['petList'];
}

/** An army's record by the names that the window uses. What the window writes goes into the record. */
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
