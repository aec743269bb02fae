// A glazed button with words, a picture or a price on it. Everything about it may change while it is on the screen.
import type { Node } from '../../engine/node';
import type { Picture } from '../../engine/pictures';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { Button, type ButtonLook } from '../../engine/widgets/Button';
