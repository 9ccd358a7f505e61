import { ColorUtil } from '#core/color/ColorUtil';
import { LinkTextManager } from '#core/link/LinkTextManager';
import type { LinkTextVo } from '#core/link/LinkTextVo';
import { Container } from '#engine/display/Container';
import { EngineEvent } from '#engine/events/EngineEvent';
import { HtmlUtil } from '../text/HtmlUtil';
import { Label } from '../text/Label';
import { LinkTextArea } from './LinkTextArea';

/** Links of this widget may have a jump of three digits. */
const PATTERN = /\{(\d{1,3}\$[^}]*)\}/g;

/** A text of several lines whose links can be followed. Anchors of its markup raise `EngineEvent.LINK`, as in a label. */
export class LinkText extends Container {
  private readonly gLabel = this.addChild(new Label());
  /** By the event that marks them in the label. */
  private readonly links = new Map<string, LinkTextVo>();
  private areas: LinkTextArea[] = [];

  constructor(width: number) {
    super();
    this.gLabel.width = width;
    this.gLabel.size = 20;
    this.gLabel.lineSpacing = 8;
    this.gLabel.addEventListener(EngineEvent.LINK, ({ data }: EngineEvent) => {
      if (!this.links.has(data as string)) this.dispatchEventWith(EngineEvent.LINK, false, data);
    });
  }

  get size(): number {
    return this.gLabel.size;
  }

  set size(value: number) {
    this.gLabel.size = value;
    this.placeAreas();
  }

  get fontFamily(): string {
    return this.gLabel.fontFamily;
  }

  set textColor(value: number) {
    this.gLabel.textColor = value;
  }

  set lineSpacing(value: number) {
    this.gLabel.lineSpacing = value;
    this.placeAreas();
  }

  /** What the player reads, without markup. */
  get text(): string {
    return this.gLabel.text;
  }

  get textWidth(): number {
    return this.gLabel.textWidth;
  }

  get textHeight(): number {
    return this.gLabel.textHeight;
  }

  /** Shows a marked-up text; its links are underlined. */
  setText(text: string): void {
    this.links.clear();
    this.gLabel.htmlText = text.replace(PATTERN, (_, inner: string) => {
      const link = LinkTextManager.parseLinkVo(inner) as LinkTextVo;
      const event = `jump ${this.links.size}`;
      this.links.set(event, link);
      return HtmlUtil.hrefAndU(link.descript, event, ColorUtil.GREEN_STR);
    });
    this.placeAreas();
  }

  clearTouchArea(): void {
    for (const area of this.areas) area.dispose();
    this.areas = [];
  }

  dispose(): void {
    this.clearTouchArea();
    this.gLabel.removeFromParent();
    this.removeFromParent();
  }

  /** A link that goes on in the next line has a place on each. */
  private placeAreas(): void {
    const { gLabel, links } = this;
    this.clearTouchArea();
    // The areas take the taps: the characters alone are a small target.
    gLabel.touchEnabled = gLabel.runs.some(({ link }) => link !== undefined && !links.has(link));
    for (const { run, x, y, width, height } of gLabel.places) {
      const link = links.get(run.link ?? '');
      if (!link) continue;
      const area = this.addChild(new LinkTextArea(link, width, height + gLabel.lineSpacing));
      area.position.set(x, y - gLabel.lineSpacing / 2);
      this.areas.push(area);
    }
  }
}
