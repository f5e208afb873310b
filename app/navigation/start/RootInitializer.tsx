import { type ReactNode, useLayoutEffect, useState } from "react";
import { useStore } from "zustand";
import { InstabugManager } from "@/core/logging/InstabugManager";
import { User } from "@/core/session/User";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { Initializer } from "./initializers/Initializer";
import { WaitingView } from "./WaitingView";

interface RootInitializerProps {
  onAskedLogout: () => void;
  children: ReactNode;
}

/** Shows its content once the learner and what the first page needs are loaded. */
export const RootInitializer = ({ onAskedLogout, children }: RootInitializerProps) => {
  const languageCode = useStore(CurrentLanguageStore, (state) => state.code);
  const [isWaiting, setIsWaiting] = useState(true);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each language has its own data
  useLayoutEffect(() => {
    void new Initializer().loadInitial(onAskedLogout).then(() => {
      setIsWaiting(false);
      const user = User.getCurrent();
      if (!user.role.isGuest()) InstabugManager.setBasicUserData(user);
    });
  }, [languageCode]);

  return isWaiting ? <WaitingView /> : children;
};
