const P = require("paint");

/** A side curtain, and what holds it back. */
function curtain(reach) {
    for (let i = 5; i >= 0; i--) {
        const share = (i + 1) / 6, top = reach * share, waist = reach * 0.3 * share, foot = reach * 0.52 * share;
        const fold = () => P.curve([top, -10, top, 200, waist + 40 * share, 380, waist, 450, foot * 0.9, 520, foot, 620, foot, 730]);
        if (i === 5) for (const width of [60, 40, 20]) { fold(); P.stroke(P.alpha("#020A1C", 0.16), width); }
        fold();
        P.x.lineTo(-220, 730);
        P.x.lineTo(-220, -10);
        P.x.closePath();
        P.fill(P.down(0, 720, ["#0A5060", "#12858A", "#0A5060", "#0C6470"]));
        P.inside(() => {
            for (const [width, power] of [[38, 0.1], [26, 0.12]]) { fold(); P.stroke(P.alpha("#5AF0DC", power), width); }
            for (const [width, power] of [[13, 0.2], [7, 0.25]]) { fold(); P.stroke(P.alpha("#03182A", power), width); }
        });
        if (i === 5) { fold(); P.stroke(P.down(0, 720, ["#C96A08", "#FFE27A", "#C96A08", "#FFC43A"]), 4); }
    }
    const waist = reach * 0.3;
    P.curve([-206, 432, waist * 0.4, 456, waist * 0.8, 458, waist + 6, 446]);
    P.stroke("#8A4304", 15);
    P.stroke(P.down(434, 462, P.GOLD), 11);
    P.line([waist + 4, 450, waist + 8, 484], "#FFC43A", 3);
    P.poly([waist + 2, 488, waist + 14, 488, waist + 20, 524, waist - 4, 524], P.across(waist - 4, waist + 20, P.GOLD_ROD));
    P.disc(waist + 8, 486, 8, P.down(478, 494, P.GOLD));
}

exports["paymentbox/stage"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 720, "#05202F");
    P.sow(2);
    for (let left = P.LEFT; left < P.RIGHT;) {
        const w = P.rnd(44, 78);
        P.box(left, -40, w + 1, 556 + P.rnd(0, 6), 14, P.across(left, left + w, ["#052433", "#0A4756", "#0C5460", "#052433"]));
        left += w;
    }
    P.rect(P.LEFT, 0, 1680, 520, P.down(0, 520, [P.alpha("#04122A", 0.7), P.alpha("#04122A", 0), P.alpha("#04122A", 0.35)]));
    P.rect(P.LEFT, 514, 1680, 206, P.down(514, 720, ["#06293A", "#0C5060", "#062238"]));
    for (let i = -16; i <= 16; i++) P.line([640 + i * 62, 516, 640 + i * 132, 720], P.alpha("#04122A", 0.4), 2);
    P.glow(640, 400, 640, 420, "#1FC4B8", 0.5);
    P.mirrored(640, () => curtain(130));
    P.rect(P.LEFT, 84, 1680, 30, P.down(84, 114, [P.alpha("#020A1C", 0.5), P.alpha("#020A1C", 0)]));
    for (let left = -192; left < P.RIGHT; left += 64) P.oval(left + 32, 74, 32, 20, "#0A4A5A"), P.stroke("#E8A01E", 3);
    P.rect(P.LEFT, 0, 1680, 76, P.down(0, 76, ["#05202F", "#0A4A5A"]));
}, { wide: true });

// From the rigging above the curtain down to what stands in it.
exports["paymentbox/light"] = P.picture(400, 360, () => {
    for (const [width, power] of [[1, 0.16], [0.8, 0.2], [0.55, 0.26]]) P.shaft(200, 0, 46 * width, 200, 330, 190 * width, "#C8FFF0", power);
    P.glow(200, 316, 190, 40, "#8AF0E0", 0.5);
}, { density: 1 });
exports["paymentbox/podium"] = P.picture(700, 190, () => P.plinth(350, 46, 330, 36, 100, ["#5AD6C8", "#0F6F7E", "#062F48"], P.GOLD_ROD));
exports["paymentbox/pedestal"] = P.picture(300, 212, () => P.plinth(150, 26, 146, 24, 152, ["#5AD6C8", "#0C5A6E", "#062A44"], P.GOLD_ROD));
exports["paymentbox/pedestal locked"] = P.picture(
    300, 212, () => P.plinth(150, 26, 146, 24, 152, ["#2F8A94", "#0A4458", "#052238"], ["#3A5A80", "#A8C4DC", "#6A8AB0", "#2F4A70"]));
exports["paymentbox/bubble"] = P.picture(200, 200, () => P.at(100, 100, 0.96, 0, () => {
    P.disc(0, 0, 100, P.down(-100, 100, ["#FFFFFF", "#8AF0E0", "#1F9AA8"]));
    P.disc(0, 0, 95, P.rad(0, 10, 104, ["#C88AFF", "#7A3FE0", "#32168F"]));
    P.inside(() => { for (const i of P.range(12)) P.at(0, 0, 1, i * 30, () => P.poly([0, 0, -13, -100, 13, -100], P.alpha("#FFFFFF", 0.1))); });
    P.arc(0, 0, 86, Math.PI * 1.12, Math.PI * 1.38, P.alpha("#FFFFFF", 0.6), 5);
}));

// Richer with each type.
const BOXES = {
    1: { rank: 1, wood: ["#5A8AAE", "#38688E", "#1A3A62"], metal: ["#C8DCEE", "#8AA8C8", "#4A6A90"] },
    2: { rank: 2, wood: ["#5AA8FF", "#2F5FD6", "#1B2A8A"], metal: P.RARITY[1], stone: P.RARITY[3] },
    3: { rank: 2, wood: ["#5AE8A0", "#14905A", "#084A3A"], stone: P.RARITY[2] },
    4: { rank: 3, stone: P.RARITY[4] },
};
/** The shadow of a chest is wider than its picture, and ends softly with it. */
function chest(bottom, width, look) {
    P.chest(160, bottom, width, look);
    const gone = "#000000", there = P.alpha(gone, 0);
    P.x.save();
    P.x.globalCompositeOperation = "destination-out";
    P.rect(0, 0, 18, 340, P.across(0, 18, [gone, there]));
    P.rect(302, 0, 18, 340, P.across(302, 320, [there, gone]));
    P.rect(0, 324, 320, 16, P.down(324, 340, [there, gone]));
    P.x.restore();
}
/** One that waits for its turn stands in the dark of the stage. */
const inTheDark = draw => P.picture(320, 340, () => P.layer({ tint: "#8C0A3048" }, draw));
for (const [type, look] of Object.entries(BOXES)) {
    exports[`paymentbox/box ${type}`] = P.picture(320, 340, () => {
        chest(318, 270, look);
        if (type > 1) P.sparkles([[52, 120, 13], [276, 150, 12], [238, 60, 9]]);
    });
    exports[`paymentbox/locked ${type}`] = inTheDark(() => chest(318, 270, look));
    exports[`paymentbox/open ${type}`] = P.picture(320, 340, () => chest(324, 276, { ...look, open: true }));
}

function snow(cx, cy, rx) {
    P.oval(cx, cy, rx, rx * 0.16, P.down(cy - 20, cy + 20, ["#FFFFFF", "#B8DCF5"]));
    for (const [dx, r] of [[-0.7, 18], [-0.3, 24], [0.2, 20], [0.6, 24]]) P.disc(cx + dx * rx, cy - 4, r, P.down(cy - 28, cy + 16, ["#FFFFFF", "#CFE8FA"]));
}
function present() {
    P.kit("1f381", 160, 180, 270, { shadow: 6 });
    snow(160, 312, 140);
}
exports["paymentbox/locked christmas"] = inTheDark(present);
exports["paymentbox/box christmas"] = P.picture(320, 340, () => {
    present();
    for (const [cx, cy, size] of [[46, 70, 44], [276, 90, 52], [250, 30, 32]]) P.kit("2744-fe0f", cx, cy, size);
});
exports["paymentbox/open christmas"] = P.picture(320, 340, () => {
    P.glow(160, 150, 150, 130, "#FFF6C9", 1);
    P.rays(160, 170, 160, 14, "#FFE9A0", 0.8);
    P.heap(160, 200, 108, 56, 22, 4);
    P.box(46, 196, 228, 122, 12, P.down(196, 318, ["#FFC84A", "#F59A2A", "#D6781A"]));
    P.box(134, 196, 52, 122, 4, P.down(196, 318, ["#E82A5A", "#A80A3A"]));
    P.box(38, 186, 244, 34, 10, P.down(186, 220, ["#FFE27A", "#F5A52A"]));
    snow(160, 322, 140);
});
