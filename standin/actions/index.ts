import type { Actions } from "./Action";
import { accountActions } from "./account";

export const ACTIONS: Actions = {
  ...accountActions,
};
