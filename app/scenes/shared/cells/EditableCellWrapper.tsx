import { type ReactNode, useEffect, useState } from "react";
import { Animated, Pressable, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { ErrorManager } from "@/api/ErrorManager";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { timers } from "@/platform/timers";
import { useSwipedOpen } from "./useSwipedOpen";

interface EditableCellWrapperProps {
  /** The name of the item, for screen readers. */
  name: string;
  isEditing?: boolean;
  onDelete: () => Promise<unknown>;
  children: ReactNode;
}

const BUTTON_WIDTH = 75;

/**
 * In milliseconds. A deleted row leaves a gap for this time: otherwise, the next row would move up,
 * and a double tap would press it.
 */
const DOUBLE_PRESS = 350;

/** Lets browsers scroll the list with vertical swipes, but leaves horizontal swipes to the row. */
const SWIPED = { touchAction: "pan-y" } as ViewStyle;

/**
 * Lets the learner delete a row. A swipe reveals the "Delete" button. While the list is being
 * edited, a press on the minus sign reveals it, too.
 */
export const EditableCellWrapper = (props: EditableCellWrapperProps) => {
  const { name, isEditing = false, onDelete, children } = props;
  const styles = useStyles(EditableCellStyles);
  const [state, setState] = useState<"shown" | "hidden" | "gone">("shown");
  const { isOpen, open, panHandlers, moved } = useSwipedOpen(BUTTON_WIDTH);
  // biome-ignore lint/correctness/useExhaustiveDependencies: rows close when editing begins or ends
  useEffect(() => () => open(false), [isEditing, open]);

  /** Hides the row immediately, and shows it again if it couldn't be deleted. */
  const remove = async () => {
    setState("hidden");
    await timers.wait(DOUBLE_PRESS);
    setState("gone");
    try {
      await onDelete();
    } catch (error) {
      setState("shown");
      const text = _("Your change couldn't be saved. Please try again.");
      new ErrorManager(error).log().showToUser(text);
    }
  };

  if (state === "gone") return null;
  return (
    <View {...panHandlers} style={[styles.cell, SWIPED, state === "hidden" && styles.hidden]}>
      {isEditing && (
        <Pressable
          role="button"
          aria-label={`${_("Delete")}: ${name}`}
          aria-expanded={isOpen}
          onPress={() => open(!isOpen)}
          style={styles.signButton}
        >
          <View style={styles.sign}>
            <View style={styles.signBar} />
          </View>
        </Pressable>
      )}
      <View style={styles.window}>
        <Animated.View style={moved}>{children}</Animated.View>
        {/* After an accidental swipe, a press must close the row, not open the item. */}
        {isOpen && !isEditing && (
          <Pressable
            accessible={false}
            tabIndex={-1}
            onPress={() => open(false)}
            style={StyleSheet.absoluteFill}
          />
        )}
        {isOpen && (
          <Animated.View style={[styles.delete, moved]}>
            <Pressable role="button" onPress={remove} style={styles.deleteButton}>
              <Text style={styles.deleteText}>{_("Delete")}</Text>
            </Pressable>
          </Animated.View>
        )}
      </View>
    </View>
  );
};

const EditableCellStyles = createStyleSheet(({ colors, fonts }) => ({
  cell: { flexDirection: "row" },
  hidden: { opacity: 0, pointerEvents: "none" },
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
  window: { flex: 1, overflow: "hidden" },
  /** Beyond the right edge of the row. Hidden until a swipe moves the row. */
  delete: {
    position: "absolute",
    top: 0,
    bottom: 0,
    right: -BUTTON_WIDTH,
    width: BUTTON_WIDTH,
    backgroundColor: colors.error,
  },
  deleteButton: { flex: 1, alignItems: "center", justifyContent: "center" },
  deleteText: { color: "#fff", fontSize: 15, fontWeight: fonts.weight.semiBold },
}));
