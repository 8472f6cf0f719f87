package app.velmora;

import android.os.Bundle;
import android.webkit.WebResourceRequest;
import android.webkit.WebResourceResponse;
import android.webkit.WebSettings;
import android.webkit.WebView;
import com.getcapacitor.Bridge;
import com.getcapacitor.BridgeActivity;
import com.getcapacitor.BridgeWebViewClient;
import java.io.ByteArrayInputStream;
import java.util.Collections;
import java.util.regex.Matcher;
import java.util.regex.Pattern;

public class MainActivity extends BridgeActivity {

    /** Buttons and prices have room for letters up to this size. */
    private static final int MAX_TEXT_ZOOM = 130;

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        super.onCreate(savedInstanceState);
        bridge.setWebViewClient(new AppOnlyClient(bridge));

        WebView webView = bridge.getWebView();
        WebSettings settings = webView.getSettings();
        settings.setTextZoom(Math.min(settings.getTextZoom(), MAX_TEXT_ZOOM));
        // Huawei's WebView has version numbers of its own. The user agent names Chrome's.
        Matcher chrome = Pattern.compile("Chrome/(\\d+)").matcher(settings.getUserAgentString());
        if (chrome.find() && Integer.parseInt(chrome.group(1)) < bridge.getConfig().getMinWebViewVersion()) {
            webView.loadUrl(bridge.getLocalUrl() + "/outdated.html");
        }
    }

    /**
     * Capacitor serves the phone's files on the app's own origin. A web page that the app shows in a frame could
     * open its cached copy there and read the session.
     */
    private static class AppOnlyClient extends BridgeWebViewClient {

        AppOnlyClient(Bridge bridge) {
            super(bridge);
        }

        @Override
        public WebResourceResponse shouldInterceptRequest(WebView view, WebResourceRequest request) {
            String path = request.getUrl().getPath();
            if (path != null && (path.startsWith(Bridge.CAPACITOR_FILE_START) || path.startsWith(Bridge.CAPACITOR_CONTENT_START))) {
                return new WebResourceResponse("text/plain", "utf-8", 404, "Not Found", Collections.emptyMap(), new ByteArrayInputStream(new byte[0]));
            }
            return super.shouldInterceptRequest(view, request);
        }
    }
}
