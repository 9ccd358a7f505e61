/*
 * Window with two tabs, one for the sharing reward and one for the following reward. Both tabs are
 * the same RewardPage, fed with an Offer that names the reward, its picture, its claim event and
 * its texts. A tap on the button sends the claim event; the server's answer changes the
 * ShareReward, whose event then updates the button, the marks on the tabs and the waiting claim.
 */
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CLAIMED, TEXT_CLAIMED_ALREADY } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Point } from '#engine/display/DisplayObject';
import { MainUIController } from '#maincity/hud/MainUIController';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { TabData } from '#ui/window/TabData';
import { ShareState } from '../messages';
import { ShareManager, type ShareReward } from './ShareManager';

const TITLE = 73;
const WIDTH = 588;
const TAB_TEXTS = [1000257, 1000258];
const SHARE_TEXTS = [1000259, 1000260, 1000261] as const;
const FOLLOW_TEXTS = [1000262, 1000263, 1000264] as const;
/**
 * Up to this many awards are shown in one line with their names. More awards take two lines with smaller cells and no
 * names.
 */
const AWARDS_A_LINE = 4;
const ONE_LINE = { cellSize: 'large', named: true, pitchX: 128, y: 456 } as const;
const TWO_LINES = { cellSize: 'small', named: false, pitchX: 112, pitchY: 86, y: 441 } as const;

const text = LanguageUtil.getLanguage;
const rewards = () => ShareManager.getInstance();

/**
 * What sets one reward page apart from the other. The reward is given as a function, so it is
 * looked up at each use.
 */
interface Offer {
  readonly reward: () => ShareReward;
  readonly picture: string;
  readonly claim: 'GAME_SHARE' | 'WECHAT_ATTENTION';
  readonly texts: readonly [claimable: number, notYet: number, hint: number];
}

class RewardPage extends PopTabView {
  gTopBg: Image;
  gGroup: PropRow;
  gBtn: SimpleButton;

  constructor(private readonly offer: Offer) {
    super('skin.ShareGameView');
    // The page covers the window's close button, so it must let taps through.
    this.touchArea = false;
    this.gTopBg.loadByURL(offer.picture);
    this.onTap(this.gBtn, this.claim);
  }

  /**
   * Awards and state are read afresh on each activation, since the server may have sent them after
   * the page was built.
   */
  override active(): void {
    super.active();
    const { gGroup } = this;
    const { awards, changed } = this.offer.reward();
    gGroup.perLine = AWARDS_A_LINE;
    Object.assign(gGroup, awards.length > AWARDS_A_LINE ? TWO_LINES : ONE_LINE);
    gGroup.show(awards);
    this.listen(changed, this.updateButton);
    this.updateButton();
  }

  /**
   * Enabled in the claimable state only. The label tells the other two apart: already claimed, or
   * not yet earned.
   */
  private updateButton(): void {
    const { state, isClaimable } = this.offer.reward();
    const [claimable, notYet] = this.offer.texts;
    if (state === ShareState.TAKEN) this.gBtn.textId = TEXT_CLAIMED;
    else this.gBtn.textId = isClaimable ? claimable : notYet;
    this.gBtn.enabled = isClaimable;
  }

  /**
   * If there is nothing to claim, the player is told why: the reward was taken before, or the hint
   * says how to earn it.
   */
  private claim(): void {
    const reward = this.offer.reward();
    if (!reward.isClaimable) {
      Message.say(reward.state === ShareState.TAKEN ? TEXT_CLAIMED_ALREADY : this.offer.texts[2]);
      return;
    }
    // The change event is also sent when the state stays claimable, so the condition waits until
    // it has really left that state. Only then are the awards shown as won.
    attempt(this.offer.claim)
      .until(reward.changed, () => !reward.isClaimable)
      .done(() => GetRewardTipsPanel.show(reward.awards));
  }
}

class ShareGameView extends RewardPage {
  constructor() {
    super({
      reward: () => rewards().share,
      picture: UrlManager.getShareGameBg(),
      claim: EventName.GAME_SHARE,
      texts: SHARE_TEXTS,
    });
  }
}

class WeChatAttentionView extends RewardPage {
  constructor() {
    super({
      reward: () => rewards().follow,
      picture: UrlManager.getWeChatAttentionBg(),
      claim: EventName.WECHAT_ATTENTION,
      texts: FOLLOW_TEXTS,
    });
  }
}

export class ShareView extends PopTabPanel {
  constructor() {
    super('', Frame.DIALOG_NO_STRIP);
    this.setSize(WIDTH, 734);
    this.setSubImgTitle(TITLE);
  }

  /**
   * A change of either reward marks both tabs again, whichever page is open.
   */
  override active(): void {
    super.active();
    const { share, follow } = rewards();
    for (const { changed } of [share, follow]) this.listen(changed, this.markTabs);
    this.markTabs();
  }

  override getCloseTargetPos(): Point | null {
    return MainUIController.getInstance().getSceneIconPos(SystemIconID.SHARE_ICON);
  }

  /**
   * The order has to match TAB_TEXTS and the indexes in markTabs: 0 is sharing, 1 is following.
   */
  protected override initClasss(): void {
    this.gClass = [ShareGameView, WeChatAttentionView];
  }

  protected override initTabDatas(): void {
    this.gTabDatas = TAB_TEXTS.map((id) => new TabData(174, text(id)));
    this.setTabBtnFormat(50, -10, 584);
    this.setTabBtnPos(2, 33);
  }

  private markTabs(): void {
    this.markTab(0, rewards().share.isClaimable);
    this.markTab(1, rewards().follow.isClaimable);
  }
}
