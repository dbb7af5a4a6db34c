const P = require("paint");

/** Each leather is light, middle and dark. */
const LEATHERS = [
    ["#E59A55", "#B5622C", "#6E3018"],
    ["#3FB8B0", "#1B7C86", "#0E4658"],
    ["#D8566A", "#9C2848", "#581334"],
    ["#6F7CE8", "#4444B0", "#25206C"],
];
const STICKERS = ["1f334", "2693", "1f319", "1f340", "1f99c", "2b50", "1f352", "1f30b", "1f98a", "1f433", "1f30a", "1f42a"];

/** 130 wide, standing on 0, 0. */
function suitcase(leather, sticker) {
    const k = LEATHERS[leather];
    P.glow(0, 0, 78, 9, "#0A0214", 0.95);
    P.outline([[-21, -92], [-21, -110, -10, -110], [10, -110], [21, -110, 21, -92]], k[2], 9);
    P.outline([[-21, -94], [-21, -112, -10, -112], [10, -112], [21, -112, 21, -94]], k[0], 4);
    P.box(-62, -97, 124, 24, 11, P.down(-97, -84, [P.lighter(k[0], 1.25), k[1]]));
    for (const s of [-21, 21]) P.box(s - 7, -99, 14, 9, 3, P.brass(-100, -88));
    P.box(-65, -88, 130, 88, 12, k[2]);
    P.box(-65, -88, 130, 83, 12, P.down(-88, -5, [k[0], k[1]]));
    P.inside(
        () => {
            P.glow(-10, -84, 80, 36, "#FFFFFF", 0.3);
            P.box(-65, -68, 130, 2.5, 0, P.alpha(k[2], 0.75));
            P.box(-65, -65.5, 130, 1.5, 0, "#40FFFFFF");
            for (const s of [-38, 38]) {
                P.box(s - 7, -88, 14, 88, 0, P.down(-88, 0, [P.mix(k[2], k[1], 0.4), P.darker(k[2], 1.2)]));
                for (let y = -48; y < -6; y += 9) P.disc(s, y, 1.1, P.alpha(k[0], 0.8));
            }
            for (const [cx, cy] of [[-65, -88], [65, -88], [-65, 0], [65, 0]]) {
                P.disc(cx, cy + 1, 19, "#55140626");
                P.disc(cx, cy, 18, P.brass(cy - 26, cy + 22));
                P.stud(cx * 0.885, cy ? -80 : -8, 1.8);
            }
        },
        () => P.box(-65, -88, 130, 88, 12),
    );
    for (const s of [-38, 38]) latch(s);
    P.disc(0, -34, 21.5, "#44140626");
    P.disc(0, -35, 20.5, P.down(-55, -14, ["#FFF6E0", "#E9CFA4"]));
    if (sticker) P.kit(sticker, 0, -35, 30, { turn: leather % 2 ? 10 : -10 });
}

function latch(cx) {
    P.box(cx - 9, -75, 18, 21, 4, "#66140626");
    P.box(cx - 9, -77, 18, 20, 4, P.brass(-80, -52));
    P.box(cx - 3, -70, 6, 8, 2, "#5A2A10");
}

/** The lid of an open one, 312 wide; its hinge is at 0, 0. */
function lid(leather) {
    const k = LEATHERS[leather];
    const shape = g => [[-132 + g, 0], [-152 + g, -112 + g], [-154 + g, -132 + g, -132 + g, -132 + g], [132 - g, -132 + g],
        [154 - g, -132 + g, 152 - g, -112 + g], [132 - g, 0]];
    P.outline(shape(0), P.down(-132, 0, [k[0], k[2]]));
    P.outline(shape(8), P.brass(-136, 64));
    P.inside(
        () => {
            P.box(-160, -136, 320, 140, 0, P.down(-126, -6, ["#4A1296", "#B04BD6"]));
            for (let i = -8; i < 9; i++)
                for (const s of [-1, 1]) P.line([i * 40, -126, i * 40 + s * 130, 4], "#442A0660", 2);
            P.glow(0, -6, 200, 130, "#FFE08A", 1);
        },
        () => P.outline(shape(12)),
    );
    for (const s of [-88, 88]) P.box(s - 13, -142, 26, 18, 5, P.brass(-144, -122));
}

/** What stands below the lid: the chips and the front. */
function body(leather) {
    const k = LEATHERS[leather];
    P.poly([-134, -6, 134, -6, 168, 38, -168, 38], P.brass(-36, 84));
    P.poly([-127, -1, 127, -1, 156, 36, -156, 36], "#FFE9A0");
    P.stacks([[-74, 20, 5, 0], [-2, 14, 8, 1], [70, 20, 6, 2], [-112, 40, 3, 1], [-44, 42, 5, 2], [36, 42, 4, 0], [108, 40, 3, 1]], 27);
    P.box(-172, 34, 344, 62, 14, P.down(34, 96, k));
    P.inside(
        () => {
            for (const s of [-1, 1]) {
                P.box(s * 100 - 16, 34, 32, 62, 0, k[2]);
                P.disc(s * 172, 96, 34, P.brass(54, 114));
                P.stud(s * 158, 82, 3);
            }
        },
        () => P.box(-172, 34, 344, 62, 14),
    );
    P.box(-174, 30, 348, 10, 5, P.brass(28, 44));
    for (const s of [-1, 1]) {
        P.box(s * 100 - 19, 36, 38, 32, 7, P.brass(30, 76));
        P.box(s * 100 - 6, 46, 12, 13, 3, "#5A2A10");
        P.box(s * 40 - 9, 48, 18, 14, 4, P.brass(46, 64));
    }
    P.outline([[-40, 60], [-40, 82, -22, 82], [22, 82], [40, 82, 40, 60]], "#3A0A22", 12);
    P.outline([[-40, 59], [-40, 79, -22, 79], [22, 79], [40, 79, 40, 59]], k[0], 6);
}

function bricks(left, top, w, h, from, to) {
    for (let row = 0; row * 30 < h; row++)
        for (let i = -1; i * 74 < w; i++) {
            const bx = left + i * 74 + (row % 2) * 37;
            const by = top + row * 30;
            const color = P.mix(from, to, P.rnd());
            P.box(bx + 2, by + 2, 70, 26, 5, P.down(by, by + 28, [P.lighter(color, 1.28), [0.14, color], P.darker(color, 1.18)]));
        }
}

/** Hangs from 0, 0; its light comes from 94 below. */
function lamp() {
    P.line([0, 0, 0, 44], "#1A0818", 5);
    P.glow(0, 96, 120, 80, "#FFD98A", 0.85);
    P.oval(0, 92, 62, 11, "#FFE9B0");
    P.disc(0, 94, 17, "#FFFFFF");
    P.glow(0, 100, 56, 40, "#FFFFFF", 0.9);
    P.outline([[-64, 92], [-58, 52, -20, 48, -13, 40], [13, 40], [20, 48, 58, 52, 64, 92], [0, 76, -64, 92]],
        P.across(-64, 64, ["#0C4A4A", [0.32, "#3FC4A8"], [0.6, "#178272"], "#0A3A40"]));
    P.outline([[-64, 92], [0, 76, 64, 92]], "#F5CE7E", 4);
    P.box(-13, 28, 26, 16, 5, P.brass(26, 46));
}

module.exports = { LEATHERS, STICKERS, suitcase, latch, lid, body, bricks, lamp };
