/*
 * Previews the text of a call for help and sends it to the camp's channel once the player
 * confirms. `open` receives the war, builds the text with `callOf` and shows how many calls are
 * left. While the window is active it listens for news of the war's tile, and it closes when the
 * war is gone.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { escapeMarkup } from '#engine/text/markup';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { MapConst } from '../tile/MapConst';
import { CityWarController } from './CityWarController';
import type { CityWarDataVo } from './CityWarDataVo';
import { CityWarManager } from './CityWarManager';
import { helpCallsLeft, mostHelpCalls } from './warViews';

const { getLanguage } = LanguageUtil;
const TEXT_HELP_DEFEND = 32908;
const TEXT_HELP_ATTACK = 32909;
const TEXT_NO_MORE_CALLS = 32917;
const CAMP_CHANNEL = 1;

/**
 * Words the call from the side of the player's camp, attacking or defending, and names the
 * opponent. The place is the defender's city in both cases; at 120, 45 its link carries
 * `MAPPO,120,45`. Player names are escaped because the result is shown as `htmlText`, where markup
 * characters in a name would be interpreted.
 */
function callOf({ atkCamp, atkName, defCamp, defName, defPosX: x, defPosY: y }: CityWarDataVo): string {
  const place = HtmlUtil.hrefAndU(StringUtil.getPosStr(x, y), `MAPPO,${x},${y}`, ColorUtil.GREEN_STR);
  return RoleManager.selfPlayerVo.campid === atkCamp
    ? getLanguage(TEXT_HELP_ATTACK, MapConst.getCampColorName4(defCamp), escapeMarkup(defName), place)
    : getLanguage(TEXT_HELP_DEFEND, place, MapConst.getCampColorName4(atkCamp), escapeMarkup(atkName));
}

/** Shows the text of a call for help before the player sends it to his camp. */
export class CityWarHelpView extends PopPanel {
  gTxtCall: Label;
  gTxtCallsLeft: Label;
  gBtnSend: SimpleButton;
  private war: CityWarDataVo;

  constructor() {
    super('skins.cityWarHelpViewSkin', { ...Frame.DIALOG_RISING, showCloseArea: false });
    this.setSubImgTitle(200);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnSend, this.send);
  }

  override open(war: CityWarDataVo): void {
    super.open();
    this.war = war;
    const left = helpCallsLeft(war);
    this.gTxtCall.htmlText = callOf(war);
    // Shows remaining calls before the maximum, so 1 left out of 3 reads `1/3`; the number turns
    // red at 0.
    this.gTxtCallsLeft.text = `${left}/${mostHelpCalls()}`;
    this.gTxtCallsLeft.textColor = left ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_CITYWAR_INFO, ({ data: { posX, posY } }) => {
      if (posX !== this.war.defPosX || posY !== this.war.defPosY) return;
      // The manager now holds the wars of this tile, where the attacker's id is enough to find the
      // war again.
      if (!CityWarManager.getInstance().getCityWarDataByAtkUseId(this.war.atkId)) this.close();
    });
  }

  private send(): void {
    const { war } = this;
    // Wrapped in a function so that the request goes out only when the last condition below gets
    // that far.
    const call = () =>
      CityWarController.getInstance().requestCityWarHelp(war.defPosX, war.defPosY, CAMP_CHANNEL, war.atkId);
    if (!helpCallsLeft(war)) Message.say(TEXT_NO_MORE_CALLS);
    // Without calls left, the first half is true and nothing is sent. Otherwise the window closes
    // only if the request was sent, so the player can try again.
    if (!helpCallsLeft(war) || call()) this.close();
  }
}
