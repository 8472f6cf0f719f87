
import WebKit

class MainViewController: CAPBridgeViewController {
    override func capacitorDidLoad() {
        bridge?.registerPluginInstance(FileGuard())
    }
}

/// Capacitor serves the phone's files on the app's own origin. A web page in a frame could open its cached copy there
/// and read the session.
class FileGuard: CAPPlugin, CAPBridgedPlugin {
    let identifier = "FileGuard"
    let jsName = "FileGuard"
    let pluginMethods: [CAPPluginMethod] = []

    override func shouldOverrideLoad(_ navigationAction: WKNavigationAction) -> NSNumber? {
        let path = navigationAction.request.url?.path ?? ""
        return path.hasPrefix(CapacitorBridge.fileStartIdentifier) ? true : nil
    }
}
