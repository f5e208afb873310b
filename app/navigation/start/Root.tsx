import { useStore } from "zustand";
import { AuthorizationChecker } from "@/api/AuthorizationChecker";
import { attempt } from "@/core/logging/attempt";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { useNonInitialEffect } from "@/scenes/shared/hooks/useNonInitialEffect";
import { RootStack } from "../stacks/RootStack";
import { RootInitializer } from "./RootInitializer";

interface RootProps {
  onLogout: () => void;
}

/** The signed-in application. Signing out moves to no page: it takes the user away, seen here. */
export const Root = ({ onLogout }: RootProps) => {
  const userId = useStore(CurrentUserStore, (state) => state.id);

  useNonInitialEffect(() => {
    void attempt("Checking the sign-in", async () => {
      if (!(await AuthorizationChecker.isUserAuthorized())) onLogout();
    });
  }, [userId]);

  return (
    <RootInitializer onAskedLogout={onLogout}>
      <RootStack />
    </RootInitializer>
  );
};
