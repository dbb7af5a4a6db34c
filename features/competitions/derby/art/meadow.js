const P = require("paint");

const FLAGS = ["#FF5C93", "#FFDD62", "#4FC3FF", "#FFFFFF", "#A68CFF"];

/** The oval from the stand: aside is 0 at the inner rail and 1 at the outer one; it begins at the far end. */
function at(t, aside) {
    const even = u => Math.sign(u) * Math.pow(Math.abs(u), 0.8);
    const s = even(Math.sin(t)), c = even(Math.cos(t));
    return [200 - s * (102 + 90 * aside) * (0.86 + 0.11 * (1 - c)), 326 + 28 * aside - c * (92 + 84 * aside)];
}
const ring = (aside, dy = 0) => P.range(161).map(i => { const q = at((i / 80) * Math.PI, aside); return [q[0], q[1] + dy]; });

function grandstand() {
    P.rect(22, 96, 356, 66, P.down(96, 162, ["#2A1670", "#5A3FC0"]));
    for (const r of P.range(5))
        for (let cx = 29 + (r % 2) * 4; cx < 374; cx += 8.5) {
            const cy = 114 + r * 9 + P.rnd(-1.5, 1);
            P.oval(cx, cy + 5, 4, 4.5, P.pick([...FLAGS, "#5CE6A8", "#FF8A3D"]));
            P.disc(cx, cy, 2.8, P.pick(["#FFD9B8", "#F2B88A", "#A8683E"]));
        }
    P.rect(22, 96, 356, 26, P.down(100, 122, [P.alpha("#140646", 0.7), P.alpha("#140646", 0)]));
    for (const i of P.range(5)) P.rect(22 + i * 88, 96, 4, 66, "#F2EEFF");
    P.box(18, 155, 364, 11, 3, P.down(155, 166, ["#FFFFFF", "#C9C0F0"]));
    P.rect(18, 166, 364, 8, P.down(166, 174, [P.alpha("#06321E", 0.4), P.alpha("#06321E", 0)]));
    for (const i of P.range(18)) {
        const low = 11 + i * 21, high = 38 + i * 18, cloth = i % 2 ? ["#FFFFFF", "#E0D8F5"] : ["#FF6A6A", "#D81E3C"];
        P.poly([high, 76, high + 18.4, 76, low + 21.4, 98, low, 98], P.down(76, 98, cloth));
        P.arc(low + 10.5, 97.5, 10.5, 0, Math.PI, cloth[1]);
    }
}

function rail(aside, posts) {
    P.line(ring(aside, 2), P.alpha("#3C1E1E", 0.22), 3);
    for (const i of P.range(posts)) {
        const [cx, cy] = at((i / posts) * 2 * Math.PI + 0.03, aside);
        P.line([cx, cy, cx, cy - 10], "#E6E0FF", 2.6);
    }
    P.line(ring(aside, -9), "#B9B0E0", 4);
    P.line(ring(aside, -10.5), "#FFFFFF", 3.4);
}

function bunting() {
    const near = ring(1, -8).slice(52);
    const yAt = cx => {
        const n = near.findIndex(q => q[0] > cx);
        return n < 1 ? 0 : near[n - 1][1] + ((near[n][1] - near[n - 1][1]) * (cx - near[n - 1][0])) / (near[n][0] - near[n - 1][0]);
    };
    for (let i = 1; i < 22; i++) {
        const left = 14 + i * 16.4;
        P.poly([left, yAt(left), left + 14, yAt(left + 14), left + 7, yAt(left + 7) + 17], FLAGS[i % 5]);
    }
}

exports["derby/track"] = P.picture(400, 638, () => {
    P.sow(7);
    P.rect(0, -9, 400, 190, P.down(0, 130, ["#2A62E0", "#6FC4FF", "#FFE9C0"]));
    P.glow(240, 80, 170, 90, "#FFF6D0", 0.9);
    P.kit("2601-fe0f", 221, 41, 70, { opacity: 0.92 });
    P.svg("M0 104 Q60 72 130 100 T270 96 T400 88 L400 180 L0 180 Z", "#7CCB9A");
    P.rect(0, 150, 400, 480, P.down(150, 620, ["#6ACB5A", "#2FA24E", "#0E6A42"]));
    grandstand();
    P.poly(ring(1.07, 3), P.alpha("#063C24", 0.35));
    P.poly(ring(1), P.down(178, 530, ["#F6CE8E", "#E8A962", "#D48A48"]));
    for (let i = 1; i < 10; i++) P.line(ring(i / 10), i % 2 ? P.alpha("#FFF0C8", 0.2) : P.alpha("#8C461E", 0.13), 2);
    for (const i of P.range(260)) {
        const [cx, cy] = at(P.rnd(0, 2 * Math.PI), P.rnd(0.05, 0.95));
        P.oval(cx, cy, P.rnd(1, 2.6), P.rnd(0.7, 1.3), i % 2 ? P.alpha("#823C14", 0.25) : P.alpha("#FFF5D7", 0.4));
    }
    P.poly(ring(0, 3), P.alpha("#6E3214", 0.4));
    P.poly(ring(0), P.down(234, 420, ["#7EDB62", "#36AE50"]));
    P.inside(() => {
        for (let i = -6; i < 7; i += 2) P.poly([200 + i * 17, 230, 217 + i * 17, 230, 224 + i * 24, 424, 200 + i * 24, 424], P.alpha("#FFFFC8", 0.14));
    }, () => P.poly(ring(0), P.alpha("#FFFFFF", 0)));
    P.oval(200, 362, 66, 24, "#2A9448");
    P.oval(200, 362, 62, 21, "#F2E2B0");
    P.oval(200, 362, 57, 18, P.down(344, 380, ["#1F86D8", "#6FE0FF"]));
    for (const [cx, cy] of [[218, 364], [196, 372], [206, 355]]) P.line([cx, cy, cx + 14, cy], P.alpha("#FFFFFF", 0.6), 1.6);
    for (const i of P.range(3)) for (const k of P.range(9)) P.rect(190 + i * 7, 179 + k * 6.1, 7, 6.1, (i + k) % 2 ? "#FFFFFF" : "#2A1450");
    rail(0, 30);
    rail(1, 48);
    bunting();
    // The board for the place.
    for (const left of [158, 238]) P.rect(left, 316, 5, 20, "#E6E0FF");
    P.glow(200, 336, 70, 9, "#06402A", 0.6);
    P.box(138, 252, 124, 72, 16, P.down(252, 324, ["#FFFFFF", "#B9B0E0"]));
    P.box(142, 256, 116, 64, 12, P.down(256, 320, ["#150B48", "#3A2794"]));
    P.kit("1f9a2", 173, 352, 34);
    P.kit("1f337", 129, 331, 26);
    P.kit("1f337", 273, 331, 26);
    for (const r of P.range(2))
        for (let cx = -8 + r * 12; cx < 420; cx += 25) {
            const cy = 560 + r * 20 - Math.pow(Math.abs(cx - 200) / 200, 3) * 34 + P.rnd(-3, 3);
            P.disc(cx, cy, 22, P.rad(cx - 4, cy - 14, 34, r ? ["#1E8F50", "#07452F"] : ["#4FC462", "#0E6A42"]));
            if (!r) for (const i of P.range(3)) P.disc(cx + P.rnd(-12, 12), cy + P.rnd(-17, -5), 3, i ? "#FFFFFF" : "#FFB3D0");
        }
    P.rect(0, 544, 400, 86, P.down(544, 584, [P.alpha("#052C22", 0), "#06382A"]));
    P.kit("1f333", 16, 168, 76);
    P.kit("1f333", 385, 169, 74);
    P.kit("1f332", 12, 202, 52);
    P.kit("1f332", 389, 203, 50);
    P.box(197.5, 150, 6, 30, 2, "#FFFFFF");
    P.box(156, 138, 88, 31, 10, P.alpha("#140646", 0.5));
    P.box(156, 134, 88, 31, 10, "#FFFFFF");
    P.box(159, 137, 82, 25, 7, P.down(137, 162, ["#C8182E", "#94081E"]));
    P.at(0, -9, 1, 0, () => P.corners(22));
}, { top: -9 });

exports["derby/line"] = P.backdrop(() => {
    P.rect(0, 0, 1280, 720, P.down(0, 320, ["#2A62E0", "#8FD0FF", "#FFE9C0"]));
    P.at(640, 130, 2.6, 0, () => P.at(-200, -110, 1, 0, grandstand));
    P.rect(-200, 292, 1680, 430, P.down(292, 720, ["#F6CE8E", "#D48A48", "#A8602A"]));
    for (const i of P.range(9)) P.rect(-200, 330 + i * 44, 1680, 3, P.alpha("#8C461E", 0.16));
    for (const i of P.range(3)) for (const k of P.range(18)) P.rect(900 + i * 26 - k * 8, 292 + k * 24, 26, 24, (i + k) % 2 ? "#FFFFFF" : "#2A1450");
});
