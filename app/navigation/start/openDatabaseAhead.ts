import { attempt } from "@/core/logging/attempt";
import { storedUserId } from "@/core/session/storedUserId";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { Migration } from "./migrations/Migration";

// Opens the database while the pages are being prepared, unless migrations have to change it first.
if (storedUserId() !== undefined && !new Migration().isPending()) {
  void attempt("Opening the database", () => DatabaseFactory.getCurrentDatabase());
}
