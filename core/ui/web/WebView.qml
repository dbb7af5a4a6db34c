import QtQuick
import QtQuick.Window
import QtWebEngine // qmllint disable import
import Casino.Ui

/// A page of the web within a screen. It can draw, sound and talk to the web; everything else of the device is closed to
/// it: files, windows, downloads, camera, and every address that isn't of the web.
Item {
    id: web

    property url address
    /// Run on every page, in this order, each once.
    property list<string> scripts
    /// Of the page's own players. Silence for the whole app counts besides.
    property real volume: 1

    signal finished(bool succeeded)
    /// What the page says in a box of its own.
    signal messageEmitted(string message)
    /// Its process has ended.
    signal lost

    /// Pixels a unit: pages are drawn in pixels of their own, whatever size the screens are scaled to.
    readonly property real scaling: Stage.density / Screen.devicePixelRatio

    function isOfTheWeb(address: url): bool {
        return /^(https?:|about:blank$)/.test(address.toString());
    }
    function runVolumeScript() {
        const volume = AudioChannels.muted ? 0 : Math.min(1, Math.max(0, web.volume));
        page.runJavaScript(`document.querySelectorAll('video, audio').forEach(mediaElement => mediaElement.volume = ${volume})`);
    }
    // qmllint disable
    function useScripts() {
        const ownScripts = [...new Set(web.scripts)].map((script, index) => ({
            name: String(index),
            sourceCode: script,
            injectionPoint: WebEngineScript.DocumentReady,
            worldId: WebEngineScript.MainWorld
        }));
        page.userScripts.collection = [web.policy, ...ownScripts];
    }

    /// The engine would let pages load what is compiled into the client. What a page has made itself is its own.
    readonly property var policy: ({
        name: "policy",
        sourceCode: `(() => {
            const rule = document.createElement('meta');
            rule.httpEquiv = 'Content-Security-Policy';
            rule.content = "default-src http: https: ws: wss: data: blob: mediastream: 'unsafe-inline' 'unsafe-eval'";
            new MutationObserver((changes, observer) => {
                if (!document.head)
                    return;
                observer.disconnect();
                document.head.prepend(rule);
                rule.remove();
            }).observe(document, {childList: true, subtree: true});
        })()`,
        injectionPoint: WebEngineScript.DocumentCreation,
        worldId: WebEngineScript.ApplicationWorld,
        runsOnSubFrames: true
    })
    // qmllint enable

    onVolumeChanged: runVolumeScript()
    onScriptsChanged: useScripts()
    Component.onCompleted: {
        useScripts();
        page.url = Qt.binding(() => web.address.toString() ? web.address : "about:blank");
    }

    WebEngineView {
        id: page

        width: web.width * web.scaling
        height: web.height * web.scaling
        scale: 1 / web.scaling
        transformOrigin: Item.TopLeft
        backgroundColor: "transparent"
        audioMuted: AudioChannels.muted
        onAudioMutedChanged: web.runVolumeScript()

        settings {
            allowGeolocationOnInsecureOrigins: false
            allowRunningInsecureContent: false
            errorPageEnabled: false
            fullScreenSupportEnabled: false
            hyperlinkAuditingEnabled: false
            javascriptCanAccessClipboard: false
            javascriptCanOpenWindows: false
            localContentCanAccessFileUrls: false
            localContentCanAccessRemoteUrls: false
            navigateOnDropEnabled: false
            pdfViewerEnabled: false
            playbackRequiresUserGesture: false
            pluginsEnabled: false
            screenCaptureEnabled: false
            showScrollBars: false
            unknownUrlSchemePolicy: WebEngineSettings.DisallowUnknownUrlSchemes
            webRTCPublicInterfacesOnly: true
        }

        onLoadingChanged: info => {
            if (info.status === WebEngineView.LoadStartedStatus || !web.address.toString())
                return;
            // Where the page was refused to go: it stays, and nothing has failed.
            if (!web.isOfTheWeb(info.url))
                return;
            web.runVolumeScript();
            web.finished(info.status === WebEngineView.LoadSucceededStatus);
        }
        onRenderProcessTerminated: web.lost()

        onNavigationRequested: request => {
            if (!web.isOfTheWeb(request.url))
                request.reject();
        }
        onCertificateError: error => error.rejectCertificate()
        onSelectClientCertificate: selection => selection.selectNone()
        onAuthenticationDialogRequested: request => {
            request.accepted = true;
            request.dialogReject();
        }
        onFileDialogRequested: request => {
            request.accepted = true;
            request.dialogReject();
        }
        onColorDialogRequested: request => {
            request.accepted = true;
            request.dialogReject();
        }
        onFileSystemAccessRequested: request => request.reject()
        onFeaturePermissionRequested: (origin, feature) => grantFeaturePermission(origin, feature, false)
        onRegisterProtocolHandlerRequested: request => request.reject()
        onQuotaRequested: request => request.reject()
        onFullScreenRequested: request => request.reject()
        onContextMenuRequested: request => request.accepted = true
        onTooltipRequested: request => request.accepted = true
        onJavaScriptDialogRequested: request => {
            request.accepted = true;
            web.messageEmitted(request.message);
            request.dialogAccept();
        }
        // Addresses in it carry the player's session.
        onJavaScriptConsoleMessage: { }
    }
}
