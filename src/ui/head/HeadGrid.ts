import { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '../base/BaseContainer';
import { Label } from '../text/Label';

const TEXT_VIP = 70;
const STYLE_MERGED = 2;
const STYLE_CONTEST = 3;
/** A VIP level of this number or more means that the player hides his level. */
const VIP_HIDDEN = 100;

/**
 * The small portrait of a player. It can have a frame, the VIP level, the nation, the level, and a mark for the leader
 * of a team.
 */
export class HeadGrid extends BaseContainer {
  static readonly CACHE_POOL = new Pool(() => new HeadGrid());

  private gHead: Image;
  private gFrame: Image;
  private gCampBg: Image;
  private gCamp: Image;
  private gLeader: Image;
  private gVipBg: Image;
  private gVip: Label;
  private gLevelBg: Image;
  private gLevel: Label;
  private callback: (() => void) | null;
  private takesTaps: boolean;
  private headId: number;

  /** Takes a cell from the pool, or creates one. */
  static getHeadGrid(): HeadGrid {
    return HeadGrid.CACHE_POOL.take();
  }

  protected override configUI(): void {
    this.width = 100;
    this.height = 115;
    this.touchArea = true;
    this.callback = null;
    this.takesTaps = false;
    this.headId = 0;
    this.gHead = this.addPicture({ horizontalCenter: 0, top: 20 }, 90);
    this.gFrame = this.addPicture({ horizontalCenter: 0, top: 5 }, 122);
    this.gCampBg = this.addPicture({ left: 62, top: 17 });
    this.gCampBg.load('roleMessage_json', 'roleMessage_RedBtg_png');
    this.gCamp = this.addPicture({ left: 66, top: 20 });
    this.gLeader = this.addPicture({ left: 66, top: 20 });
    this.gLeader.load('skin_icon_json', 'skin_icon_118_png');
    this.gVipBg = this.addPicture({ horizontalCenter: 0, top: 0 });
    this.gVipBg.height = 26;
    this.gVipBg.load('chat_json', 'chat_headTitleBg_png');
    // This text is larger than it looks in the game, since most rows scale the portrait down.
    this.gVip = this.addLabel(22, 0xffffff);
    this.gVip.anchors = { horizontalCenter: 0, top: 1 };
    this.gLevelBg = this.addChild(new Image());
    this.gLevelBg.load('skin_bg_json', 'skin_bg_22_png');
    // This background is mirrored, so that it fades out to the left.
    this.gLevelBg.scaleX = -1;
    this.gLevelBg.position.set(46 + 49, 88);
    this.gLevel = this.addLabel(23, 0xf0f0f1);
    this.gLevel.position.set(46, 88);
    this.gLevel.width = 47;
    this.gLevel.textAlign = 'right';
  }

  /**
   * Shows a player. If `headId` is 0, the picture isn't changed. `campStyle` is 2 for the camps of merged servers and 3
   * for those of the season contest.
   */
  setData(headId: number, vipLevel = 0, camp = 0, frameId = 1, level = 0, isTeamLeader = false, campStyle = 1): void {
    if (headId && headId !== this.headId) {
      this.headId = headId;
      this.gHead.loadByURL(UrlManager.getRoleRectHeadUrl(headId));
    }
    this.gFrame.loadByURL(UrlManager.getHeadFrameUrl(Math.max(1, frameId)));
    const showsVip = vipLevel > 0 && vipLevel < VIP_HIDDEN;
    this.gVipBg.visible = showsVip;
    this.gVip.htmlText = showsVip ? `${LanguageUtil.getStaticLanguage(TEXT_VIP)}${vipLevel}` : '';
    this.gCampBg.visible = camp > 0;
    this.gCamp.visible = camp > 0;
    if (camp > 0) this.gCamp.load('roleMessage_json', `roleMessage_${campFamily(campStyle)}${camp}_png`);
    this.gLevelBg.visible = level > 0;
    this.gLevel.text = level > 0 ? `${level}` : '';
    this.gLeader.visible = isTeamLeader;
  }

  /** Sets the callback for taps. It is used from the next time that the cell comes onto the stage. */
  setCall(callback: (() => void) | null = null, takesTaps = false): void {
    this.callback = callback;
    this.takesTaps = takesTaps;
  }

  override active(): void {
    if (this.takesTaps) this.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onTapHandler, this);
  }

  override deActive(): void {
    this.removeEventListener(EngineTouchEvent.TOUCH_TAP, this.onTapHandler, this);
    this.callback = null;
  }

  /** Returns the cell to the pool. The caller has to remove it from its parent. */
  override dispose(): void {
    this.setCall();
    this.gHead.reset();
    this.headId = 0;
    resetLooks(this);
    this.touchEnabled = true;
    HeadGrid.CACHE_POOL.giveBack(this);
  }

  private onTapHandler(): void {
    this.callback?.();
  }

  private addPicture(anchors: Image['anchors'], size = Number.NaN): Image {
    const image = this.addChild(new Image());
    image.anchors = anchors;
    image.width = size;
    image.height = size;
    return image;
  }

  private addLabel(size: number, color: number): Label {
    const label = this.addChild(new Label());
    label.size = size;
    label.textColor = color;
    return label;
  }
}

function campFamily(style: number): string {
  if (style === STYLE_MERGED || GameManager.getInstance().isMergeServer) return 'merge_';
  return style === STYLE_CONTEST ? 'zhengba_' : '';
}
