/*
 * Displays one war as a row of a list, with a countdown, a mark for the armies sent to it and a
 * button to join. Rows are reused: `getCityWarRecordItem` takes one from the pool or builds it,
 * `setData` fills it, and `dispose` returns it. `deActive` stops the countdown, and `active`
 * starts it again by repeating `setData` with the stored war.
 */
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RoleManager } from '#player/role/RoleManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { WarfareManager } from '../army/WarfareManager';
import { withTile } from '../store/withTile';
import type { CityWarDataVo } from './CityWarDataVo';
import { joinWar, showSides, type WarSides } from './warViews';

const TEXT_BATTLE_IN = 30160;
const TEXT_NOT_OUR_WAR = 32546;
const MOST_KEPT = 3;
const MOST_MARKS = 4;

/** One war in the nation's list. */
export class CityWarRecordItem extends BaseContainer implements WarSides {
  static readonly CACHE_POOL: CityWarRecordItem[] = [];
  gImgCity: Image;
  gImgAtkCamp: Image;
  gTxtAtkName: Label;
  gTxtAtkPos: Label;
  gTxtAtkHp: Label;
  gImgDefCamp: Image;
  gTxtDefName: Label;
  gTxtDefPos: Label;
  gTxtDefHp: Label;
  gTxtTime: Label;
  gImgJoined: Image;
  gBtnJoin: SimpleButton;
  private war: CityWarDataVo | null = null;

  constructor() {
    super('skins.cityWarRecordItemSkin');
    this.onTap(this.gBtnJoin, this.join);
  }

  static getCityWarRecordItem(): CityWarRecordItem {
    // A row from the pool still carries its previous war, so `setData` has to follow.
    return CityWarRecordItem.CACHE_POOL.pop() ?? new CityWarRecordItem();
  }

  setData(war: CityWarDataVo): void {
    this.war = war;
    showSides(this, war, (left) => LanguageUtil.getLanguage(TEXT_BATTLE_IN, TimeUtil.getTimeStrBySeconds(left)));
    const armies = WarfareManager.getInstance().getCityWarExpeditionTeamCount(war.atkId, war.defPosX, war.defPosY);
    this.gImgJoined.visible = armies > 0;
    // Pictures are used up to number 4, so 6 armies show the same mark as 4. With no armies the
    // source stays as it was, since the image is hidden.
    if (armies) this.gImgJoined.source = `countryWar_json.countryWar_${Math.min(armies, MOST_MARKS)}_png`;
  }

  override active(): void {
    super.active();
    if (this.war) this.setData(this.war);
  }

  override deActive(): void {
    super.deActive();
    stopCountDown(this.gTxtTime);
  }

  override dispose(): void {
    const { CACHE_POOL } = CityWarRecordItem;
    this.removeFromParent();
    // Keeps at most 3 spare rows. The `includes` check covers a second `dispose` of the same row,
    // which would otherwise be handed out twice.
    if (CACHE_POOL.length < MOST_KEPT && !CACHE_POOL.includes(this)) CACHE_POOL.push(this);
  }

  private join(): void {
    // Held in a local constant because the row may have been given another war by the time the
    // tile arrives.
    const { war } = this;
    if (!war) return;
    const { campid } = RoleManager.selfPlayerVo;
    withTile({ x: war.defPosX, y: war.defPosY }, (city) => {
      // A row that has left the stage in the meantime no longer reacts to the tap.
      if (!this.stage) return;
      if (campid === war.atkCamp || campid === war.defCamp) joinWar(war, city);
      else Message.say(TEXT_NOT_OUR_WAR);
    });
  }
}
