import { LinkTextManager } from '#core/link/LinkTextManager';
import type { LinkTextVo } from '#core/link/LinkTextVo';
import { Container } from '#engine/display/Container';
import { EngineEvent } from '#engine/events/EngineEvent';
import { HtmlUtil } from '../text/HtmlUtil';
import { Label } from '../text/Label';
import { LinkTextArea } from './LinkTextArea';

/** A link is written as "{number$…}". In this widget, the number can have three digits. */
const PATTERN = /\{(\d{1,3}\$[^}]*)\}/g;

/**
 * A text with links, which can have several lines. A tap on a link opens its target. Links that are written as HTML
 * anchors send `EngineEvent.LINK` instead, as in a label.
 */
export class LinkText extends Container {
  private readonly gLabel = this.addChild(new Label());
  /** The links, by the names that mark them in the label's text. */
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

  /** The text without its markup. */
  get text(): string {
    return this.gLabel.text;
  }

  get textWidth(): number {
    return this.gLabel.textWidth;
  }

  get textHeight(): number {
    return this.gLabel.textHeight;
  }

  /** Shows a text with markup. Its links are underlined. */
  setText(text: string): void {
    this.links.clear();
    this.gLabel.htmlText = text.replace(PATTERN, (_, inner: string) => {
      const link = LinkTextManager.parseLinkVo(inner) as LinkTextVo;
      const event = `jump ${this.links.size}`;
      this.links.set(event, link);
      return HtmlUtil.hrefAndU(link.descript, event, LinkTextManager.COLOUR);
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

  /** Puts an area for taps over each link. A link that continues in the next line gets an area in each line. */
  private placeAreas(): void {
    const { gLabel, links } = this;
    this.clearTouchArea();
    // The areas take the taps on links, since they are easier to hit than the characters. The label itself takes taps
    // only if it has HTML anchors.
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
