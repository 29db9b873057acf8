import { DevOnlyError } from '@/shared/errors/errors';

/** What it would show in development stands in the gallery. */
const devOnly = () => (): never => {
  throw new DevOnlyError('Component not available outside of development environment');
};

export const DevLayout = devOnly();
export const DevRoutesIndex = devOnly();
export const ExploreRoutes = devOnly();
export const MockClientSettings = devOnly();
export const ErrorsDemo = devOnly();
export const ErrorsDemoLocalBoundary = devOnly();
export const ErrorsDemoRouterBoundary = devOnly();
export const PageExamples = devOnly();
export const PageWithTitle = devOnly();
export const PageWithHeader = devOnly();
export const PageWithList = devOnly();
export const PageWithTabs = devOnly();
export const PageWithRefresh = devOnly();
export const PageWithConditionalContent = devOnly();
export const PageWithCustomContainer = devOnly();
export const PageWithFabCustomization = devOnly();
export const PageV2Examples = devOnly();
export const PageV2WithHeader = devOnly();
export const PageV2WithStaticHeader = devOnly();
export const PageV2NoHeader = devOnly();
export const PageV2WithList = devOnly();
export const PageV2WithTabs = devOnly();
export const PageV2WithRefresh = devOnly();
export const PageV2WithConditionalContent = devOnly();
export const PageV2WithLazyListKeyboard = devOnly();
export const PageV2WithScrollViewKeyboard = devOnly();
export const PageV2ScrollAnimationExample = devOnly();
export const PageV2ListScrollAnimationExample = devOnly();
export const ModalV2WithLazyListRefresh = devOnly();
export const ModalV2WithScrollViewRefresh = devOnly();
export const ModalShellV2ExampleLayout = devOnly();
export const ModalShellV2ExampleIndex = devOnly();
export const ModalShellV2ExampleDetails = devOnly();
export const DevResponsiveTabsLayout = devOnly();
export const DevPlaceholderTab = devOnly();
export const DevExamplesLayout = devOnly();
export const DevExamplesIndex = devOnly();
export const StackedModalsV2Layout = devOnly();
export const StackedModalsV2 = devOnly();
export const StackedModalsV2Child = devOnly();
export const TransparentModalExample = devOnly();
export const TransparentModalWithDialog = devOnly();
export const TransparentModalParentLayout = devOnly();
export const TransparentModalParent = devOnly();
export const TransparentModalChild = devOnly();

// What several of them would share.
export const ErrorCases = devOnly();
export const ErrorCasesWithLocalErrorBoudary = devOnly();
export const LogicThreadBlocker = devOnly();
export const DevScreenWrapper = devOnly();
