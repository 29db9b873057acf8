/*
 * Frames the screens that open above a purchase step: a header with a back arrow and an optional
 * "Save", a scrolling body and a footer that stays in place. `EditScreen` first decides whether
 * the screen may stand alone, and `EditPage` draws it. The spinner state in the shared store
 * switches "Save" off during work elsewhere in the purchase.
 */
import { Button, Divider } from 'design-system';
import { Redirect, usePathname, type Href } from 'expo-router';
import { useNavigationState } from 'expo-router/react-navigation';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Page } from '@/shared/page/page';
import { EdgeToEdgePage } from '../../coverage/controls/edge-to-edge-page';
import { useVisit } from '../../coverage/use-visit';
import { useBuyFlowStore } from '../buy-flow-store';
import { useBlockBackWhileBusy } from '../flow/use-block-back-while-busy';
import type { BuyFlowModalName } from '../purchase-names';

export type EditScreenProps = {
  title?: string;
  /**
   * Becomes part of the page's `testID`, so renaming a value changes what tests look for.
   */
  stepName: BuyFlowModalName;
  /** Puts "Save" into the header. */
  onSave?: () => void;
  /**
   * Being false doesn't ensure that "Save" can be pressed: a busy purchase disables it as well.
   */
  saveDisabled?: boolean;
  hasHorizontalRule?: boolean;
  /**
   * Placed after the scroll view, so it doesn't move with the content.
   */
  StickyFooterComponent?: ReactNode;
  /** Where the back arrow leads, if not to the screen below. */
  forceDismissRoute?: Href;
  children?: ReactNode;
};

/** The frame of all that opens above a step of the purchase. */
export function EditScreen(props: EditScreenProps) {
  const isAlone = useNavigationState((state) => state.routes.length <= 1);
  // Two kinds of path may stand alone:
  // `/renters-insurance/buy/single-step/purchase/edit-coverage-plan` matches the first pattern and
  // is drawn even with one route in the stack, and the policy summary matches the second.
  const path = usePathname();
  // When the page was opened by its address, no step lies below to go back to: the purchase starts over.
  return isAlone && !/\/single-step\/purchase\/|\/policy-summary/.test(path) ? (
    <Redirect href="/renters-insurance/buy" />
  ) : (
    <EditPage {...props} />
  );
}

/**
 * A component of its own, so its hooks for the visit and the back block don't run when
 * `EditScreen` redirects.
 */
function EditPage({
  title = '',
  stepName,
  onSave,
  saveDisabled = false,
  hasHorizontalRule = false,
  StickyFooterComponent,
  forceDismissRoute,
  children,
}: EditScreenProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'form' });
  const isBusy = useBuyFlowStore((state) => state.showFullscreenLoadingSpinner);
  useVisit();
  useBlockBackWhileBusy();
  return (
    <EdgeToEdgePage
      header={{
        title,
        dismissType: 'backIcon',
        forceDismissRoute,
        HeaderRight: onSave && (
          <Button
            type="text"
            text={t('save')}
            isDisabled={saveDisabled || isBusy}
            trackingId="ri-edit-screen-save-button"
            onPress={onSave}
          />
        ),
      }}
      testID={`ri-buy-flow-${stepName}-page`}
    >
      <View style={styles.body}>
        {hasHorizontalRule && <Divider />}
        <Page.ContextScrollView enabled style={styles.area} contentContainerStyle={styles.content}>
          {children}
        </Page.ContextScrollView>
        {StickyFooterComponent}
      </View>
    </EdgeToEdgePage>
  );
}

/**
 * `flexGrow` lets short content fill the height of the scroll area, while longer content still
 * scrolls.
 */
const styles = StyleSheet.create((theme) => ({
  body: { flex: 1 },
  area: { marginHorizontal: 0, marginTop: 0, marginBottom: 0 },
  content: { flexGrow: 1, paddingHorizontal: theme.spacing.md, paddingTop: theme.spacing.sm },
}));
