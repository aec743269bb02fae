/** Above every layer of `Define`: input mask, touch effects, and the overlay during reward videos. */
export const TOP_ZINDEX = 32767;
