/*
 * Answers requests that read or change the learner's account: settings, name, email address,
 * password, languages and deletion. The current level is kept twice, in the settings and with each
 * studied language, and `setPrimaryPair` writes both together. Changes are made directly on the
 * account object of the call, so later requests see them.
 */
import { serverSettings, settingsOf, userData } from "../endpoints/userData";
import { textOf } from "../requests/fields";
import { HttpError } from "../requests/responses";
import { digestOf } from "../state/Accounts";
import type { Actions, LearnerCall } from "./Action";
import { keepCompletedDays } from "./dailyGoal";

interface UserLanguage {
  code: string;
  level: unknown;
  deleted: boolean;
  updated: number;
}

const everything = ({ state, account }: LearnerCall) => ({
  userData: userData(state, account),
  serverSettings,
});

/** All languages that the learner has ever studied, each with its own level. */
function languagesOf({ account, sharedLedger }: LearnerCall) {
  // The ledger doesn't hold the first language from the start. It is added when first needed,
  // dated to the creation of the account.
  const languages = sharedLedger<UserLanguage>("languages");
  const { primaryPair: code, created: updated } = account;
  const level = settingsOf(account).language_level;
  if (!languages.get(code)) languages.put(code, { code, level, deleted: false, updated });
  return languages;
}

function setPrimaryPair(call: LearnerCall, code: string, newLevel?: unknown): void {
  // Must come before the account changes: it records the language being left with its present
  // level, if it isn't listed yet.
  const languages = languagesOf(call);
  const { settings } = call.account;
  // A level in the request comes first, then the one stored for this language, then the current
  // one. A learner at level 5 in Spanish who starts Japanese begins there with 5; on returning to
  // Spanish, the level stored for Spanish applies again.
  const level = newLevel ?? languages.get(code)?.level ?? settingsOf(call.account).language_level;
  languages.put(code, { code, level, deleted: false, updated: call.state.now() });
  call.account.primaryPair = code;
  settings.language_level = level;
}

export const accountActions: Actions = {
  "get-user-data": everything,

  "set-user-settings": (call) => {
    // `platform` comes with the request but is no setting, so it isn't stored.
    const { platform: _, ...settings } = call.body;
    // Has to run before the new settings are assigned, because it reads the old goal from them.
    if (settings.daily_goal !== undefined) keepCompletedDays(call);
    Object.assign(call.account.settings, settings);
    const level = settings.language_level;
    if (level !== undefined) setPrimaryPair(call, call.account.primaryPair, level);
    return everything(call);
  },

  "change-user-data": ({ account, body, state }) => {
    const { param, value } = { param: textOf(body, "param"), value: textOf(body, "value") };
    if (param === "username") account.username = value;
    else if (param !== "email")
      throw new HttpError(400, "invalid_param", `"${param}" can't be changed.`);
    else if ((state.accounts.withEmail(value) ?? account) !== account)
      throw new HttpError(400, "email_exists", "This email address is already registered.");
    else account.email = value;
  },

  "user-settings/change-password": ({ account, body }) => {
    const password = textOf(body, "new_password");
    // Refusals here are ordinary replies with the status "error", unlike the thrown `HttpError`
    // for a refused email address. The password changes only after both checks.
    if (digestOf(textOf(body, "current_password")) !== account.passwordDigest)
      return { status: "error", message: "The current password is incorrect." };
    if (password !== body.confirm_password)
      return { status: "error", message: "The passwords don't match." };
    account.passwordDigest = digestOf(password);
    return { status: "success" };
  },

  "user-delete-account": ({ account, state }) => state.accounts.delete(account.id),

  "set-advertisement-params": () => {},

  "set-favorite-genres": ({ account, body }) => {
    account.settings.genres = body.genres;
  },

  "check-language-settings": (call) => {
    // Without a language in the request nothing changes. No level is passed on, so the one stored
    // for the language is used.
    if (call.body.primary_lang) setPrimaryPair(call, textOf(call.body, "primary_lang"));
  },

  "user-language/set-user-primary-language": (call) =>
    setPrimaryPair(call, textOf(call.body, "code"), call.body.level),

  "user-language/get-user-languages-list": (call) => ({ data: languagesOf(call).all() }),
};
