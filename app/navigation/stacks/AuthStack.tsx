import { PAGES } from "@/core/routes/PAGES";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { placeholderStack } from "./placeholder/placeholderStack";

interface AuthStackProps {
  /** Leads into the signed-in application. */
  onAuthCompleted: () => void;
}

const Pages = placeholderStack([PAGES.AUTH.WELCOME]);

export const AuthStack = (_props: AuthStackProps) => (
  <NavigationTree>
    <Pages />
  </NavigationTree>
);
