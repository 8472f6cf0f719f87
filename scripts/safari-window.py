#!/usr/bin/python3
# The window of Safari's engine that safari.mjs drives. It prints the page's console, its questions for permissions and its links to other apps.
# PERMISSIONS: "granted" means that the user has agreed before. By default, the user agrees when asked. The location is never known.
# PACKED: the folder of the built app. The window serves it from capacitor://localhost, as an iPhone does.
import os, sys
import gi
gi.require_version('Gtk', '3.0')
gi.require_version('WebKit2', '4.1')
from gi.repository import Gio, GLib, Gtk, WebKit2

os.dup2(2, 1)
env = os.environ.get


def say(*words):
    print(*words, flush=True)


context = WebKit2.WebContext(website_data_manager=WebKit2.WebsiteDataManager(is_ephemeral=True))
context.set_automation_allowed(True)
context.set_preferred_languages(['zh-CN'])

TYPES = {'html': 'text/html', 'js': 'application/javascript', 'css': 'text/css', 'png': 'image/png', 'svg': 'image/svg+xml', 'webp': 'image/webp', 'wasm': 'application/wasm', 'json': 'application/json', 'jpg': 'image/jpeg', 'mp4': 'video/mp4'}


def packed(request):
    path = request.get_path() or '/'
    file = env('PACKED') + (path if '.' in path.split('/')[-1] else '/index.html')
    try:
        data = open(file, 'rb').read()
    except OSError:
        say('MISSING', path)
        return request.finish_error(GLib.Error('no such file'))
    response = WebKit2.URISchemeResponse.new(Gio.MemoryInputStream.new_from_bytes(GLib.Bytes.new(data)), len(data))
    response.set_content_type(TYPES.get(file.rsplit('.', 1)[-1], 'application/octet-stream'))
    response.set_status(200)
    request.finish_with_response(response)


if env('PACKED'):
    context.register_uri_scheme('capacitor', packed)
    context.get_security_manager().register_uri_scheme_as_cors_enabled('capacitor')
    context.get_security_manager().register_uri_scheme_as_secure('capacitor')


def permission(_, request):
    say('PERMISSION', type(request).__name__)
    request.allow()
    return True


def permission_state(_, query):
    state = 'prompt' if query.get_name() == 'geolocation' else env('PERMISSIONS', 'prompt')
    query.finish(getattr(WebKit2.PermissionState, state.upper()))
    return True


def policy(_, decision, kind):
    if kind == WebKit2.PolicyDecisionType.NAVIGATION_ACTION:
        address = decision.get_navigation_action().get_request().get_uri()
        if address.split(':')[0] not in ('http', 'https', 'about', 'blob', 'data', 'capacitor'):
            say('OTHER APP', address)
            decision.ignore()
            return True
    return False


def view(_=None):
    settings = WebKit2.Settings(enable_write_console_messages_to_stdout=True, enable_media_stream=True, enable_mock_capture_devices=True, media_playback_allows_inline=True)
    settings.set_user_agent('Mozilla/5.0 (iPhone; CPU iPhone OS 18_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/18.5 Mobile/15E148 Safari/604.1')
    page = WebKit2.WebView(web_context=context, settings=settings, is_controlled_by_automation=True)
    window = Gtk.Window()
    window.set_decorated(False)
    window.set_default_size(375, 812)
    window.add(page)
    window.show_all()
    page.connect('permission-request', permission)
    page.connect('query-permission-state', permission_state)
    page.connect('decide-policy', policy)
    page.connect('web-process-terminated', lambda _, why: say('THE PAGE DIED', why))
    page.window = window
    return page


def started(_, session):
    info = WebKit2.ApplicationInfo()
    info.set_name('window')
    session.set_application_info(info)
    session.connect('create-web-view', view)


context.connect('automation-started', started)
Gtk.main()
