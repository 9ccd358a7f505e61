/*
 * Lets the player post a battle report to the world, area or nation channel, free of charge while
 * free shares are left and for gold coins afterwards. `show` stores the log's id, refreshes the
 * price line and opens the panel. A tap then passes through `choose`, which settles the price, to
 * `share`, which checks the city level and sends.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { ChannelType } from '#core/const/ChannelType';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CHOOSE_NATION } from '#core/text/words';
import { single } from '#engine/base/single';
import type { Group } from '#engine/layout/Group';
import { mayUse } from '#guide/functionOpen/mayUse';
import { cityLevel } from '#maincity/level/cityLevel';
import { RoleManager } from '#player/role/RoleManager';
import { AlertII } from '#ui/alert/AlertII';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareController } from '../army/WarfareController';
import { WarfareManager } from '../army/WarfareManager';
import { ShareParam } from './ShareParam';

const TEXT_FREE_LEFT = 44220;
const TEXT_PRICE = 44224;
const TEXT_ASK_PRICE = 44230;
const TEXT_LEVEL_NEEDED = 61015;
const NATION_CHANNEL_FUNCTION = 10005;

/**
 * Can fall below zero: 5 free shares with 6 counted give -1. Callers therefore test for more than
 * 0.
 */
const freeShares = () => param(ShareParam.FREE) - WarfareManager.getInstance().battleLogShareCount;
const withNumber = (text: number, n: number) => LanguageUtil.getLanguage(text, HtmlUtil.color(n, ColorUtil.GREEN_STR));

/** Posts a report to a channel of the chat. */
export class BattleLogShareView extends PopPanel {
  gPaper: Image;
  gTxtCost: Label;
  gGroupWorld: Group;
  gGroupArea: Group;
  gGroupNation: Group;
  private gLogId: string;

  static getInstance(): BattleLogShareView {
    return single(BattleLogShareView);
  }

  constructor() {
    super('skins.battleLogShareView', Frame.BARE);
    this.gBgMask.touchEnabled = true;
    // Taps on the paper and on the mask around it run the same handler.
    for (const beside of [this.gBgMask, this.gPaper]) this.onTap(beside, this.onMaskTouchHandlder);
  }

  protected override configUI(): void {
    this.onTap(this.gGroupWorld, () => this.choose(ChannelType.WORLD));
    this.onTap(this.gGroupArea, () => this.choose(ChannelType.AREA));
    this.onTap(this.gGroupNation, this.chooseNation);
  }

  show(logId: string): void {
    this.gLogId = logId;
    // Refreshes the price line before opening, because this single instance may still show the
    // text of an earlier report.
    this.onUncovered();
    this.open();
  }

  override onUncovered(): void {
    const free = freeShares();
    this.gTxtCost.htmlText =
      free > 0 ? withNumber(TEXT_FREE_LEFT, free) : withNumber(TEXT_PRICE, param(ShareParam.PRICE));
  }

  private chooseNation(): void {
    if (!mayUse(NATION_CHANNEL_FUNCTION)) return;
    // A player without a nation has no such channel, and gets a message instead.
    if (RoleManager.getInstance().selfPlayerVo.campid) this.choose(ChannelType.CAMP);
    else Message.say(TEXT_CHOOSE_NATION);
  }

  private choose(channel: number): void {
    const count = param(ShareParam.PRICE);
    // Runs only once the player agrees to the price. If `canPay` refuses, `share` isn't reached.
    const pay = () => canPay([{ tid: MoneyId.GOLD_COIN, count }]) && this.share(channel);
    if (freeShares() > 0) this.share(channel);
    else AlertII.ask(withNumber(TEXT_ASK_PRICE, count), pay, this, NoAlertType.HERO_SHARE_BY_GOLD);
  }

  private share(channel: number): void {
    // Each channel has its own level, and free and paid shares both pass this check.
    const needed = param(ShareParam.LEVELS[channel]);
    if (cityLevel() < needed) {
      Message.say(TEXT_LEVEL_NEEDED, needed);
      return;
    }
    // The panel stays open if the controller reports that nothing was sent, so the player can
    // choose again.
    if (WarfareController.getInstance().sendMapBattleLogShare(this.gLogId, channel)) this.close();
  }
}
