export { LibraryLaunchCta } from "./picker/library-launch-cta";
export { LibraryPicker, type LibrarySelection } from "./picker/library-picker";
export { practiceLibraryText } from "./practise/practice-library-text";
export { useLibrary } from "./practise/use-library";
export { LibraryScreen } from "./screen/library-screen";
