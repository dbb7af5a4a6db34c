const P = require("paint");

const B = 890; // its middle
const GRIP = [782, 322];

function limb([from, to], width) {
    P.outline([from, to], "#2A2C5C", width + 4);
    P.outline([from, to], "#8C90C0", width);
    const along = (t, k) => (1 - t) ** 2 * from[k] + 2 * t * (1 - t) * to[k] + t * t * to[k + 2];
    for (let t = 0.04; t < 1; t += 0.115) {
        const turn = P.degrees(Math.atan2(along(t + 0.01, 1) - along(t, 1), along(t + 0.01, 0) - along(t, 0)));
        P.at(along(t, 0), along(t, 1), 1, turn,
            () => P.box(-4.5, -width / 2 - 2, 9, width + 4, 4, P.down(-width / 2, width / 2, ["#9C98C8", "#FFFFFF", "#8480B8"])));
    }
}
function claw(cx, cy, r, from, to) {
    P.arc(cx, cy, r, from, to, "#2A2C5C", 18);
    P.arc(cx, cy, r, from, to, P.down(cy - 24, cy + 24, ["#FFE27A", "#E8901C"]), 14);
}
function shoe(cx, cy, turn) {
    P.at(cx, cy, 1, turn, () => {
        P.outline([[-34, 12], [-34, -16, -10, -18, 4, -18], [26, -18, 28, 0, 28, 12]], P.down(-18, 12, ["#FF6A7C", "#C81C44"]));
        P.box(-37, 9, 68, 10, 5, "#E6E0FF");
    });
}
function lever([cx, cy]) {
    P.line([734, 420, cx - 2, cy + 8], "#3C4480", 15);
    P.line([733, 419, cx - 3, cy + 7], "#DCE4FF", 9);
    P.disc(cx, cy, 25, P.rad(cx - 8, cy - 12, 38, ["#FFB0A0", "#F0441E", "#8A1010"]));
}
function body(turn, awake) {
    P.at(B + 2, 406, 1, turn, () => {
        P.box(-26, -84, 52, 30, 6, P.across(-26, 26, ["#3C3868", "#8C88B8", "#3C3868"]));
        for (const side of [-1, 1]) P.disc(side * 66, -34, 19, P.down(-53, -15, ["#FF6A7C", "#C81C44"]));
        P.box(-66, -62, 132, 128, 34, P.across(-66, 66, ["#A498C8", [0.35, "#F4ECFA"], [0.7, "#DCD0EC"], "#9488BC"]));
        P.box(-66, -62, 132, 128, 34, P.down(-62, 66, ["#33281860", [0.2, "#00281860"], [0.7, "#00281860"], "#55281860"]));
        P.box(-44, -36, 88, 54, 16, P.down(-36, 18, ["#1C1438", "#3C3060"]));
        if (awake) P.glow(0, -9, 46, 28, "#3FE3A4", 0.7);
        for (const i of P.range(4)) P.box(-32 + i * 17, -24, 13, 30, 4, awake ? "#7DF5C6" : i ? "#3A3468" : "#FF8A5C");
        ["#F0441E", "#FFC43A", "#3FB5F0"].forEach((color, i) => P.stud(-24 + i * 24, 38, 7, ["#FFFFFF", color, P.darker(color, 1.6)]));
    });
}
/** The kit's head, with another face where it needs one. */
function head(cx, cy, size, turn, mood) {
    P.at(cx, cy, size / 400, turn, () => {
        P.kit("1f916", 0, 0, 400);
        if (mood === "asleep")
            for (const eye of [-68, 68]) {
                P.box(eye - 24, -60, 48, 74, 18, P.down(-60, 14, ["#3A2A4C", "#42386A"]));
                P.outline([[eye - 24, -22], [eye, 2, eye + 24, -22]], "#5AB8F8", 10);
            }
        if (mood === "grin")
            P.inside(() => {
                P.rect(-90, 66, 180, 100, "#2E2244");
                P.box(-60, 72, 118, 22, 8, "#FFFFFF");
                P.oval(0, 145, 38, 22, "#F0587C");
            }, () => P.outline([[-55, 76], [55, 76], [73, 76, 69, 94], [55, 157, -55, 157, -69, 94], [-73, 76, -55, 76]]));
    });
}
const standing = () => {
    limb([[B - 30, 460], [B - 42, 500, B - 34, 538]], 20);
    limb([[B + 34, 460], [B + 46, 500, B + 40, 538]], 20);
    shoe(B - 40, 556, 0);
    shoe(B + 46, 556, 0);
};

const POSES = {
    asleep() {
        lever(GRIP);
        standing();
        limb([[B - 56, 376], [B - 92, 410, B - 84, 452]], 19);
        limb([[B + 62, 376], [B + 98, 410, B + 90, 452]], 19);
        claw(B - 84, 476, 17, -0.9, 4.05);
        claw(B + 90, 476, 17, -0.9, 4.05);
        body(0, false);
        head(B - 4, 262, 204, -11, "asleep");
    },
    ready() {
        standing();
        limb([[B - 56, 372], [B - 108, 390, B - 106, 334]], 19);
        limb([[B + 62, 376], [B + 104, 404, B + 92, 448]], 19);
        lever(GRIP);
        claw(GRIP[0], GRIP[1], 27, -0.9, 2.3);
        claw(B + 92, 472, 17, -0.9, 4.05);
        body(0, true);
        head(B + 2, 254, 204, 0);
    },
    pulls() {
        standing();
        limb([[B - 56, 376], [B - 92, 392, B - 86, 434]], 19);
        limb([[B + 62, 376], [B + 118, 372, B + 116, 322]], 19);
        lever([800, 446]);
        claw(800, 446, 27, -0.9, 2.3);
        claw(B + 116, 298, 17, -0.7, 3.84);
        body(-5, true);
        head(B - 10, 258, 204, -7, "grin");
    },
    hops() {
        limb([[B - 30, 460], [B - 66, 486, B - 44, 520]], 20);
        limb([[B + 34, 460], [B + 56, 500, B + 82, 496]], 20);
        shoe(B - 54, 530, -14);
        shoe(B + 96, 506, -52);
        limb([[B - 56, 372], [B - 108, 390, B - 110, 328]], 19);
        limb([[B + 62, 378], [B + 138, 372, B + 136, 286]], 19);
        lever(GRIP);
        claw(GRIP[0], GRIP[1], 27, -0.9, 2.3);
        claw(B + 136, 262, 19, -0.7, 3.84);
        body(5, true);
        head(B + 14, 252, 204, 8, "grin");
        for (const [dx, y] of [[0, 552], [26, 548], [52, 544]]) P.line([B + dx, y - 14, B + dx - 2, y + 8], "#88FFFFFF", 3);
    },
};
for (const [pose, draw] of Object.entries(POSES)) exports[`spinbot/bot ${pose}`] = P.picture(370, 450, draw, { left: 700, top: 136 });

for (const [address, size] of [["tile", 128], ["hero", 260]])
    exports[`spinbot/${address}`] = P.picture(size, size, () => {
        P.glow(size / 2, size / 2, size / 2, size / 2, "#7CC8FF", 0.7);
        head(size * 0.5, size * 0.52, size * 0.84, 5, "grin");
        P.sparkle(size * 0.86, size * 0.2, size * 0.08);
    });

const MEDALS = { legendary: ["1f3c5", "#FF7AE0"], mega: ["1f947", "#FFD25A"], big: ["1f948", "#BCD8FF"], normal: ["1f949", "#FFA870"] };
for (const [win, [code, light]] of Object.entries(MEDALS))
    exports[`spinbot/medal ${win}`] = P.picture(120, 120, () => {
        P.glow(60, 62, 58, 58, light, 0.8);
        if (win === "legendary") P.rays(60, 60, 58, 12, "#FFFFFF", 0.6);
        P.kit(code, 60, 60, 96, { shadow: 3 });
    });
exports["spinbot/dream"] = P.picture(76, 76, () => P.kit("1f4a4", 38, 38, 72));
