/*
 * Provides what the rows of all three settings windows share: the record, the check box and the
 * tap on it. New data is stored first, then the check box is drawn, and then the subclass fills in
 * the rest through `show`. A tap flips the check box and sends the event that the subclass passed
 * to the constructor.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { Label } from '#ui/text/Label';
import type { HousekeeperSelectVo } from './HousekeeperTypeVo';

export type ProjectClick = 'BUILD_ITEM_CLICK' | 'RECRUIT_ITEM_CLICK' | 'RESEARCH_ITEM_CLICK';

/** A project with a check box. The record keeps whether it is checked, since the list reuses its cells. */
export abstract class HousekeeperProjectItem extends BaseItemRenderer<HousekeeperSelectVo> {
  gGroupSelect: Group;
  gImgChosen: Image;
  gImgTick: Image;
  gImgIcon: Image;
  gTxtName: Label;

  constructor(skinName: string, click: ProjectClick) {
    super(skinName);
    this.onTap(this.gGroupSelect, () => {
      this.setSelect(!this.getIsSelect());
      // Sent after the flip, because the window reads `isSelect` from its records to choose which
      // button to show.
      this.appDispatcher(click, this);
    });
  }

  protected override drawRow(project: HousekeeperSelectVo): void {
    this.setData(project);
  }

  setData(project: HousekeeperSelectVo): void {
    // This comes first, since `setSelect` and a subclass's `show` write into the current record.
    // In a reused cell they would otherwise change the previous project.
    this.gItemData = project;
    this.setSelect(project.isSelect);
    this.show(project);
  }

  setSelect(isSelect: boolean): void {
    this.data.isSelect = isSelect;
    this.gImgChosen.visible = isSelect;
    this.gImgTick.visible = isSelect;
  }

  getIsSelect(): boolean {
    return this.data.isSelect;
  }

  protected abstract show(project: HousekeeperSelectVo): void;

  /** Shows the building's picture, and returns its name and its level. */
  protected showBuilding(buildId: number): { name: string; level: number } {
    const city = MainCityManager.getInstance();
    const row = city.getMainCityMapConfigVoById(buildId);
    // Without a row in the map's table there is neither a picture nor a name, but the level is
    // still looked up.
    this.gImgIcon.source = row && UrlManager.getBuildUpIcon(row.upLvPic);
    return { name: row?.name ?? '', level: city.levelOf(buildId) };
  }
}
