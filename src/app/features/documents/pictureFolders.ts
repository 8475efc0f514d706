// The folders of the picture server that guides and manuals use. A picture's name is its folder and its file:
// `${pictureFolderGprs}/image2.png`.

/** The wiring of a three-phase meter, for the help centre, and some screens of this app. */
export const pictureFolderHelp = 'downloadcenter/help'
/** The other screens of this app. */
export const pictureFolderApp = 'downloadcenter/app'
/** The screens of the web system. */
export const pictureFolderWeb = 'downloadcenter/web'

/** The front of each meter. */
export const pictureFolderProduct = 'downloadcenter/product'
export const pictureFolderWifi = 'downloadcenter/wifi'
export const pictureFolderNb = 'downloadcenter/nb'
export const pictureFolderGprs = 'downloadcenter/gprs'
/** Keypad meters: single-phase, three-phase direct, three-phase over current transformers. */
export const pictureFolderSingle = 'downloadcenter/keypad-single'
export const pictureFolderDirect = 'downloadcenter/keypad-direct'
export const pictureFolderCt = 'downloadcenter/keypad-ct'
