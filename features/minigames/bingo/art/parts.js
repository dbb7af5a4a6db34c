const P = require("paint");

/** Light, middle and dark of the five columns. */
const HUES = [
    ["#FF8A7A", "#E8342E", "#8A1018"],
    ["#FFC070", "#F57C14", "#9A3C04"],
    ["#FFF59A", "#F0C818", "#947004"],
    ["#96F5A0", "#22B452", "#0A6030"],
    ["#96D4FF", "#2A80F0", "#123C9C"],
];

/** A ball whose number is written on it later. */
function ball(cx, cy, r, hue) {
    P.disc(cx, cy, r, P.halo(cx - r * 0.25, cy - r * 0.45, 0, r * 1.55, hue));
    P.arc(cx, cy, r * 0.9, 0.5, 2.2, "#559CE8FF", r * 0.08);
    P.disc(cx, cy, r * 0.72, "#88FFFFFF", r * 0.05);
    P.disc(cx, cy, r * 0.62, P.down(cy - r * 0.6, cy + r * 0.6, ["#FFFFFF", "#DCE0F5"]));
    P.at(cx - r * 0.42, cy - r * 0.72, 1, -30, () => P.oval(0, 0, r * 0.22, r * 0.09, "#BBFFFFFF"));
}

/** Lightning as a sign, 80 high around the origin. */
function bolt(style, width) {
    P.poly([12, -40, -24, 6, -4, 6, -12, 40, 24, -10, 4, -10], style, width);
}

/** Lightning between two points. */
function spark(x0, y0, x1, y1, width, jag, color = "#4FD8FF") {
    const length = Math.hypot(x1 - x0, y1 - y0);
    const count = Math.max(4, Math.round(length / 17));
    const points = [[x0, y0]];
    for (let i = 1; i < count; i++) {
        const off = P.rnd(0.15, 1) * jag * (i % 2 ? 1 : -1);
        const share = (i + P.rnd(-0.3, 0.3)) / count;
        points.push([x0 + (x1 - x0) * share - (off * (y1 - y0)) / length, y0 + (y1 - y0) * share + (off * (x1 - x0)) / length]);
    }
    points.push([x1, y1]);
    for (const [wide, power] of [[9, 0.04], [7, 0.06], [5, 0.1], [3.6, 0.2], [2.4, 0.5]]) P.line(points, P.alpha(color, power), width * wide);
    P.line(points, "#FFFFFF", width);
}

module.exports = { HUES, ball, bolt, spark };
