// The main scene: the village, its camera and the HUD.
import { MainSceneCamera } from '../../../base/scene/camera/MainSceneCamera';
import { MainSceneOpenMgr } from '../../../base/scene/MainSceneOpenMgr';
import { SceneMgr } from '../../../base/scene/SceneMgr';
import { Node } from '../../../engine/node';
import { screenBox } from '../../../engine/screen';
import { Fill } from '../../../engine/visuals/Shape';
import { MainScene } from '../MainScene';
import hud from '../prefabs/Hud';

const MEADOW = 0x9fd07a;

export default () => {
  const inputArea = screenBox('InputArea');
  // Shows on slow devices, where the scene opens before its land is drawn.
  inputArea.color = MEADOW;
  inputArea.add(Fill);
  const scene = new Node('scene');
  const eye = new Node('MainSceneCamera');
  const camera = eye.add(MainSceneCamera, { scene, inputArea });
  const canvas = screenBox('Canvas');
  canvas.add(MainScene);
  canvas.add(MainSceneOpenMgr);
  canvas.add(SceneMgr, { scene, camera });
  return [inputArea, scene, eye, hud(), canvas];
};
