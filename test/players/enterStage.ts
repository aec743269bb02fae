// From home over the map into a stage.
import { StageItem } from '../../src/adventure/ui/StageItem';
import { director } from '../../src/engine/director';
import type { Play } from '../driver/Play';

export async function openMap(play: Play): Promise<void> {
  if (!play.find('AdventurePanel')) await play.tap('BtnAdventure');
  await play.until(() => play.find('AdventurePanel') && !director.root.find('TransformScene'));
  await play.seconds(0.5);
}

export async function enterStage(play: Play, stage: number): Promise<void> {
  await openMap(play);
  const item = await play.until(() =>
    director.root.getAllBelow(StageItem).find(({ data }) => data?.stageIndex === stage),
  );
  await play.tap(item.node);
  await play.seconds(0.6);
  await play.tap('出 发');
  await play.until(() => director.scene === 'battle', 20);
}
