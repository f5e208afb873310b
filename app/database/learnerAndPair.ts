import { User } from "@/core/session/User";
import { LanguageFactory } from "@/i18n/LanguageFactory";

/**
 * Whose rows are open. Who has waited compares it with the one from before: work that outlives a
 * sign-out or a change of language belongs nowhere.
 */
export const learnerAndPair = () => `${User.getCurrent().id} ${LanguageFactory.getCurrent().code}`;
