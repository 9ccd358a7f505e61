/*
 * Shows a building project in the settings list, with the building's level and what it lacks for
 * an upgrade. The base class handles the check box and calls `show` with the record. A choice of
 * manner is written back into that record, where the window finds it on closing.
 */
import { EventName } from '#core/bus/EventName';
import { ResBuildTypeIdList } from '#core/const/MainCityMapId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL_UNIT } from '#core/text/words';
import type { Group } from '#engine/layout/Group';
import type { Label } from '#ui/text/Label';
import { HousekeeperProjectItem } from './HousekeeperProjectItem';
import { Manner } from './HousekeeperType';
import type { HousekeeperSelectVo } from './HousekeeperTypeVo';
import { missingFor } from './missing';

export class HousekeeperBuildItem extends HousekeeperProjectItem {
  gGroupTitle: Group;
  gTxtMissing: Label;
  gGroupOne: Group;
  gGroupAll: Group;
  gImgOne: Image;
  gImgAll: Image;

  constructor() {
    super('skins.housekeeperBuildItemSkin', EventName.BUILD_ITEM_CLICK);
  }

  protected override configUI(): void {
    this.onTap(this.gGroupOne, () => this.setManner(Manner.ONE));
    this.onTap(this.gGroupAll, () => this.setManner(Manner.ALL));
  }

  protected show({ projectId, buildId, manner }: HousekeeperSelectVo): void {
    const { name, level } = this.showBuilding(buildId);
    // Here `projectId` is a type of building, while `buildId` is the one building that the manager
    // picked to represent it. Types outside `ResBuildTypeIdList` hide the choice of manner, and
    // their title moves down from 20 to 47.
    const hasMany = ResBuildTypeIdList.includes(projectId);
    this.gTxtName.text = `${name}  ${level}${LanguageUtil.getLanguage(TEXT_LEVEL_UNIT)}`;
    this.gGroupTitle.y = hasMany ? 20 : 47;
    this.gTxtMissing.text = missingFor(buildId);
    this.gGroupOne.visible = hasMany;
    this.gGroupAll.visible = hasMany;
    this.setManner(manner);
  }

  private setManner(manner: number): void {
    // When `show` calls this, the write changes nothing. After a tap, it is what carries the
    // choice into the command.
    this.data.manner = manner;
    this.gImgOne.visible = manner === Manner.ONE;
    this.gImgAll.visible = manner === Manner.ALL;
  }
}
