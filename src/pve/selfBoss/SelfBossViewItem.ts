/*
 * Turns a boss into the look of a list row. The picture is set here, while the texts, the awards,
 * the lock and the two actions are returned for `StageRow`.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { heroRows } from '#hero/config/heroRows';
import { type StageLook, StageRow } from '../stage/StageRow';
import { SelfBossController } from './SelfBossController';
import { SelfBossManager, type SelfBossVo } from './SelfBossManager';

const TEXT_BEATEN = 7623500;
const TEXT_LOCKED = 7623501;
const LOCKED_TINT = 0x606060;
const TOP_GRADE = 6;

export class SelfBossViewItem extends StageRow<SelfBossVo> {
  gImgBoss: Image;

  constructor() {
    super('skins.SelfBossViewItem');
  }

  protected describe({ id, lv, heroId, prize, isUnlocked }: SelfBossVo): StageLook {
    const controller = SelfBossController.getInstance();
    const isPassed = SelfBossManager.getInstance().isPassBoss(id);
    // A boss whose hero is missing gets no name, and quality 2, which makes grade 1.
    const { name = '', headpic = 0, quality = 2 } = heroRows.table.get(heroId) ?? {};
    this.gImgBoss.loadByURL(UrlManager.getSelectGrilTalkBgUrl(headpic));
    // White leaves the picture's colours unchanged, while the grey darkens it.
    this.gImgBoss.tint = isUnlocked ? 0xffffff : LOCKED_TINT;
    // The grade is one less than the quality, kept within 1 and `TOP_GRADE`: quality 4 gives 3, 0
    // gives 1 and 9 gives 6.
    return {
      sign: `${lv}`,
      grade: Math.max(1, Math.min(quality - 1, TOP_GRADE)),
      name,
      note: isPassed ? LanguageUtil.getLanguage(TEXT_BEATEN) : '',
      awards: prize,
      lock: isUnlocked ? '' : LanguageUtil.getLanguage(TEXT_LOCKED, lv),
      isPassed,
      // A challenge first fetches the line-up, whereas a sweep is sent directly.
      challenge: () => controller.sendSelfBossGroupCMD(id),
      sweep: () => controller.sweep(id),
    };
  }
}
