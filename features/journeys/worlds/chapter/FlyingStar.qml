import QtQuick
import Casino.Ui

/// The parrot carries a star to the great chest: straight up, then drawn to it, until it has passed it.
Item {
    id: bird

    required property point target
    property point velocity: Qt.point(0, -520)
    property real before: Infinity

    signal passed

    SkinableImage {
        address: "journeyworlds/parrot"
        x: -48
        y: -92
        width: 96
        height: 96
        mirror: bird.velocity.x > 0
        rotation: bird.velocity.x > 0 ? 12 : -12
    }
    Glow { x: -70; y: -50; width: 140; height: 120; color: Theme.color.glowValue; opacity: 0.7 }
    SkinableImage { address: "journeyworlds/general/star-full"; x: -28; y: -18; width: 56; height: 56; rotation: 14 }
    FrameAnimation {
        running: true
        onTriggered: {
            const time = Math.min(0.05, frameTime), dx = bird.target.x - bird.x, dy = bird.target.y - bird.y;
            const distance = Math.max(0.01, Math.hypot(dx, dy));
            bird.velocity = Qt.point(bird.velocity.x + dx / distance * 900 * time, bird.velocity.y + dy / distance * 900 * time);
            bird.x += bird.velocity.x * time;
            bird.y += bird.velocity.y * time;
            const now = Math.hypot(bird.target.x - bird.x, bird.target.y - bird.y);
            if (now > bird.before && bird.velocity.y * dy >= 0 && bird.velocity.x * dx >= 0 || now < 30)
                bird.passed();
            bird.before = now;
        }
    }
}
