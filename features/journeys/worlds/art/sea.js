// The evening sea that all worlds lie in, and what drifts over it.
const P = require("paint");

exports["journeyworlds/worlds/sea"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 200, P.down(0, 196, ["#34209A", [0.4, "#8A3CB8"], [0.78, "#F078A0"], "#FFC890"]));
    P.glow(850, 190, 330, 130, "#FFE9A0", 0.95);
    P.disc(850, 190, 44, P.down(146, 196, ["#FFFDF0", "#FFD070"]));
    for (const [cx, cy, scale] of [[120, 150, 1], [700, 130, 0.7], [1150, 130, 1], [-80, 120, 0.8], [1380, 150, 0.7]])
        P.cloud(cx, cy, scale, "#BBFFD8E0", "#22F078A0");
    P.rect(P.LEFT, 194, 1680, 526, P.down(194, 720, ["#C880C8", [0.1, "#4A62D0"], [0.45, "#1C74C8"], "#1A3C9C"]));
    P.glow(850, 200, 200, 90, "#FFD8A0", 0.6);
    for (let i = 0; i < 26; i++) {
        const y = 197 + i * 4.2, w = P.rnd(8, 48), cx = 850 + P.rnd(-0.5, 0.5) * (50 + i * 5);
        P.line([[cx - w, y], [cx + w, y]], P.alpha("#FFF0C0", 0.7 - i * 0.024), 1.8);
    }
    for (let i = 0; i < 200; i++) {
        const cx = P.rnd(P.LEFT, P.RIGHT), cy = P.rnd(215, 715), s = 4 + (cy - 200) / 50 + P.rnd(0, 3);
        P.line(P.smooth([[cx - s, cy], [cx - s / 2, cy - s * 0.25], [cx + s / 2, cy + s * 0.2], [cx + s, cy]]), P.alpha("#C0EEFF", P.rnd(0.1, 0.26)), 2);
    }
}, { wide: true });

const colors = ["#FFFFFF", "#C4B4F0"];
[[200, 90, 0.8], [150, 70, 0.6], [240, 100, 0.95], [110, 56, 0.44]].forEach(([w, h, scale], i) => {
    exports[`journeyworlds/worlds/clouds/f-clouds_${i}`] = P.picture(w, h, () => P.cloud(w / 2 - 4, h - 18, scale, ...colors), { density: 1.5 });
});
exports["journeyworlds/worlds/clouds/f-clouds_awesome"] = P.picture(200, 100, () => {
    P.cloud(96, 82, 0.8, "#FFF0B0", "#F0A0D0");
    P.kit("1f60e", 96, 44, 56);
});
exports["journeyworlds/curtain"] = P.picture(760, 330, () => {
    P.cloudBank(386, 220, 330, ["#FFFFFF", "#F0E0F8", "#B0A0EC"], 4);
    P.cloudBank(300, 252, 250, ["#FFFFFF", "#F4E8FC", "#C0B0F0"], 9);
}, { density: 1 });

// the grounds of landmarks
const pad = (r, colors, lit) =>
    P.picture(r * 2 + 40, r + 34, (x, w, h) => {
        const [cx, cy] = [w / 2, h / 2 - 3];
        P.shade(cx, cy + 12, r * 1.15, r * 0.48, 0.7);
        P.oval(cx, cy + 9, r, r * 0.4, colors[2]);
        P.rect(cx - r, cy, r * 2, 9, colors[2]);
        P.oval(cx, cy, r, r * 0.4, P.down(cy - r * 0.4, cy + r * 0.4, [colors[1], colors[0]]));
        P.stroke(lit ? "#FFFFFF" : P.alpha(colors[0], 0.9), lit ? 3.5 : 2);
    });
exports["journeyworlds/world/pad chapter"] = pad(54, ["#FFFFFF", "#F0D8B0", "#A8682C"]);
exports["journeyworlds/world/pad active"] = pad(70, ["#FFF6C9", "#FFC43A", "#B85E04"], true);
exports["journeyworlds/world/pad plus"] = pad(52, ["#E0B8FF", "#A060F0", "#5520BE"]);
exports["journeyworlds/world/pad vault"] = pad(50, ["#FFE98F", "#F0A828", "#8A4304"]);
exports["journeyworlds/world/pad waiting"] = pad(54, ["#9A90E4", "#7468CC", "#3A2C92"]);

const tile = (address, sky, ground) => {
    exports[address] = P.picture(300, 124, () => {
        P.rect(0, 0, 300, 124, P.down(0, 124, sky));
        P.rays(150, 84, 190, 14, "#FFF3C0", 0.5);
        P.hills([[0, 92], [80, 104], [162, 96], [250, 106], [300, 92]], 130, P.down(90, 124, ground));
        P.kit("1f334", 48, 76, 80, { shadow: 2 });
        P.kit("1f334", 252, 78, 74, { shadow: 2, flip: true });
        P.corners(14);
    });
};
tile("journeyworlds/overview/tile-display-bg", ["#7A48C8", "#F088A0", "#FFD090"], ["#6AD470", "#1C8A60"]);
tile("journeyworlds/overview/tile-display-bg-plus", ["#3A1290", "#9A50F5", "#F0B8FF"], ["#B070FF", "#5520BE"]);
tile("journeyworlds/overview/tile-display-bg-treasure-room", ["#5A2A04", "#D98A1E", "#FFE98F"], ["#F0A828", "#8A4304"]);
