import { DatabaseAccess } from "./DatabaseAccess";
import { DatabaseFactory } from "./DatabaseFactory";

/** Runs each statement in the database of the language pair that is current at that moment. */
export const CurrentDatabase = new DatabaseAccess(() => DatabaseFactory.getCurrentDatabase());
