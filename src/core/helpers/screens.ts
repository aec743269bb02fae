// Scene changes, tips and images from the web. The prefabs are in the bundle "ui".
import { load } from '../../engine/bundles';
import { director } from '../../engine/director';
import { host } from '../../engine/host/host';
import { attempt, log } from '../../engine/log';
import type { Sprite } from '../../engine/visuals/Sprite';
import { ui } from '../ui';

/** Changes the scene behind a loading screen that stays up until the new scene is ready. */
export function loadSceneWithTransform(
  sceneName: string,
  loadingType: string,
  loadCallback?: () => void,
  finishCallback?: () => void,
): void {
  cover('TransformScene', { sceneName, loadingType, loadCallback, finishCallback });
}

/** Fades to black and back; see `MaskOptions` for the options. */
export function loadWithBlackMask(options: object): void {
  cover('LoadWithBlackMask', options);
}

function cover(name: string, options: object): void {
  load(director, 'ui', `prefabs/${name}`, 'prefab', (error, make) => {
    if (error || !make) return;
    const node = director.root.attach(make());
    (node.get(name) as unknown as { init(options: object): void } | undefined)?.init(options);
  });
}

export function showTip(text: string): void {
  ui.showTip(text);
}

/** URL last requested for each sprite. */
const wanted = new WeakMap<Sprite, string>();

/** Shows an image from the web. Until it is loaded, and if that fails, the sprite keeps its picture. */
export function loadTextureByUrl(sprite: Sprite, url: string, done?: () => void): void {
  wanted.set(sprite, url);
  host()
    .loadImage(url)
    .then(({ width, height, source }) => {
      if (!sprite.valid || wanted.get(sprite) !== url) return;
      sprite.picture = {
        name: url,
        width,
        height,
        anchorX: 0.5,
        anchorY: 0.5,
        sheet: { url, width, height },
        x: 0,
        y: 0,
        source,
      };
      if (done) attempt(done);
    })
    .catch((error: unknown) => log.error('加载url图片失败', url, error));
}
