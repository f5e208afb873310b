import { createStyleSheet } from "@/core/ui/theme";

export const SettingsFormStyles = createStyleSheet(({ colors, fonts }) => ({
  container: { flex: 1, backgroundColor: colors.background },
  formContainer: { padding: { S_0: 20, L_744: 40, XXL_1024: 60 } },
  form: { width: "100%", maxWidth: 560, alignSelf: "center", gap: 20 },
  centered: { flex: 1, alignItems: "center", justifyContent: "center" },
  headerItem: { color: colors.primarySupport },
  textFieldContainer: {
    width: "100%",
    maxWidth: 350,
    marginVertical: { S_0: 20, L_744: 40, XXL_1024: 60 },
    alignSelf: "center",
    borderBottomWidth: 1,
    borderBottomColor: colors.barLine,
  },
  textField: {
    padding: { S_0: 10, L_744: 12, XXL_1024: 15 },
    fontSize: { S_0: 18, L_744: 20, XXL_1024: 22 },
  },
  errorMessage: {
    color: colors.error,
    fontWeight: fonts.weight.medium,
  },
  settingsTextValue: { color: colors.primary, fontSize: 18 },
  disabledText: { color: colors.textDisabled },
  picker: { paddingBottom: 20, backgroundColor: colors.background },
  pickerButtonContainer: { alignItems: "flex-end", marginRight: 20 },
}));
