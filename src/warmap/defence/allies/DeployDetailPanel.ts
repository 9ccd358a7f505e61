/*
 * Shows the heroes held in `WarfareManager.deployDetailVo`, each in its own place, and the sum of
 * their strength. `configUI` makes one view for each army place, and `updateView` fills them again
 * from the manager, so the same window serves one army after another.
 */
import type { Group } from '#engine/layout/Group';
import type { ImageFront } from '#ui/text/ImageFront';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ARMY_PLACES } from '../../army/armyRules';
import { WarfareManager } from '../../army/WarfareManager';
import { DeployDetailHeroItemView } from './DeployDetailHeroItemView';

const TITLE = 51;

/** The heroes of the army that was last asked about. */
export class DeployDetailPanel extends PopPanel {
  gHeroGroup: Group;
  gFight: ImageFront;
  private places: DeployDetailHeroItemView[];

  constructor() {
    super('skins.deployDetailPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.places = ARMY_PLACES.map(() => this.gHeroGroup.addChild(new DeployDetailHeroItemView()));
  }

  showPanel(): void {
    this.updateView();
    this.open();
  }

  updateView(): void {
    const heroes = WarfareManager.getInstance().deployDetailVo?.heroList ?? [];
    for (const place of ARMY_PLACES) {
      // Places count from 1 and the array from 0, so position 3 goes to `places[2]`. A place
      // without a hero gets null, or the last army's hero would stay there.
      this.places[place - 1].setData(heroes.find(({ position }) => position === place) ?? null);
    }
    const total = heroes.reduce((sum, { fight }) => sum + fight, 0);
    this.gFight.setText(total, 'front_signIn');
  }
}
