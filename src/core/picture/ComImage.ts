import { Image } from './Image';

/** The class of pictures in skins. */
export class ComImage extends Image {}
