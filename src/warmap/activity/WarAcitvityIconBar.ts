import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { Image } from '#core/picture/Image';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { ActivityBaseIcon } from '#maincity/iconBar/ActivityBaseIcon';
import type { BaseIcon } from '#maincity/iconBar/BaseIcon';
import { BaseIconContainer } from '#maincity/iconBar/BaseIconContainer';
import { FunIntroductionType } from '#ui/intro/FunIntroductionType';
import { FamousBossAttackRecordView } from '../famousBoss/FamousBossAttackRecordView';
import { FamousBossManager } from '../famousBoss/FamousBossManager';
import { WarActivityManager } from './WarActivityManager';

/** The id of an activity's icon is the activity's id plus this number. */
const ICON_OFFSET = 300;
const STROKE = 0x2e4601;
/** Leaves room for the countdown below each icon. */
const GAP = 31;
const TIME_PLATE = { x: -21, y: 67, width: 112, height: 22, touchEnabled: false };
const LIST_GAP = 17;
const LIST_Y_IN_CITY = 100;

/** A rising column with an icon and a countdown for each war activity that is announced or runs. */
export class WarAcitvityIconBar extends BaseIconContainer {
  private gImgRecord: Image | null = null;
  private gRecordListview: FamousBossAttackRecordView | null = null;

  constructor() {
    super();
    this.gDirY = -1;
    this.iconVSpace = GAP;
    this.maxCount = 1;
    this.listen(EventName.WAR_ACTIVITY_UPDATE, this.onUpdateIconHandler);
    this.listen(EventName.MAIN_CITY_UPGRADE_LEVEL, this.onUpdateIconHandler);
    this.listen(EventName.FAMOUS_BOSS_ATTACK_RECORD_UPDATE, this.onFamousBossAttackRecordUpdateHandler);
    this.onUpdateIconHandler();
  }

  /** The bar has icons only for functions that are open to the player, so no check is needed here. */
  protected override onIconClickHandler({ currentTarget }: EngineTouchEvent): void {
    const { systemId } = currentTarget as BaseIcon;
    if (systemId === SystemIconID.ROYAL_BATTLE) GameDispatcher.send(EventName.OPEN_ROYAL_FIGHT_PANEL);
    else if (systemId === SystemIconID.NANBAN_INVASION) GameDispatcher.send(EventName.OPEN_NANBAN_INVASION_PANEL);
    else if (systemId === SystemIconID.FAMOUS_BOSS || systemId === SystemIconID.FAMOUS_BOSS2) {
      const hunt = WarActivityManager.getInstance().getActivityVoById(systemId - ICON_OFFSET);
      if (hunt?.isStart) GameDispatcher.send(EventName.OPEN_FAMOUS_BOSS_PANEL);
      else GameDispatcher.send(EventName.OPEN_COM_FUNINTRODUCT_PANEL, FunIntroductionType.FAMOUS_BOSS);
    }
  }

  private onUpdateIconHandler(): void {
    for (const { activityId, isShowIcon, endTime } of WarActivityManager.getInstance().activityList.values()) {
      const id = activityId + ICON_OFFSET;
      if (isShowIcon) this.showIcon(id, endTime);
      else this.removeIcon(id);
    }
    // The records of attacks are hidden when their hunt ends.
    this.onFamousBossAttackRecordUpdateHandler();
  }

  private showIcon(id: number, endTime: number): void {
    (this.getSceneIcon(id) ?? this.makeIcon(id)).addCountDown(endTime, '{0}');
  }

  private makeIcon(id: number): ActivityBaseIcon {
    const icon = new ActivityBaseIcon(id);
    icon.strokeColor = STROKE;
    // Green digits can't be read on grass and trees without a plate behind them.
    Object.assign(icon.addChild(new Image('skin_bg_json.skin_bg_70_png')), TIME_PLATE);
    this.addIcon(icon);
    return icon;
  }

  private onFamousBossAttackRecordUpdateHandler(): void {
    const { isRunning, attackBossRecordList } = FamousBossManager.getInstance();
    const isDue = this.iconCount > 0 && isRunning && attackBossRecordList.length > 0;
    this.visible = this.iconCount > 0;
    if (isDue) this.gImgRecord ??= this.addRecordButton();
    else if (this.gRecordListview?.parent) this.gRecordListview.hide();
    if (this.gImgRecord) this.gImgRecord.visible = isDue;
  }

  private addRecordButton(): Image {
    const button = this.addChild(new Image('mainUI_json.mainUI_famous_boss_list_png'));
    button.position.set(-2, this.gIconHeight + GAP);
    button.touchEnabled = true;
    button.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onRecordButtonHandler, this);
    return button;
  }

  private onRecordButtonHandler(event: EngineTouchEvent): void {
    // The list closes at any tap that reaches the stage, so this tap must not get there.
    event.stopPropagation();
    this.gRecordListview ??= new FamousBossAttackRecordView();
    const { gRecordListview: list, gImgRecord: button } = this;
    if (!button) return;
    if (list.parent) {
      list.hide();
      return;
    }
    this.addChild(list);
    // In the city, this bar is at the right edge of the screen, and on the maps at the left edge. The list opens
    // towards the middle.
    if (SceneManager.getInstance().inMainCityMap()) list.position.set(button.x - list.width - LIST_GAP, LIST_Y_IN_CITY);
    else list.position.set(button.x + button.width + LIST_GAP, button.y + button.height - list.height);
  }
}
