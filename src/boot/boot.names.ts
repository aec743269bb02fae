// Classes of this folder that scenes, prefabs and other folders look up by name.
import { type Instances, named } from '../engine/names';
import { AssetMgr } from '../ui/AssetMgr';
import { AudioMgr } from '../ui/AudioMgr';
import { GM_input_Area } from './developer/GM_input_Area';
import { GMPanel } from './developer/GMPanel';
import { LanguageMgr } from './LanguageMgr';
import { LauncherScene } from './LauncherScene';
import { LoadWithBlackMask } from './LoadWithBlackMask';
import { LocalizedLabel } from './LocalizedLabel';
import { Login } from './Login';
import { LoginUI } from './LoginUI';
import { ReGeng } from './ReGeng';
import { SoundHelper } from './SoundHelper';
import { TransformScene } from './TransformScene';

/**
 * The shorthand properties make each class identifier its lookup name, so renaming a class here
 * also changes the name that scenes and prefabs must use.
 */
const table = named({
  AssetMgr,
  AudioMgr,
  LanguageMgr,
  Login,
  LoginUI,
  ReGeng,
  LauncherScene,
  TransformScene,
  LoadWithBlackMask,
  SoundHelper,
  LocalizedLabel,
  GMPanel,
  GM_input_Area,
});

declare module '../engine/names' {
  // Takes the types from the table itself, so a class added there is at once a valid, correctly
  // typed name for lookups such as `withManager`.
  interface Classes extends Instances<typeof table> {}
}
