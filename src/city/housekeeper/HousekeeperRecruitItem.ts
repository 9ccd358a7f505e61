/*
 * Shows a barracks as a project, with its kind of soldier and a bar for how full it is. The
 * amounts are read from `CampManager` when the row is drawn, so they stay as they are until it is
 * drawn again.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import type { Label } from '#ui/text/Label';
import { UIProgressBar } from '#ui/widget/UIProgressBar';
import { soldierNameOf } from '../camp/arms';
import { CampManager } from '../camp/CampManager';
import { HousekeeperProjectItem } from './HousekeeperProjectItem';
import type { HousekeeperSelectVo } from './HousekeeperTypeVo';

const AMOUNTS = 2;

export class HousekeeperRecruitItem extends HousekeeperProjectItem {
  gTxtSoldier: Label;
  gImgGroove: Image;
  gImgBar: Image;
  private gStock: UIProgressBar;

  constructor() {
    super('skins.housekeeperRecruitItemSkin', EventName.RECRUIT_ITEM_CLICK);
  }

  protected override configUI(): void {
    this.gStock = new UIProgressBar(this.gImgBar, this.gImgGroove, AMOUNTS, 2, 2, 18);
  }

  protected show({ projectId }: HousekeeperSelectVo): void {
    // For recruiting, `projectId` is also the building's id, so it finds both the building and its
    // camp.
    const { name } = this.showBuilding(projectId);
    const camp = CampManager.getInstance().getCampInfoVoByBuildId(projectId);
    this.gTxtName.text = name;
    this.gTxtSoldier.text = soldierNameOf(projectId);
    // A barracks that has no camp record shows 0 of 0.
    this.gStock.setValue(camp?.currentSoldier ?? 0, camp?.maxSoldier ?? 0);
  }
}
