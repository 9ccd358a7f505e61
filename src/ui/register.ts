/*
 * Connects the user interface with the parts that don't import it: classes are registered under
 * tag names, some with the types of their attributes, and `Message` gets its screen.
 */
import { ComImage } from '#core/picture/ComImage';
import { registerTag } from '#engine/theme/tags';
import { SimpleButton } from './button/SimpleButton';
import { FlyingMessages } from './message/FlyingMessages';
import { Message } from './message/Message';
import { ImageFront } from './text/ImageFront';
import { Label } from './text/Label';
import { CheckBox } from './widget/CheckBox';
import { PageTabs } from './window/PageTabs';

registerTag('Label', Label, { textId: 'number' });
registerTag('ComImage', ComImage);
registerTag('SimpleButton', SimpleButton, { textId: 'number' });
registerTag('CheckBox', CheckBox, { label: 'text', textSize: 'number', textColor: 'colour' });
registerTag('ImageFront', ImageFront);
registerTag('PageTabs', PageTabs);
// Until this runs, `getScreen` returns null and texts that needn't wait are dropped.
Message.getScreen = () => FlyingMessages.getInstance();
