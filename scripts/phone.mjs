// npm run phone: builds the app and creates its Android and iOS projects. Each run replaces both projects,
// so put changes to Capacitor's templates here, into scripts/phone/ or into capacitor.config.ts.
import { execSync } from 'node:child_process'
import { appendFileSync, copyFileSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import process from 'node:process'
import { chromium as playwright } from 'playwright'
import plist from 'plist'
import { loadEnv } from 'vite'
import project from '../package.json' with { type: 'json' }
import { chromium } from './chromium.mjs'
import { ADDRESSES } from './settings.mjs'

const INFO = 'ios/App/App/Info.plist'
const ASSETS = 'ios/App/App/Assets.xcassets'
const MANIFEST = 'android/app/src/main/AndroidManifest.xml'
const RES = 'android/app/src/main/res'

/** The reasons that an iPhone shows when it asks for a permission. */
const QUESTIONS = {
  NSCameraUsageDescription: '用于扫码、拍摄照片和视频',
  NSMicrophoneUsageDescription: '用于语音输入和拍摄视频',
  NSPhotoLibraryUsageDescription: '用于选择要发布或上传的照片和视频',
  NSPhotoLibraryAddUsageDescription: '用于把海报和图片保存到相册',
  NSLocationWhenInUseUsageDescription: '用于展示附近的商品、影院、社区和服务',
  // The app never asks for this permission, but the store requires the text because the location plugin could ask.
  NSLocationAlwaysAndWhenInUseUsageDescription: '用于展示附近的商品、影院、社区和服务',
}
/** Android has its own texts for permissions. */
const PERMISSIONS = ['CAMERA', 'RECORD_AUDIO', 'MODIFY_AUDIO_SETTINGS', 'ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION', 'WRITE_EXTERNAL_STORAGE', 'READ_MEDIA_VISUAL_USER_SELECTED', 'CALL_PHONE']
/** Android 11 and newer hide the camera app from apps that don't name it: "拍摄" would open the file picker. */
const CAMERA_APPS = `    <queries>${['IMAGE', 'VIDEO'].map(kind => `<intent><action android:name="android.media.action.${kind}_CAPTURE" /></intent>`).join('')}</queries>\n`

const STYLES = `<?xml version="1.0" encoding="utf-8"?>
<resources>
    <style name="AppTheme" parent="Theme.AppCompat.Light.NoActionBar">
        <item name="colorAccent">#E22018</item>
        <item name="android:windowBackground">@android:color/white</item>
        <item name="android:statusBarColor">@android:color/white</item>
        <item name="android:windowLightStatusBar">true</item>
    </style>
    <style name="AppTheme.NoActionBar" />
    <style name="AppTheme.NoActionBarLaunch" parent="Theme.SplashScreen">
        <item name="windowSplashScreenBackground">@android:color/white</item>
        <item name="windowSplashScreenAnimatedIcon">@drawable/splash</item>
        <item name="postSplashScreenTheme">@style/AppTheme.NoActionBar</item>
    </style>
</resources>
`

const DATA = ['root', 'file', 'database', 'sharedpref', 'external'].map(domain => `<exclude domain="${domain}" path="." />`).join('')
/** Keeps the session on this phone: Android 12 and newer copy an app's data to a new phone even without backups. */
const EXTRACTION_RULES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules><cloud-backup>${DATA}</cloud-backup><device-transfer>${DATA}</device-transfer></data-extraction-rules>
`

/** Each picture is the logo: file, size in pixels, style. Phones create smaller sizes themselves. */
const ROUNDED = 'svg { clip-path: inset(0 round 22.65%) }'
const PICTURES = [
  [`${ASSETS}/AppIcon.appiconset/AppIcon-512@2x.png`, 1024, 'html { background: #fff }'],
  ...['', '-1', '-2'].map(copy => [`${ASSETS}/Splash.imageset/splash-2732x2732${copy}.png`, 2732, `${ROUNDED} svg { scale: 0.12 } html { background: #fff }`]),
  [`${RES}/drawable-xxxhdpi/splash.png`, 1152, `${ROUNDED} svg { scale: 0.33 }`],
  [`${RES}/mipmap-xxxhdpi/ic_launcher.png`, 192, ROUNDED],
  [`${RES}/mipmap-xxxhdpi/ic_launcher_round.png`, 192, 'svg { clip-path: circle() }'],
  // Newer launchers cut a shape out of this picture and may hide its outer third, so the background fills it.
  [`${RES}/mipmap-xxxhdpi/ic_launcher_foreground.png`, 432, 'svg { scale: 0.667; overflow: visible } rect { x: -256px; y: -256px; width: 1536px; height: 1536px }'],
]

async function drawPictures() {
  const logo = readFileSync('art/app-icon.svg', 'utf8')
  const browser = await playwright.launch({ executablePath: chromium() })
  const page = await browser.newPage()
  for (const [path, size, look] of PICTURES) {
    await page.setViewportSize({ width: size, height: size })
    await page.setContent(`<style>body { margin: 0 } svg { display: block; width: 100vw } ${look}</style>${logo}`)
    await page.screenshot({ path, omitBackground: true })
  }
  await browser.close()
}

/** Replaces texts in a file. Throws if a text is missing, because Capacitor's template has changed. */
function change(file, changes) {
  let text = readFileSync(file, 'utf8')
  for (const [from, to] of Object.entries(changes)) {
    if (!text.includes(from))
      throw new Error(`${file} no longer contains "${from}"`)
    text = text.replaceAll(from, to)
  }
  writeFileSync(file, text)
}

// The phone app has no address of its own, so it needs those of its servers. Both systems block http.
const settings = loadEnv('production', '.')
const wrong = ADDRESSES.filter(name => !settings[name]?.startsWith('https://'))
if (wrong.length) {
  console.error(`These settings need an address that begins with https://. Set them in the environment or in .env.production.local: ${wrong.join(', ')}`)
  process.exit(1)
}

const run = command => execSync(command, { stdio: ['ignore', 'ignore', 'inherit'] })
// This order matters: with a built app, "add" needs tools that only a Mac has.
for (const folder of ['dist', 'android', 'ios'])
  rmSync(folder, { recursive: true, force: true })
run('npx cap add android')
run('npx cap add ios --packagemanager SPM')
run('npx vite build --logLevel warn')
copyFileSync('scripts/phone/outdated.html', 'dist/outdated.html')

// Stores refuse a second upload with the same number. Minutes stay below Android's limit of 2,100,000,000.
const build = Math.floor(Date.now() / 60_000)
change('android/app/build.gradle', { 'versionName "1.0"': `versionName "${project.version}"`, 'versionCode 1': `versionCode ${build}` })
change(MANIFEST, {
  'android:allowBackup="true"': 'android:allowBackup="false"\n        android:dataExtractionRules="@xml/data_extraction_rules"',
  '<activity\n': '<activity\n            android:screenOrientation="portrait"\n',
  '</manifest>': `${CAMERA_APPS}${PERMISSIONS.map(name => `    <uses-permission android:name="android.permission.${name}" />\n`).join('')}</manifest>`,
})
copyFileSync('scripts/phone/MainActivity.java', 'android/app/src/main/java/app/velmora/MainActivity.java')
writeFileSync(`${RES}/values/styles.xml`, STYLES)
writeFileSync(`${RES}/xml/data_extraction_rules.xml`, EXTRACTION_RULES)

change('ios/App/App.xcodeproj/project.pbxproj', { 'IPHONEOS_DEPLOYMENT_TARGET = 14.0': 'IPHONEOS_DEPLOYMENT_TARGET = 16.4' })
change('ios/App/App/Base.lproj/Main.storyboard', { 'customClass="CAPBridgeViewController" customModule="Capacitor"': 'customClass="MainViewController" customModule="App" customModuleProvider="target"' })
// A separate file would have to be listed in the Xcode project.
appendFileSync('ios/App/App/AppDelegate.swift', readFileSync('scripts/phone/MainViewController.swift'))
writeFileSync(INFO, plist.build({
  ...plist.parse(readFileSync(INFO, 'utf8')),
  ...QUESTIONS,
  CFBundleDevelopmentRegion: 'zh_CN',
  CFBundleShortVersionString: project.version,
  CFBundleVersion: `${build}`,
  UIUserInterfaceStyle: 'Light',
  UISupportedInterfaceOrientations: ['UIInterfaceOrientationPortrait'],
}))

for (const folder of readdirSync(RES).filter(name => /^(?:drawable|mipmap-.*dpi$)/.test(name)))
  rmSync(`${RES}/${folder}`, { recursive: true })
await drawPictures()
run('npx cap sync')
console.info('The projects are in android/ and ios/.')
