import { Container as PixiContainer } from 'pixi.js';
import { asDisplay } from './asDisplay';

/** A display object that only has children, and draws nothing itself. */
export class Container extends asDisplay<unknown, []>(PixiContainer) {}
