/*
 * Draws the two kinds of cells in the daily dungeon panel, the dungeon rows and the type tabs.
 * Both ask the manager for locks and attempts whenever they are drawn, so a cell is only as fresh
 * as its last redraw. The buttons of a row lead to the controller.
 */
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { Label } from '#ui/text/Label';
import { type StageLook, StageRow } from '../stage/StageRow';
import { DailyDupController } from './DailyDupController';
import { type DailyDupCfgVo, DailyDupManger } from './DailyDupManger';

const TEXT_POWER = 7617201;
/**
 * The keys are the reasons that `lockOf` can return, so a new reason there needs a text here.
 */
const LOCK_TEXTS = { level: 7617202, previous: 7617002 };
const TITLE_COLORS = { selected: 0xfbeab8, other: 0xb9a88a };
const LOCKED_TINT = 0x6a6a6a;

export class DailyDupItem extends StageRow<DailyDupCfgVo> {
  protected describe(dungeon: DailyDupCfgVo): StageLook {
    const manager = DailyDupManger.getInstance();
    const controller = DailyDupController.getInstance();
    const { type, dupId } = dungeon;
    const lock = manager.lockOf(dungeon);
    return {
      sign: `${dungeon.difficulty2}`,
      grade: dungeon.difficulty,
      name: dungeon.name,
      note: LanguageUtil.getLanguage(TEXT_POWER, MoneyUtil.formatMoney(dungeon.power)),
      awards: dungeon.awardList,
      lock: lock ? LanguageUtil.getLanguage(LOCK_TEXTS[lock], dungeon.needlv) : '',
      isPassed: manager.isPassed(type, dupId),
      // A challenge only fetches the enemies, and `attackFun` checks the attempts later. A sweep
      // has no such second step, so `sendSweep` takes the whole dungeon and checks by its type at
      // once.
      challenge: () => controller.sendDupData(type, dupId),
      sweep: () => controller.sendSweep(dungeon),
    };
  }
}

export interface DupTab {
  readonly type: number;
  readonly isSelected: boolean;
}

export class DailyDupTabIcon extends BaseItemRenderer<DupTab> {
  gImgNormal: Image;
  gImgSelect: Image;
  gImgIcon: Image;
  gImgLock: Image;
  gImgDot: Image;
  gTxtTitle: Label;

  constructor() {
    super('skins.dailyDupTabIcon');
  }

  protected override drawRow(tab: DupTab): void {
    const { type, isSelected } = tab;
    const manager = DailyDupManger.getInstance();
    const isOpen = manager.isTypeOpen(type);
    this.gImgSelect.visible = isSelected;
    this.gImgNormal.visible = !isSelected;
    this.gImgIcon.loadByURL(UrlManager.getDailyDupTabIcon(type));
    // White leaves the icon's own colours unchanged.
    this.gImgIcon.tint = isOpen ? 0xffffff : LOCKED_TINT;
    this.gImgLock.visible = !isOpen;
    this.gImgDot.visible = manager.checkBubbleByType(type);
    // The cost table has no names, so the title comes from the type's first dungeon. A type
    // without dungeons gets an empty title.
    this.gTxtTitle.text = manager.getCfgListByType(type)[0]?.title_name ?? '';
    this.gTxtTitle.textColor = isSelected ? TITLE_COLORS.selected : TITLE_COLORS.other;
  }
}
