/*
 * Passes the learner's identity, traits, events and screens on to the analytics service, after
 * dropping the names on the exclusion lists. The shared instance has no fields; the identity is
 * read from the current user at each call. So identify and alias have to be called after the user
 * has changed, not before.
 */
import { KeysStorage } from "@/core/config/KeysStorage";
import { User } from "@/core/session/User";
import { analytics } from "@/platform/analytics";

/** Names that are never sent to the analytics service. */
const UNREPORTED = {
  traits: [
    "Daily Goal",
    "Primary Language Level",
    "Primary Language",
    "Reason for Learning",
    "Age",
  ],
  events: [
    "Signup Started",
    "Viewed Post-Install Screen",
    "Select Age",
    "Select Language",
    "Select Reason for Learning",
    "Language Selected",
    "How did you hear about us",
    "Post-Signup Screen",
  ],
  screens: [
    "Select Language",
    "Promo Video",
    "Daily Goal",
    "Level Selection",
    "Registration",
    "Pick Genres",
  ],
};

/**
 * Only a positive ID belongs to a learner: 7 becomes "7", while 0 gives undefined, which the
 * callers treat as a visitor.
 */
function userIdentifier(): string | undefined {
  const { id } = User.getCurrent();
  return id > 0 ? String(id) : undefined;
}

/** Reports the learner's ID, traits and actions to the analytics service. */
export class RudderstackHelper {
  static getInstance(): RudderstackHelper {
    return instance;
  }

  async init(): Promise<void> {
    const [writeKey, address] = KeysStorage.getRudderstackData();
    await analytics.start(writeKey, { address, flushQueueSize: 10, isTrackingLifecycle: false });
  }

  async identify(): Promise<void> {
    // The anonymous ID is only requested if there is no learner's ID.
    await analytics.identify(userIdentifier() ?? (await this.getAnonymousId()), {});
  }

  async alias(): Promise<void> {
    const identifier = userIdentifier();
    if (identifier) await analytics.alias(identifier);
  }

  /** Call it at a sign-out. Otherwise, the next learner's actions would count for this learner. */
  async forget(): Promise<void> {
    await analytics.forget();
  }

  async addTraits(traits: Record<string, unknown>): Promise<void> {
    // Names are compared exactly, including upper and lower case. { Age: 30, Level: 2 } becomes {
    // Level: 2 }, and if nothing is left, no call is made.
    const reported = Object.entries(traits).filter(([name]) => !UNREPORTED.traits.includes(name));
    if (reported.length) await analytics.identify(undefined, Object.fromEntries(reported));
  }

  async sendEvent(name: string, properties?: Record<string, unknown>): Promise<void> {
    if (!UNREPORTED.events.includes(name)) await analytics.track(name, properties);
  }

  async trackScreen(name: string): Promise<void> {
    if (!UNREPORTED.screens.includes(name)) await analytics.screen(name);
  }

  async getAnonymousId(): Promise<string> {
    // The operator || also replaces an empty ID, which ?? would let through.
    return (await analytics.anonymousId()) || "unknown_anonymousId";
  }
}

/**
 * The class reads this constant only when getInstance is called, so it can be defined below the
 * class.
 */
const instance = new RudderstackHelper();
