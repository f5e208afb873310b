import { serverSettings, settingsOf, userData } from "../entries/userData";
import { Refusal } from "../requests/answers";
import { textOf } from "../requests/fields";
import { digestOf } from "../world/Accounts";
import type { Actions, LearnerCall } from "./Action";

interface UserLanguage {
  code: string;
  level: unknown;
  deleted: boolean;
  updated: number;
}

const everything = ({ world, account }: LearnerCall) => ({
  userData: userData(world, account),
  serverSettings,
});

function setPrimaryPair({ account }: LearnerCall, code: unknown): void {
  if (code) account.primaryPair = String(code);
}

export const accountActions: Actions = {
  "get-user-data": everything,

  "set-user-settings": (call) => {
    const { platform: _, ...settings } = call.body;
    Object.assign(call.account.settings, settings);
    return everything(call);
  },

  "user-settings/change-password": ({ account, body }) => {
    const password = textOf(body, "new_password");
    if (digestOf(textOf(body, "current_password")) !== account.passwordDigest)
      throw new Refusal(400, "invalid_password", "The current password is incorrect.");
    if (password !== body.confirm_password)
      throw new Refusal(400, "invalid_password", "The passwords don't match.");
    account.passwordDigest = digestOf(password);
  },

  "user-delete-account": ({ account, world }) => world.accounts.delete(account.id),

  "set-advertisement-params": () => {},

  "set-favorite-genres": ({ account, body }) => {
    account.settings.genres = body.genres;
  },

  "check-language-settings": (call) => setPrimaryPair(call, call.body.primary_lang),

  "user-language/set-user-primary-language": (call) => {
    const code = textOf(call.body, "code");
    const updated = call.world.now();
    const language = { code, level: call.body.level, deleted: false, updated };
    call.sharedLedger<UserLanguage>("languages").put(code, language);
    setPrimaryPair(call, code);
  },

  "user-language/get-user-languages-list": ({ account, sharedLedger }) => {
    const added = sharedLedger<UserLanguage>("languages").all();
    const isPrimaryAdded = added.some(({ code }) => code === account.primaryPair);
    const primary = {
      code: account.primaryPair,
      level: settingsOf(account).language_level,
      deleted: false,
      updated: account.created,
    };
    return { data: isPrimaryAdded ? added : [primary, ...added] };
  },
};
