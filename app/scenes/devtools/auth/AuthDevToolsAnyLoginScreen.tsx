import { useState } from "react";
import { ScrollView, Text, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ErrorManager } from "@/api/ErrorManager";
import { AuthFactory } from "@/auth/AuthFactory";
import { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { Card, CardCommentPosition } from "@/core/ui/cards/Card";
import { Header } from "@/core/ui/headers/Header";
import { UserPoster } from "@/core/ui/pictures/UserPoster";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { type DeveloperAccount, FastLoginUsers } from "@/devtools/FastLoginUsers";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { useBackAction } from "@/scenes/shared/navigation/useBackAction";

/** Lets developers log in to a test account with one press. */
export const AuthDevToolsAnyLoginScreen = () => {
  const styles = useStyles(AnyLoginStyles);
  const navigator = useAppNavigator();
  const [accounts] = useState(() => new FastLoginUsers().getAccounts());
  const { isBusy, login } = useFastLogin(() => navigator.go(PAGES.AUTH.LOGIN_PROGRESS));

  return (
    <SafeAreaView style={styles.screen}>
      <View style={styles.header}>
        <Header onBackButtonAction={() => navigator.back()} />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        {accounts.length > 0 && (
          <View style={styles.column}>
            <Text role="heading" style={styles.title}>
              Fast Logins
            </Text>
            {accounts.map((account) => (
              <Card
                key={account.login}
                icon={<UserPoster userId={account.id} imageStyle={styles.avatar} />}
                value={account.login}
                comment={account.info}
                commentPosition={CardCommentPosition.BOTTOM}
                action={() => void login(account)}
              />
            ))}
          </View>
        )}
      </ScrollView>
      {isBusy && <QVLoader />}
    </SafeAreaView>
  );
};

function useFastLogin(onLogin: () => void) {
  const [isBusy, setIsBusy] = useState(false);

  // Disables going back: the login would continue, and sign the developer in on another page.
  useBackAction(isBusy, () => {});

  const login = async ({ login: name, password }: DeveloperAccount): Promise<void> => {
    setIsBusy(true);
    try {
      const manager = AuthFactory.getLoginManager({
        useTemporaryAuthorizationMethodForAndroid: false,
      });
      await manager.login(name, password);
      await AuthFactory.getLoginCompletionManager().finishLogin();
      onLogin();
    } catch (error) {
      new ErrorManager(error).log([LogTag.AUTH]).showToUser();
    } finally {
      setIsBusy(false);
    }
  };
  return { isBusy, login };
}

const AnyLoginStyles = createStyleSheet(({ colors, fonts }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  header: { padding: 8 },
  content: { padding: 16 },
  column: {
    width: { S_0: "100%", L_744: 400, XL_810: 425, XXL_1024: 530 },
    alignSelf: "center",
    gap: 12,
  },
  title: {
    color: colors.text,
    fontSize: fonts.size.xxxl,
    fontWeight: fonts.weight.bold,
    textAlign: { S_0: "left", L_744: "center" },
  },
  avatar: { width: 60, height: 60, borderRadius: 30 },
}));
