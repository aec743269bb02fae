// Story told in still pictures with a caption each.
import { CartoonStory } from '../../../activities/stories/CartoonStory';
import { SoundHelper } from '../../../boot/SoundHelper';
import { prefab } from '../../../engine/bundles';
import type { Clip, ClipTrack } from '../../../engine/clip';
import { BlockTouches } from '../../../engine/input';
import { Node } from '../../../engine/node';
import { pin, screenBox } from '../../../engine/screen';
import { RectMask } from '../../../engine/visuals/RectMask';
import { Fill } from '../../../engine/visuals/Shape';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { card, cover, Ink, put, smallButton, text } from '../../../ui/kit';
import { latePiece } from './scenePanel';

/**
 * Turns a list of stills into a prefab whose single clip plays the whole story. One loop draws the
 * stills and writes their opacity tracks, so node names and track paths must agree. Still `i`
 * starts at `i * EACH` seconds and cross-fades with the one before it. `CartoonStory` gets the
 * player, the content and the skip button.
 */
export interface Still {
  words: string;
  /** Colour of the sky. */
  color: number;
  /** Draws the scene, which is 600 x 560. The grass begins 150 below the middle. */
  draw: (scene: Node) => void;
}

/**
 * Seconds a still takes to fade in or out. Captions take half of it for each direction.
 */
const FADE = 0.4;
/**
 * Seconds from the start of one still to the start of the next.
 */
const EACH = 3;

export const cartoon = (stills: readonly Still[]) =>
  prefab(() => {
    const root = screenBox('story');
    root.add(BlockTouches);
    const dark = cover(root, new Node('dark'));
    dark.color = Ink.dim;
    dark.add(Fill);
    const content = put(root, new Node('content'));
    const tracks: Record<string, ClipTrack> = {};
    for (const [i, still] of stills.entries()) {
      drawStill(content, `still-${i}`, still);
      const from = i * EACH;
      // The last still has no end, so it stays visible until the clip is over.
      const until = i === stills.length - 1 ? undefined : from + EACH;
      tracks[`content/still-${i}`] = comesAndGoes(from, until, FADE);
      // Captions fade one after the other, because overlapping texts are unreadable.
      tracks[`content/still-${i}/words`] = comesAndGoes(from + FADE / 2, until, FADE / 2);
    }
    const length = stills.length * EACH;
    // A sound at each change of still, but none for the first. `slice(1)` restarts the index at 0,
    // hence `i + 1`: three stills give sounds at 3 and 6 in a clip of 9 seconds.
    const events: Clip['events'] = stills.slice(1).map((_, i) => [(i + 1) * EACH, 'playSound|storynext']);
    root.add(SoundHelper);
    const animation = root.add(ClipPlayer, { clips: { story: { length, events, tracks } } });
    // `logic` is assigned two lines below, because it needs this button. The callback reads it
    // only when pressed.
    const skipBtn = smallButton(root, '跳过', { press: () => logic.onPressedSkip() }).node;
    pin(skipBtn, { top: 24, right: 24 });
    const logic = root.add(CartoonStory, { animation, content, skipBtn });
    return root;
  });

/**
 * `name` and the caption's name `words` are parts of the track paths built in `cartoon`, so they
 * must change together.
 */
function drawStill(content: Node, name: string, { words, color, draw }: Still): void {
  const still = put(content, new Node(name, { width: 640, height: 760 }));
  const frame = card(still, { width: 640, height: 600 });
  frame.y = 70;
  const scene = put(frame, new Node('scene', { width: 600, height: 560 }), { y: 4 });
  scene.color = color;
  scene.add(Fill);
  scene.add(RectMask);
  latePiece(scene, 'story/land');
  draw(put(scene, new Node('ground'), { y: -50 }));
  text(still, 'wallet', words, { name: 'words', y: -290, width: 620, size: 34 });
}

/**
 * Makes an opacity track that is 0 up to `from` and full `seconds` later. The second caption of
 * three waits until 3.2, is full at 3.4, and fades from 6 to 6.2, which is when the third one
 * begins to appear.
 */
function comesAndGoes(from: number, until: number | undefined, seconds: number): ClipTrack {
  const shown = [
    [0, 0],
    [from, 0],
    [from + seconds, 255],
  ] as const;
  if (until === undefined) return { opacity: shown };
  return { opacity: [...shown, [until, 255], [until + seconds, 0]] };
}
