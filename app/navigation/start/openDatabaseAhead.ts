import { attempt } from "@/core/logging/attempt";
import { storedUserId } from "@/core/session/storedUserId";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { Migration } from "./migrations/Migration";

/** It opens while the pages get ready. Old data is converted first, with the files to itself. */
if (storedUserId() !== undefined && !new Migration().isPending()) {
  void attempt("Opening the database", () => DatabaseFactory.getCurrentDatabase());
}
