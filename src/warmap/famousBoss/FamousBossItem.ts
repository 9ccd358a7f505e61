/*
 * Draws a boss as a list row and handles the button that leads to him. BossRow holds what the rows
 * share and leaves the skin to its subclasses; the attack record list uses it with a skin alone.
 * FamousBossItem adds selection, but the choice itself belongs to the list's owner, which the row
 * asks and informs through the object given to it.
 */
import { EventName } from '#core/bus/EventName';
import { HandlerType } from '#core/const/HandlerType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { TEXT_LEVEL } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { HeroManager } from '#hero/own/HeroManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { FamousBossManager } from './FamousBossManager';
import type { FamousBossVo } from './records';

const { getLanguage } = LanguageUtil;
const TEXT_AREA_LOCKED = 994449;
const TEXT_OUTGROWN = 994450;

/** A boss's row: his place, his health and a button that leads to him. */
export class BossRow extends BaseItemRenderer<FamousBossVo> {
  gImgHead: Image;
  gImgFrame: Image;
  gImgAreaBg: Image;
  gTxtArea: Label;
  gTxtName: Label;
  gTxtPos: Label;
  gTxtPercent: Label;
  gBar: ProgressBar;
  gBtnGo: SimpleButton;

  protected override configUI(): void {
    this.onTap(this.gBtnGo, this.go);
  }

  protected override drawRow(boss: FamousBossVo): void {
    // An area without a config gets an empty name and type 1, so the two image sources below still
    // name a type.
    const { name = '', type = 1 } = WarfareMapManager.getInstance().getMapAreaConfById(boss.areaId) ?? {};
    const hero = HeroManager.getInstance().getHeroConfigData(boss.bossId);
    this.gImgHead.loadByURL(UrlManager.getFamousBossHeadUrl(boss.bossId));
    this.gImgFrame.source = `famousBoss_json.famousBoss_frame_${type}_png`;
    this.gImgAreaBg.source = `famousBoss_json.famousBoss_name_${type}_png`;
    this.gTxtArea.text = name;
    // If the hero config is missing, the name is left out and the level still shows.
    this.gTxtName.text = `${hero?.name ?? ''} ${getLanguage(TEXT_LEVEL, boss.level)}`;
    this.gTxtPos.text = StringUtil.getPosStr(boss.posX, boss.posY);
    this.gTxtPercent.text = `${boss.hpPercent}%`;
    this.gBar.maximum = boss.totalHp;
    this.gBar.value = boss.leftHp;
  }

  private go(): void {
    const { areaId, posX, posY } = this.data;
    const cap = FamousBossManager.getInstance().outgrownCapOf(areaId);
    // The locked area is reported first. A cap other than 0 then means that the player's level is
    // too high for the area, and the message names that cap.
    if (!WarfareMapManager.getInstance().getHasUnlockAreaById(areaId)) Message.say(TEXT_AREA_LOCKED);
    else if (cap) Message.say(TEXT_OUTGROWN, cap);
    else {
      // The record view is told to hide before the map is opened at the boss, since it may be what
      // holds this row.
      this.appDispatcher(EventName.HIDE_FAMOUS_BOSS_ATTACK_RECORD);
      HandlerUtil.doHandler(HandlerType.OPEN_WORLDWAR, [posX, posY]);
    }
  }
}

export class FamousBossItem extends BossRow {
  gImgChosen: Image;

  constructor(private readonly choice: { isChosen(boss: FamousBossVo): boolean; choose(boss: FamousBossVo): void }) {
    super('skins.famousBossItem');
    // The boss is read at the moment of the tap, so a row that has been given other data chooses
    // the one it shows now.
    this.onTap(this, () => choice.choose(this.data));
  }

  protected override drawRow(boss: FamousBossVo): void {
    super.drawRow(boss);
    // The mark is set only while drawing, so a new choice shows once the owner redraws the rows.
    this.gImgChosen.visible = this.choice.isChosen(boss);
  }
}
