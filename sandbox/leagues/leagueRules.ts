/*
 * Decides which settings a league may take and whether an event or a stake fits them. Requests
 * pass through `readSettings`, which runs the test in `VALID` for each field given.
 */
import { Refusal } from '../base/refusal.ts';
import type { SandboxEvent } from '../base/types.ts';
import { THEMATICS } from '../events/thematics.ts';
import { BET_VISIBILITIES, LEADERBOARD_VISIBILITIES, type League, POLICIES, type Settings } from './league.ts';

export const MOST_LEAGUES = 10;

/**
 * The fields travel as JSON inside `content`; the type is what tells such a line from ordinary
 * words.
 */
export const systemLine = (fields: object) => ({ type: 'SYSTEM', content: JSON.stringify(fields) });

export function allows({ settings: { allowedThematics, allowedCategories } }: League, event: SandboxEvent) {
  // Once thematics are listed, categories no longer count. With both lists empty, any event fits.
  if (allowedThematics.length) return allowedThematics.includes(event.thematic);
  return allowedCategories.length === 0 || allowedCategories.includes(event.category);
}

/**
 * A missing bound compares the amount with itself and so passes: with a minimum of 200,000 and no
 * maximum, 150,000 fails and 9,000,000 fits.
 */
export const withinBounds = ({ settings: { minBetAmount, maxBetAmount } }: League, amount: number) =>
  amount >= (minBetAmount ?? amount) && amount <= (maxBetAmount ?? amount);

type Test = (value: unknown) => boolean;

/**
 * The least is counted without outer spaces, the most with them: '  ab ' fails a least of 3.
 */
const words = (least: number, most: number) => (value: unknown) =>
  typeof value === 'string' && value.trim().length >= least && value.length <= most;
const among = (values: readonly unknown[]) => (value: unknown) => values.includes(value);
const listOf = (test: Test) => (value: unknown) => Array.isArray(value) && value.every(test);
/**
 * Null lifts the bound. Zero, fractions and numeric strings are refused.
 */
const isBound: Test = (value) => value === null || (Number.isSafeInteger(value) && Number(value) > 0);

/**
 * Typed by `keyof Settings`, so a new setting doesn't compile until it has a test here.
 */
const VALID: Record<keyof Settings, Test> = {
  name: words(3, 30),
  description: words(0, 140),
  emoji: (value) => value === null || words(1, 32)(value),
  privacy: among(['PRIVATE', 'SEMI_PRIVATE']),
  maxMembers: among([10, 20, 50, 100]),
  chatWallpaper: among(['default', 'dots', 'grid', 'waves']),
  minBetAmount: isBound,
  maxBetAmount: isBound,
  allowedThematics: listOf(among(THEMATICS.map(({ key }) => key))),
  allowedCategories: listOf(words(1, 40)),
  requireApproval: among([true, false]),
  betVisibility: among(BET_VISIBILITIES),
  invitePolicy: among(POLICIES),
  eventCreationPolicy: among(POLICIES),
  leaderboardVisibility: among(LEADERBOARD_VISIBILITIES),
};

export const badSetting = () => new Refusal(400, 'Ce réglage ne convient pas.');

/** The settings among the fields of a request. */
export function readSettings(body: Record<string, unknown>): Partial<Settings> {
  // Null counts as given, undefined doesn't. Unknown fields are ignored.
  const given = Object.entries(VALID).filter(([name]) => body[name] !== undefined);
  // One bad value refuses the whole request.
  if (!given.every(([name, isValid]) => isValid(body[name]))) throw badSetting();
  return Object.fromEntries(given.map(([name]) => [name, body[name]]));
}
