// The interface kit: functions that make parts and panels in the game's one look. See each for what it takes.
export * from './buttons';
export * from './choices';
export * from './editBox';
export { Legible } from './Legible';
export * from './look';
export * from './parts';
export * from './pictures';
export { cover, type Place, put } from './place';
export * from './popup';
export * from './rewardItems';
export { SoundButton } from './SoundButton';
export * from './scrollList';
export { TextButton } from './TextButton';
export * from './text';
