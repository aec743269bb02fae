/** Above every layer of `Define`: the input mask, the ripples of touches, the notice of a forced logout. */
export const TOP_ZINDEX = 32767;
