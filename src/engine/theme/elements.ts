import type { DisplayObject } from '../display/DisplayObject';
import type { Anchors } from '../layout/Layout';
import type { LineOptions } from '../layout/LineLayout';
import type { TileOptions } from '../layout/TileLayout';
import type { Scroller } from '../list/Scroller';
import type { TextField } from '../text/TextField';
import type { Button } from '../ui/Button';
import type { Component } from '../ui/Component';
import type { EngineImage } from '../ui/EngineImage';
import type { HSlider } from '../ui/HSlider';
import type { ProgressBar } from '../ui/ProgressBar';
import type { Rect } from '../ui/Rect';

/**
 * The type of an attribute's value. In the order of the types below, a value looks like this: 12 · any text · true ·
 * #ffcc00 or 0xffcc00 · x,y or one number for both · left,top,width,height · left,top,right,bottom or one number for
 * all · one of the words in the list.
 */
export type Kind = 'number' | 'text' | 'flag' | 'colour' | 'point' | 'rectangle' | 'padding' | readonly string[];

type Attributes<T> = { readonly [K in keyof T]?: Kind };

/**
 * The attributes and children that a tag can have in a skin. The skin compiler uses this file without the classes, so
 * it must not import any.
 */
export interface Element {
  /** Another tag, whose attributes this one has as well. */
  readonly like?: string;
  readonly attributes?: Readonly<Record<string, Kind>>;
  /** The attributes that are options of the layout. */
  readonly layout?: Readonly<Record<string, Kind>>;
  /** What can be in the element: any `children`, or one group that becomes the `viewport`. */
  readonly holds?: 'children' | 'viewport';
}

export const anchors: Attributes<Anchors> = {
  left: 'number',
  right: 'number',
  top: 'number',
  bottom: 'number',
  horizontalCenter: 'number',
  verticalCenter: 'number',
  percentWidth: 'number',
  percentHeight: 'number',
};

export const display: Attributes<DisplayObject> = {
  x: 'number',
  y: 'number',
  width: 'number',
  height: 'number',
  scale: 'point',
  scaleX: 'number',
  scaleY: 'number',
  angle: 'number',
  pivot: 'point',
  alpha: 'number',
  tint: 'colour',
  mask: 'rectangle',
  blendMode: ['normal', 'add', 'multiply', 'screen'],
  visible: 'flag',
  touchEnabled: 'flag',
  touchChildren: 'flag',
  touchArea: 'flag',
};

const image: Attributes<EngineImage> = { source: 'text', scale9Grid: 'rectangle', fills: 'flag' };
const rect: Attributes<Rect> = { color: 'colour' };
const component: Attributes<Component> = { skinName: 'text', enabled: 'flag' };
const button: Attributes<Button> = {
  source: 'text',
  scale9Grid: 'rectangle',
  label: 'text',
  labelSize: 'number',
  labelColor: 'colour',
};
const policy = ['auto', 'on', 'off'];
const scroller: Attributes<Scroller> = { scrollPolicyH: policy, scrollPolicyV: policy, bounces: 'flag' };
const text: Attributes<TextField> = {
  text: 'text',
  size: 'number',
  leastSize: 'number',
  textColor: 'colour',
  fontFamily: 'text',
  bold: 'flag',
  italic: 'flag',
  stroke: 'number',
  strokeColor: 'colour',
  lineSpacing: 'number',
  textAlign: ['left', 'center', 'right'],
  verticalAlign: ['top', 'middle', 'bottom'],
  multiline: 'flag',
  wordWrap: 'flag',
};
const range: Attributes<HSlider> = { minimum: 'number', maximum: 'number', value: 'number', snapInterval: 'number' };
const progress: Attributes<ProgressBar> = { ...range, slideTime: 'number' };

const places = ['start', 'center', 'end'];
const fills = [...places, 'justify'];

const line: Attributes<LineOptions> = { gap: 'number', padding: 'padding', horizontal: fills, vertical: fills };

const tiles: Attributes<TileOptions> = {
  columns: 'number',
  rows: 'number',
  gapX: 'number',
  gapY: 'number',
  tileWidth: 'number',
  tileHeight: 'number',
  padding: 'padding',
  horizontal: places,
  vertical: places,
};

export const elements: Readonly<Record<string, Element>> = {
  Group: { attributes: display, holds: 'children' },
  Late: { like: 'Group' },
  Row: { like: 'Group', layout: line },
  Column: { like: 'Group', layout: line },
  Tiles: { like: 'Group', layout: tiles },
  Label: { attributes: { ...display, ...text } },
  Image: { attributes: { ...display, ...image } },
  Rect: { attributes: { ...display, ...rect } },
  Component: { like: 'Group', attributes: component },
  Button: { like: 'Component', attributes: button },
  Scroller: { attributes: { ...display, ...scroller }, holds: 'viewport' },
  ProgressBar: { like: 'Component', attributes: progress },
  HSlider: { like: 'Component', attributes: range },
};
