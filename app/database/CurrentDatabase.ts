import { DatabaseAccess } from "./DatabaseAccess";
import { DatabaseFactory } from "./DatabaseFactory";

/** Every statement goes to the file of the language pair that is current at that moment. */
export const CurrentDatabase = new DatabaseAccess(() => DatabaseFactory.getCurrentDatabase());
