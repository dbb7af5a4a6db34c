import QtQuick
import QtQuick.Window
import QtWebEngine // qmllint disable import
import Casino.Ui

/// The inside of a WebView. The web engine is loaded with it, so only where pages can run.
Item {
    id: web

    required property var view
    readonly property url address: view.address
    readonly property var scripts: view.scripts
    readonly property real volume: view.volume

    /// Pixels a unit: pages are drawn in pixels of their own, whatever size the screens are scaled to.
    readonly property real scaling: Stage.density / Screen.devicePixelRatio
    /// The page has been shown. It stays when a link on it leads to a file, which nobody takes.
    property bool hasPage: false

    function isOfTheWeb(address: url): bool {
        return /^(https?:|about:blank$)/.test(address.toString());
    }
    function runVolumeScript() {
        const volume = AudioChannels.muted ? 0 : Math.min(1, Math.max(0, web.volume));
        page.runJavaScript(`document.querySelectorAll('video, audio').forEach(mediaElement => mediaElement.volume = ${volume})`);
    }
    // qmllint disable
    function answer(box) {
        const tells = box.type === JavaScriptDialogRequest.DialogTypeAlert;
        const asks = box.type === JavaScriptDialogRequest.DialogTypeConfirm;
        if (tells)
            view.messageEmitted(box.message);
        if (box.type === JavaScriptDialogRequest.DialogTypeBeforeUnload) {
            box.dialogAccept();
        } else if (view.showsBoxes && (tells || asks)) {
            const layout = {description: box.message, confirm: Tr.text("div.ok"), cancel: asks ? Tr.text("div.no_button") : ""};
            ScenesManager.ask("confirmation/confirmation", {layout}, button => button === 1 ? box.dialogAccept() : box.dialogReject());
        } else {
            box.dialogReject();
        }
    }
    /// One profile for all pages and all runs: their files, cookies and options are there at the next start.
    function profileOnDisk(): WebEngineProfile {
        WebEngine.defaultProfile.storageName = "Pages";
        WebEngine.defaultProfile.offTheRecord = false;
        return WebEngine.defaultProfile;
    }
    function useScripts() {
        const ownScripts = [...new Set(web.scripts)].map((script, index) => ({
            name: String(index),
            sourceCode: script,
            injectionPoint: WebEngineScript.DocumentReady,
            worldId: WebEngineScript.MainWorld
        }));
        page.userScripts.collection = [web.policy, ...ownScripts];
    }

    /// The engine would let pages load what is compiled into the client, so this rule names all that they may load.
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

    onAddressChanged: hasPage = false
    onVolumeChanged: runVolumeScript()
    onScriptsChanged: useScripts()
    Component.onCompleted: {
        useScripts();
        page.url = Qt.binding(() => web.address.toString() ? web.address : "about:blank");
    }

    WebEngineView {
        id: page

        profile: web.profileOnDisk() // set before the page begins: a change would start another process
        width: Math.round(web.width * Stage.density) / Screen.devicePixelRatio
        height: Math.round(web.height * Stage.density) / Screen.devicePixelRatio
        scale: 1 / web.scaling
        transformOrigin: Item.TopLeft
        backgroundColor: "transparent"
        audioMuted: AudioChannels.muted
        onAudioMutedChanged: web.runVolumeScript()

        settings {
            allowGeolocationOnInsecureOrigins: false
            allowRunningInsecureContent: false
            errorPageEnabled: false
            focusOnNavigationEnabled: false // a popup above it keeps the keys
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
            if (!web.isOfTheWeb(info.url) || (web.hasPage && info.status === WebEngineView.LoadStoppedStatus))
                return;
            web.hasPage = info.status === WebEngineView.LoadSucceededStatus;
            web.runVolumeScript();
            web.view.finished(web.hasPage);
        }
        onRenderProcessTerminated: web.view.lost()

        onNavigationRequested: request => {
            const isOwnFrame = !request.isMainFrame && /^(blob:|data:|about:srcdoc$)/.test(request.url.toString());
            if (web.isOfTheWeb(request.url) ? !web.view.mayGoTo(request.url) : !isOwnFrame)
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
            web.answer(request);
        }
        // Addresses in it carry the player's session.
        onJavaScriptConsoleMessage: { }
    }
}
