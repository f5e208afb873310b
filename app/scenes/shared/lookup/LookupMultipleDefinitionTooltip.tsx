import { useIsFocused } from "@react-navigation/native";
import { type ReactNode, useEffect, useState } from "react";
import { Modal, Pressable, StyleSheet, View } from "react-native";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import { _ } from "@/i18n/_";
import {
  type WordLookupManager,
  WordLookupShowState,
  type WordLookupState,
} from "@/player/lookup/WordLookupManager";
import { useModalKeyboard } from "../hooks/useModalKeyboard";
import { useBackAction } from "../navigation/useBackAction";
import { TooltipWithDefinitions, WordLookupTooltipPosition } from "./TooltipWithDefinitions";

interface LookupTooltipProps {
  lookupManager: WordLookupManager;
  /** The page's own. */
  stateListeners?: readonly ((state: WordLookupState) => void)[];
  tooltipPosition?: WordLookupTooltipPosition;
  /** False draws it inside the page, where it stays while the learner looks at a definition. */
  useModal?: boolean;
}

const NO_LISTENERS: LookupTooltipProps["stateListeners"] = [];

/** What a tapped word may mean, for the learner to choose from. */
export const LookupMultipleDefinitionTooltip = (props: LookupTooltipProps) => {
  const { lookupManager, stateListeners = NO_LISTENERS, useModal = true } = props;
  const { tooltipPosition = WordLookupTooltipPosition.TOP } = props;
  const [state, setState] = useState(() => lookupManager.getCurrentState());
  const isShown = state.showState !== WordLookupShowState.NONE;

  useEffect(() => {
    lookupManager.setStateListeners([setState, ...stateListeners]);
    setState(lookupManager.getCurrentState());
    return () => void lookupManager.removeStateListeners();
  }, [lookupManager, stateListeners]);

  const hide = () => lookupManager.hideTooltip();
  const open = (definition: DefinitionType) => {
    if (useModal) hide();
    const tap = lookupManager.onWordPressed({ definition, lookupOnly: true });
    inBackground(tap, [LogTag.PLAYER]);
  };

  const content = isShown && (
    <>
      <Pressable
        role="button"
        aria-label={_("Close")}
        onPress={hide}
        style={StyleSheet.absoluteFill}
      />
      <TooltipWithDefinitions
        definitionsList={state.definitions}
        isLoading={state.showState === WordLookupShowState.LOADING}
        onPress={open}
        position={tooltipPosition}
        yWordCoordinate={lookupManager.getLatestWordTapOptions()?.pressYCoors}
      />
    </>
  );
  if (!useModal) return isShown && <InPlace onClose={hide}>{content}</InPlace>;
  return (
    <Modal transparent visible={isShown} onRequestClose={hide}>
      {content}
    </Modal>
  );
};

/** Closes like a modal: by the escape key and by the phone's back button. */
const InPlace = ({ onClose, children }: { onClose: () => void; children: ReactNode }) => {
  const view = useModalKeyboard(onClose);
  useBackAction(useIsFocused(), onClose);
  return (
    <View ref={view} tabIndex={-1} role="dialog" style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
};
