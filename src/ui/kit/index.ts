// Interface kit: functions that create panels and their parts in the style of the game.
export * from './buttons';
export * from './choices';
export * from './editBox';
export * from './look';
export { MinFontSize } from './MinFontSize';
export * from './parts';
export * from './pictures';
export { cover, type Place, put } from './place';
export * from './popup';
export * from './rewardItems';
export { SoundButton } from './SoundButton';
export * from './scrollList';
export { TextButton } from './TextButton';
export * from './text';
