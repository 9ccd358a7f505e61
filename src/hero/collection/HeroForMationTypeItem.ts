/*
 * Shows one group of formations with its picture, its progress and a dot, and sends the group out
 * as an event when tapped. `setData` has to come before `updateDot` and before a tap, since both
 * read the group it stores.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { HeroFormationManager } from './HeroFormationManager';
import type { HeroFormationGroupMsgVo } from './messages';

const WITH_AMOUNTS = 2;

export class HeroForMationTypeItem extends BaseContainer {
  gImgPhoto: Image;
  gImgBar: Image;
  gImgBarBg: Image;
  gImgDot: Image;
  private gProgress: UIProgressBar;
  private gGroup: HeroFormationGroupMsgVo;

  constructor() {
    super('skins.heroForMationTypeItem');
  }

  protected override configUI(): void {
    this.touchEnabled = true;
    this.gProgress = UIManager.createProgressBar(this.gImgBar, this.gImgBarBg, WITH_AMOUNTS);
    // Gives an empty bar until `setData` brings the group's own counts.
    this.gProgress.setValue(0, 100);
    // The group is read at the moment of the tap, so the event carries what the last `setData`
    // stored.
    this.onTap(this, () => this.appDispatcher(EventName.UPDATE_FORMATION_SELECT_TYPE, this.gGroup));
  }

  setData(group: HeroFormationGroupMsgVo): void {
    this.gGroup = group;
    this.gImgPhoto.source = `heroFormation_json.formationl_phote_${group.groupId.value}_png`;
    this.gProgress.setValue(group.curNum.value, group.totalNum.value);
    this.updateDot();
  }

  updateDot(): void {
    this.gImgDot.visible = HeroFormationManager.getInstance().hasFormationTypeTipsIcon(this.gGroup.groupId.value);
  }
}
