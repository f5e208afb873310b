/*
 * Chooses between a progress page and the plain splash page while a migration runs, and passes the
 * progress reported by the migration on to the page. It doesn't start the migration itself.
 */
import { useEffect, useState } from "react";
import { _ } from "@/i18n/_";
import type { Migration } from "@/navigation/start/migrations/Migration";
import { ProgressScene } from "@/scenes/shared/start/ProgressScene";
import { SplashScene } from "./SplashScene";

interface MigrationSceneProps {
  migrationManager: Migration;
}

/**
 * Shown while the data of an earlier version is converted. Only long migrations show a progress
 * bar.
 */
export const MigrationScene = ({ migrationManager }: MigrationSceneProps) => {
  // Asked only once, so that the page can't change its kind halfway through.
  const [isExtensive] = useState(() => migrationManager.isExtensiveMigration());
  const [progress, setProgress] = useState(0);

  // The cleanup removes the callback, so that the migration no longer updates a page that has
  // gone.
  useEffect(() => {
    migrationManager.setProgressCallback(setProgress);
    return () => void migrationManager.setProgressCallback(undefined);
  }, [migrationManager]);

  return isExtensive ? (
    <ProgressScene progress={progress} title={_("Updating...")} />
  ) : (
    <SplashScene />
  );
};
