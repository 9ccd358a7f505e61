/*
 * Lists the participants of a fight in two columns of pooled rows, attackers at the left edge and
 * defenders beside them, together with a FightVersus for the two sides. showPanel removes the old
 * rows, fills in the new ones and opens the window last. deActive gives the rows back to their
 * pool.
 */
import type { Group } from '#engine/layout/Group';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { FightStatisticsRequest } from '../../data/events';
import type { FightVo } from '../../data/FightVo';
import type { FightStatisticsEntry, FightStatisticsSideVo } from '../../data/statistics';
import { FightStatisticsItem } from './FightStatisticsItem';
import type { FightVersus } from './FightVersus';

const TITLE = 7204001;
const ROW_PITCH = 98;
const DEFENDERS_X = 288;

/** The statistics of all participants of a fight. Both sides' bars have the same scale. */
export class FightStatisticsPanel extends PopPanel {
  gVersus: FightVersus;
  gGroupRows: Group;
  private readonly rows: FightStatisticsItem[] = [];

  constructor() {
    super('skins.fightStatisticsPanel', { ...Frame.DIALOG, bgIsAtTheTop: true });
    this.setSubImgTitle(TITLE);
  }

  showPanel(request: FightStatisticsRequest): void {
    const { fightVo: fight } = request;
    // Rows of an earlier request would otherwise stay in the group and push the new ones down.
    this.clear();
    this.gVersus.show(request);
    this.addSide(fight, fight.statisticsVo.attackSide, fight.isWin, 0);
    this.addSide(fight, fight.statisticsVo.defenceSide, !fight.isWin, DEFENDERS_X);
    this.gGroupRows.scrollV = 0;
    this.open();
  }

  override deActive(): void {
    super.deActive();
    this.clear();
  }

  private addSide(fight: FightVo, side: FightStatisticsSideVo, hasWon: boolean, x: number): void {
    const { statisticsVo: scales } = fight;
    // Both sides share the array, so each column counts from its own start. After 5 attackers
    // first is 5, and the first defender gets y = (5 - 5) * 98 = 0.
    const first = this.rows.length;
    const add = ({ id }: FightStatisticsEntry, fill: (row: FightStatisticsItem) => void) => {
      // An entry with an id of 0 gets no row and leaves no gap, because the position depends on
      // the rows added so far.
      if (!id) return;
      const row = this.gGroupRows.addChild(FightStatisticsItem.getItem());
      row.position.set(x, (this.rows.length - first) * ROW_PITCH);
      // The mark for the best damage must come after this call, which clears it.
      fill(row);
      row.isWin = hasWon;
      row.isBestDps = id === side.bestDpsId;
      this.rows.push(row);
    };
    for (const hero of side.heroStatistics) {
      add(hero, (row) => row.setStatisticsHeroVo(hero, fight.getLivethingVo(hero.id), scales));
    }
    for (const pet of side.petStatistics) add(pet, (row) => row.setStatisticsPetVo(pet, scales));
    add(side.godWeaponStatistics, (row) => row.setStatisticsGodWeaponVo(side.godWeaponStatistics, scales));
  }

  private clear(): void {
    // Splicing empties the array before the first row is disposed of, so no row is given back
    // twice.
    for (const row of this.rows.splice(0)) row.dispose();
  }
}
