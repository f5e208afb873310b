import { type ReactNode, useState } from "react";
import { Pressable, Text, View } from "react-native";
import { ErrorManager } from "@/api/ErrorManager";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";

interface EditableCellWrapperProps {
  isEditing?: boolean;
  onDelete: () => Promise<unknown>;
  /** The row; it is as wide as the list. */
  children: ReactNode;
}

/** While its list is edited, a row has a sign that uncovers the button that deletes it. */
export const EditableCellWrapper = (props: EditableCellWrapperProps) => {
  const { isEditing = false, onDelete, children } = props;
  const styles = useStyles(EditableCellStyles);
  const [isRevealed, setIsRevealed] = useState(false);
  const [isDeleted, setIsDeleted] = useState(false);

  /** The row goes at once, and comes back if it couldn't be deleted. */
  const remove = async () => {
    setIsDeleted(true);
    try {
      await onDelete();
    } catch (error) {
      setIsDeleted(false);
      const text = _("Your change couldn't be saved. Please try again.");
      new ErrorManager(error).log().showToUser(text);
    }
  };

  if (isDeleted) return null;
  if (!isEditing) return children;
  return (
    <View style={[styles.cell, isRevealed && styles.cellRevealed]}>
      <Pressable
        role="button"
        aria-label={_("Delete")}
        onPress={() => setIsRevealed(!isRevealed)}
        style={styles.signButton}
      >
        <View style={styles.sign}>
          <View style={styles.signBar} />
        </View>
      </Pressable>
      <View style={styles.row}>{children}</View>
      {isRevealed && (
        <Pressable role="button" onPress={remove} style={styles.delete}>
          <Text style={styles.deleteText}>{_("Delete")}</Text>
        </Pressable>
      )}
    </View>
  );
};

const EditableCellStyles = createStyleSheet(({ colors, fonts }) => ({
  cell: { flexDirection: "row", overflow: "hidden" },
  cellRevealed: { justifyContent: "flex-end" },
  signButton: { width: 48, alignItems: "center", justifyContent: "center" },
  sign: {
    width: 22,
    height: 22,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 11,
    backgroundColor: colors.error,
  },
  signBar: { width: 11, height: 2, backgroundColor: "#fff" },
  row: { width: "100%", flexShrink: 0 },
  delete: {
    width: 75,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.error,
  },
  deleteText: { color: "#fff", fontSize: 15, fontWeight: fonts.weight.semiBold },
}));
