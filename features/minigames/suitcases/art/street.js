const P = require("paint");

exports["richspoils/street"] = P.backdrop(
    () => {
        const wide = P.RIGHT - P.LEFT;
        P.rect(P.LEFT, 0, wide, 720, P.down(0, 480, ["#0A0E3C", "#1C3C8C", "#4A7CD0"]));
        P.starField(60, P.LEFT, 10, wide, 150);
        P.glow(980, 120, 190, 190, "#CFE4FF", 0.6);
        P.disc(980, 120, 44, P.rad(970, 108, 60, ["#FFFFFF", "#D8E6FF"]));
        houses(17, 190, 110, "#16265E", "#1E3478", 0.25);
        houses(5, 120, 170, "#0C1440", "#141F58", 0.5);
        P.rect(P.LEFT, 470, wide, 34, P.down(470, 504, ["#4A5C9C", "#26336C"]));
        P.rect(P.LEFT, 500, wide, 220, P.down(500, 720, ["#182456", "#0A0F30"]));
        P.sow(3);
        // What is wet holds the lights of the windows.
        P.additive(() => {
            for (let i = 0; i < 46; i++) {
                const cx = P.rnd(P.LEFT, P.RIGHT);
                const top = P.rnd(506, 640);
                P.glow(cx, top + 40, P.rnd(14, 30), P.rnd(40, 80), P.pick(["#FFC24A", "#5A8CFF", "#FF6A9C"]), 0.3);
            }
            for (const cx of [70, 1180]) P.glow(cx, 600, 170, 60, "#FFC24A", 0.4);
        });
        for (let i = 0; i < 60; i++) {
            const [cx, cy] = [P.rnd(P.LEFT, P.RIGHT), P.rnd(520, 710)];
            P.line([cx, cy, cx + P.rnd(30, 130), cy], "#22BCD4FF", P.rnd(1, 3));
        }
        for (const cx of [70, 1180]) streetLamp(cx);
        for (let i = 0; i < 170; i++) {
            const [cx, cy] = [P.rnd(P.LEFT, P.RIGHT), P.rnd(0, 700)];
            P.line([cx, cy, cx - 6, cy + P.rnd(16, 34)], "#33CFE0FF", 1.4);
        }
        P.vignette("#050824", 0.7);
        P.headShade("#050824", 0.5);
    },
    { wide: true },
);

function houses(seed, from, spread, light, dark, lit) {
    P.sow(seed);
    for (let left = P.LEFT - 20; left < P.RIGHT; ) {
        const w = P.rnd(96, 170);
        const top = P.rnd(from, from + spread);
        P.rect(left, top, w - 4, 480 - top, P.down(top, 480, [light, dark]));
        P.rect(left - 4, top - 6, w + 4, 10, P.lighter(light, 1.4));
        for (let y = top + 24; y < 440; y += 42)
            for (let x = left + 14; x < left + w - 30; x += 34) {
                const on = P.rnd() < lit * 0.6;
                if (on) P.glow(x + 8, y + 12, 24, 26, "#FFC24A", 0.35);
                P.box(x, y, 16, 24, 2, on ? P.down(y, y + 24, ["#FFE9A0", "#F5A52A"]) : "#55060A28");
            }
        left += w;
    }
}

function streetLamp(cx) {
    P.additive(() => P.shaft(cx, 240, 26, cx, 640, 190, "#C88A28", 0.5));
    P.rect(cx - 5, 230, 10, 300, P.across(cx - 5, cx + 5, ["#0A0F30", "#4A5C9C", "#0A0F30"]));
    P.box(cx - 16, 524, 32, 14, 4, "#0A0F30");
    P.poly([cx - 24, 192, cx + 24, 192, cx + 15, 238, cx - 15, 238], P.down(192, 238, ["#FFF6D8", "#FFC24A"]));
    P.glow(cx, 214, 100, 90, "#FFD98A", 0.8);
    P.poly([cx - 30, 192, cx + 30, 192, cx, 168], "#1A2558");
}

/** The car comes from the right; the banker leans out of its window. */
exports["richspoils/car"] = P.picture(640, 330, () => {
    P.glow(320, 302, 300, 22, "#02040F", 1);
    const paint = P.down(120, 290, ["#5A3C9C", [0.3, "#3A2478"], [0.7, "#1E1250"], "#0E0830"]);
    P.outline([[150, 176], [196, 92, 240, 78, 300, 76], [440, 76], [500, 78, 534, 110, 556, 176]], P.down(76, 176, ["#6A4CB4", "#2A1860"]));
    P.outline([[176, 172], [214, 104, 244, 92, 292, 90], [292, 172]], P.down(90, 172, ["#8CB4FF", "#26408C"]));
    P.outline([[452, 90], [496, 94, 516, 122, 534, 172], [452, 172]], P.down(90, 172, ["#8CB4FF", "#26408C"]));
    P.box(306, 90, 132, 84, 8, P.down(90, 174, ["#FFD98A", "#8A4A28"]));
    P.kit("1f575-fe0f", 372, 92, 168);
    P.outline(
        [
            [18, 206], [22, 178, 80, 172, 150, 170], [566, 168], [608, 172, 628, 196, 630, 232], [630, 262], [626, 274, 618, 276, 610, 276],
            [30, 276], [14, 274, 12, 240, 18, 206]
        ],
        paint);
    P.line([26, 200, 150, 182, 612, 182], "#66FFFFFF", 3);
    P.rect(20, 232, 606, 5, P.across(20, 626, ["#F5CE7E", "#FFF6D8", "#B97A2E"]));
    P.line([300, 176, 300, 270], "#550A0420", 3);
    P.line([446, 176, 446, 270], "#550A0420", 3);
    P.box(318, 200, 30, 7, 3, P.brass(198, 208));
    P.box(4, 252, 64, 18, 8, P.brass(250, 272));
    P.box(576, 252, 62, 18, 8, P.brass(250, 272));
    P.disc(42, 212, 19, P.brass(192, 234));
    P.disc(42, 212, 14, P.rad(38, 208, 16, ["#FFFFFF", "#FFE9A0"]));
    P.box(616, 202, 12, 24, 4, "#FF4A5C");
    for (const cx of [138, 512]) {
        P.disc(cx, 268, 45, "#0A0620");
        P.disc(cx, 268, 39, P.rad(cx - 8, 258, 50, ["#4A4468", "#120C28"]));
        P.disc(cx, 268, 22, P.brass(246, 292));
        P.disc(cx, 268, 8, "#6A3818");
    }
});
exports["richspoils/car light"] = P.picture(460, 260, () => {
    P.beam(446, 110, 14, 10, 170, 110, "#FFE9A0", 1);
    P.glow(440, 110, 70, 62, "#FFF6D8", 1);
});
