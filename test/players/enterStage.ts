// Opens a stage through the map.
import { StageItem } from '../../src/adventure/ui/StageItem';
import { director } from '../../src/engine/director';
import type { Node } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import type { Play } from '../driver/Play';

/** Maximum distance from the middle, as a share of half the screen. */
const NEAR = 0.7;

/**
 * Does nothing to a map that is open already, but still waits, because a panel can be found while
 * the transition between scenes is running.
 */
export async function openMap(play: Play): Promise<void> {
  if (!play.find('AdventurePanel')) await play.tap('BtnAdventure');
  await play.until(() => play.find('AdventurePanel') && !director.root.find('TransformScene'));
  await play.seconds(0.5);
}

/** Selects a stage, which opens its info panel. */
export async function chooseStage(play: Play, stage: number): Promise<void> {
  await openMap(play);
  const item = await play.until(() =>
    director.root.getAllBelow(StageItem).find(({ data }) => data?.stageIndex === stage),
  );
  await scrollTo(play, item.node);
  await play.tap(item.node);
  await play.seconds(0.6);
}

/**
 * Drags the map from the middle of the screen until the stage is near it. On a screen 1000 high, a
 * stage less than 350 from the middle is near enough, and one 600 away is first pulled by 250, the
 * limit for one drag.
 */
async function scrollTo(play: Play, stage: Node): Promise<void> {
  const middle = { x: screen.width / 2, y: screen.height / 2 };
  // NaN makes the first comparison false, so a distant stage gets at least one drag. Later, a
  // stage that moved by less than 1 shows that dragging no longer helps, which ends the loop
  // without an error.
  for (let before = Number.NaN; ; ) {
    const { y } = stage.toScreen();
    const way = middle.y - y;
    if (Math.abs(way) < middle.y * NEAR || Math.abs(y - before) < 1) return;
    before = y;
    await play.drag(middle, { x: 0, y: Math.max(-middle.y / 2, Math.min(middle.y / 2, way)) });
    await play.seconds(0.8);
  }
}

export async function enterStage(play: Play, stage: number): Promise<void> {
  await chooseStage(play, stage);
  await play.tap('出 发');
  await play.until(() => director.scene === 'battle', 20);
}
