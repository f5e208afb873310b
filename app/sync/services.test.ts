/*
 * Checks that a failed load of the sync services is tried again and a successful one is reused, by
 * requesting the same unit three times.
 */
import { installDatabase } from "@/database/testing/installDatabase";
import { SyncUnit } from "./SyncUnit";
import { connectSyncWhenNeeded, type SyncServices, setSyncServices } from "./services";
import { SyncUnitFactory } from "./units/SyncUnitFactory";

test("the sync services are only loaded once, unless loading them fails", async () => {
  const load = vi.fn(async () => setSyncServices({} as SyncServices));
  // Applies to the first call only. Later calls run the function above, which sets the services.
  load.mockRejectedValueOnce(new Error("No network"));
  connectSyncWhenNeeded(load);

  await installDatabase();
  const getUnit = () => SyncUnitFactory.getUnit(SyncUnit.LIST_CONTENT);
  await expect(getUnit()).rejects.toThrow("No network");
  expect((await getUnit()).getCode()).toBe(SyncUnit.LIST_CONTENT);
  await getUnit();
  // The first call failed and the second succeeded, so the third unit needed no load.
  expect(load).toHaveBeenCalledTimes(2);
});
