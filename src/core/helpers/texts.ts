// Text helpers: formatting, measuring, signing, compression.
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import lzString from 'lz-string';
import { settings } from '../settings';
import { isStringNull } from './values';

export function trim(text?: string | null): string | undefined {
  // Null, undefined and '' give undefined, but text made of spaces gives ''.
  return text ? text.trim() : undefined;
}

/** Splits each non-empty entry at its semicolons. */
export function parseSegments(entries: readonly (string | null | undefined)[]): string[][] {
  // Dropped entries leave no gap: ['a;b', '', 'c'] gives [['a', 'b'], ['c']], so positions may
  // differ from those in `entries`.
  return entries.filter((entry) => !!entry).map((entry) => entry!.split(';'));
}

/** Replaces {0}, {1} … by the values. */
export function stringFormat(format: string, ...values: unknown[]): string {
  return stringFormatForList(format, values);
}

export function stringFormatForList(format: string, values: readonly unknown[]): string {
  // A place without a value stays as it is: {2} remains when two values are given. The replacer is
  // a function, so a `$` in a value is inserted literally.
  return format.replace(/\{(\d+)\}/g, (place, index) => (Number(index) < values.length ? `${values[index]}` : place));
}

/** Shortens a title to fit under an icon. */
export function getAppName(title: string, most = 5): string {
  return title.length <= most ? title : `${title.slice(0, most - 1)}...`;
}

/** Chinese characters count as two. */
export function getStrRealLength(text: string): number {
  let length = 0;
  for (let i = 0; i < text.length; i++) length += text.charCodeAt(i) <= 128 ? 1 : 2;
  return length;
}

/**
 * The order of characters doesn't count: 'ab' and 'ba' both give 97 + 98 = 195.
 */
export function getStrCharSum(text?: string | null): number {
  if (isStringNull(text)) return 0;
  let sum = 0;
  for (let i = 0; i < text.length; i++) sum += text.charCodeAt(i);
  return sum;
}

/**
 * Shifts character codes down; decodeString shifts them up again and needs the same key.
 */
export function encodeString(text: string, key: number): string {
  return shift(text, -shiftOf(key));
}

export function decodeString(text: string, key: number): string {
  return shift(text, shiftOf(key));
}

/**
 * Uses the last two digits of the key, counting a 0 as 1, so key 37 shifts by (7 + 3) / 2 = 5 and
 * key 0 by 1.
 */
function shiftOf(key: number): number {
  const ones = key % 10 || 1;
  const tens = Math.floor(key / 10) % 10 || 1;
  return Math.floor((ones + tens) / 2);
}

function shift(text: string, by: number): string {
  let shifted = '';
  // fromCharCode wraps at 16 bits, so a code shifted below 0 still comes back when decoded.
  for (let i = 0; i < text.length; i++) shifted += String.fromCharCode(text.charCodeAt(i) + by);
  return shifted;
}

/** Signature of a request to the game server. */
export function getSig(text: string): string {
  return bytesToHex(md5(utf8ToBytes(text + settings.signatureSalt)));
}

/** Rejects everything when no salt is set, because then anyone could sign. */
export function checkSig(text: string, signature: string): boolean {
  // The comparison is exact, and getSig writes lower-case hex, so an upper-case signature fails.
  return settings.signatureSalt !== '' && getSig(text) === signature;
}

export function zipData(text: string): string {
  return lzString.compressToUTF16(text);
}

/**
 * Expects zipped JSON, although zipData takes any text; JSON.parse throws on other content.
 */
export function unzipData(zipped: string): unknown {
  const text = lzString.decompressFromUTF16(zipped);
  return text ? JSON.parse(text) : undefined;
}
