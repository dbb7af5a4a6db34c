const P = require("paint");
const { HUES, ball, bolt, spark } = require("./parts.js");

/** A tablet shows the hall from here on. */
const ABOVE = -240;
const CHROME = ["#3850B8", [0.35, "#F0F8FF"], "#2A3CA0"];

/** The pillars carry a vault with lamps. */
function vaults() {
    P.rect(P.LEFT, ABOVE, P.RIGHT - P.LEFT, 242, P.down(ABOVE, 0, ["#05062E", "#0C1060"]));
    for (let i = -2; i < 8; i++) {
        const left = 216 + i * 212, right = left + 212, middle = left + 106;
        const vault = gap => [[left + gap, -12], [left + gap, -70], [left + gap, -172 + gap, right - gap, -172 + gap, right - gap, -70], [right - gap, -12]];
        P.outline(vault(14), P.down(-150, -12, ["#0A0E58", "#1230A0"]));
        P.outline(vault(14), "#1A4FD8FF", 15);
        P.outline(vault(14), "#995CC8FF", 3);
        P.rect(left - 12, -90, 24, 92, P.across(left - 12, left + 12, ["#101C80", "#3860E0", "#0C1468"]));
        P.box(left - 20, -100, 40, 14, 5, P.down(-100, -86, ["#B8CCFF", "#2A3CA0"]));
        // a lamp in each vault
        P.line([middle, -142, middle, -84], "#4C68D0", 3);
        P.glow(middle, -68, 86, 70, "#4FD8FF", 0.75);
        P.disc(middle, -68, 14, P.rad(middle - 4, -74, 21, ["#FFFFFF", "#9CD8FF", "#2A48C0"]));
    }
    // the ledge they stand on
    P.rect(P.LEFT, -12, P.RIGHT - P.LEFT, 12, P.down(-12, 0, ["#8CB4FF", [0.3, "#2A4CC8"], "#0C1468"]));
}

function room() {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 600, ["#0C1060", "#1636B4", "#1C5CD8"]));
    vaults();
    for (let i = -1; i < 7; i++) {
        const cx = 110 + i * 212;
        const arch = gap => [
            [cx - 78 + gap, 570],
            [cx - 78 + gap, 170],
            [cx - 78 + gap, 60 + gap, cx + 78 - gap, 60 + gap, cx + 78 - gap, 170],
            [cx + 78 - gap, 570],
        ];
        P.outline(arch(0), P.down(80, 570, ["#0A0E58", "#1A48C8"]));
        P.outline(arch(0), "#1A4FD8FF", 16);
        P.outline(arch(0), "#AA5CC8FF", 3);
        P.outline(arch(18), "#337C9CFF", 2);
        P.rect(cx + 94, 0, 24, 570, P.across(cx + 94, cx + 118, ["#101C80", "#3860E0", "#0C1468"]));
    }
    P.additive(() => {
        P.glow(640, 360, 640, 460, "#1C64FF", 0.7);
        P.glow(190, 350, 300, 300, "#10A0FF", 0.55);
        P.glow(1100, 130, 260, 180, "#7C3BEB", 0.5);
    });
    P.rect(P.LEFT, 570, 1680, 150, P.down(570, 720, ["#1848C0", "#0A1058"]));
    for (let i = -18; i < 19; i++) P.line([640 + i * 56, 570, 640 + i * 130, 720], "#405CD8FF", 1.6);
    for (const y of [584, 606, 640, 690]) P.line([P.LEFT, y, P.RIGHT, y], "#405CD8FF", 1.6);
    P.rect(P.LEFT, 568, 1680, 3, "#8CE8FF");
    P.at(640, 240, [1, 0.92 / 0.64], 0, () => P.vignette("#05062E", 0.7, 0, 0));
}

function coils() {
    for (const cx of [984, 1212]) {
        P.glow(cx, 690, 80, 18, "#03042A", 1);
        P.box(cx - 44, 668, 88, 24, 9, P.down(668, 692, ["#8CA8F5", "#222C8C"]));
        P.rect(cx - 12, 570, 24, 100, P.across(cx - 12, cx + 12, ["#222C8C", "#B8CCFF", "#222C8C"]));
        for (let i = 0; i < 5; i++)
            P.box(cx - 22 - i * 3, 592 + i * 15, 44 + i * 6, 10, 5, P.across(cx - 34, cx + 34, ["#8A3C20", [0.35, "#FFC090"], "#7C3018"]));
        P.glow(cx, 558, 96, 96, "#4FD8FF", 0.9);
        P.disc(cx, 558, 29, P.rad(cx - 8, 546, 46, ["#FFFFFF", "#9CD8FF", "#2A48C0"]));
    }
}

/** The pipe out of the drum, and the rail that it feeds. */
function rail() {
    const pipe = [[214, 232], [226, 150, 270, 88, 372, 88], [390, 88]];
    P.x.lineCap = "butt";
    P.outline(pipe, "#CC9CE0FF", 66);
    P.outline(pipe, "#1A44C0", 60);
    P.outline(pipe, "#2A62DC", 36);
    P.x.lineCap = "round";
    ball(268, 128, 25, HUES[1]);
    P.at(268, 128, 0.3, 0, () => bolt("#1B1160"));
    P.at(-9, -17, 1, 0, () => P.outline([[222, 200], [240, 140, 280, 90, 372, 88]], "#88FFFFFF", 5));
    P.softBox(380, 70, 520, 54, 26, 10, 0.6);
    P.box(380, 58, 520, 62, 28, P.down(58, 120, ["#080A44", "#142888"]));
    P.box(380, 114, 520, 9, 4.5, P.down(114, 123, ["#FFFFFF", "#7CA8F5", "#222C8C"]));
    P.box(376, 48, 22, 78, 9, P.across(376, 398, ["#4C68D0", "#E8F4FF", "#3850B8"]));
    P.box(872, 48, 28, 78, 11, P.across(872, 900, ["#4C68D0", "#E8F4FF", "#3850B8"]));
    for (const cx of [800, 822, 844]) P.line([cx, 76, cx + 9, 87, cx, 98], P.alpha("#5CD8FF", (870 - cx) / 110), 4);
}

function stand(cx) {
    P.glow(cx, 676, 200, 34, "#03042A", 1);
    P.outline(
        [[cx - 66, 500], [cx + 66, 500], [cx + 56, 590, cx + 120, 640], [cx - 120, 640], [cx - 56, 590, cx - 66, 500]],
        P.across(cx - 120, cx + 120, ["#141C78", [0.38, "#6C8CF5"], [0.6, "#3450C8"], "#10186C"]),
    );
    P.box(cx - 138, 634, 276, 42, 16, P.down(634, 676, ["#B8CCFF", [0.2, "#4C68D8"], "#141C78"]));
    for (let i = -4; i < 5; i++) P.lamp(cx + i * 28, 656, 4.2, "#4FD8FF");
    P.glow(cx, 586, 56, 56, "#4FD8FF", 0.8);
    P.at(cx, 586, 0.8, 0, () => bolt("#E8FCFF"));
}

function glass(cx, cy, r) {
    P.disc(cx, cy, r, P.rad(cx, cy, r, ["#DD3C9CFF", [0.6, "#DD1C4CD0"], [0.9, "#DD2A6CE8"], "#EE9CE8FF"]));
    for (const turn of [-2.6, -1.9, -1, -0.3]) spark(cx, cy - 10, cx + Math.cos(turn) * (r - 8), cy + Math.sin(turn) * (r - 8), 1.5, 9);
    P.glow(cx, cy - 10, 70, 70, "#FFFFFF", 0.9);
}

function hall() {
    P.sow(5);
    room();
    coils();
    rail();
    stand(190);
    glass(190, 372, 152);
}
exports["blitzbingo/hall"] = P.backdrop(hall, { wide: true });
exports["blitzbingo/hall above"] = P.picture(1680, 2 - ABOVE, hall, { left: P.LEFT, top: ABOVE, density: 1.5 });

/** Over the balls in the drum. */
exports["blitzbingo/drum glass"] = P.picture(
    330,
    400,
    () => {
        const [cx, cy, r] = [190, 372, 152];
        P.disc(cx, cy, r, "#CCC8F4FF", 3);
        P.arc(cx, cy, r - 16, 3.5, 4.35, "#AAFFFFFF", 11);
        P.arc(cx, cy, r - 16, 3.26, 3.33, "#AAFFFFFF", 11);
        P.arc(cx, cy, r - 12, 0.1, 0.9, "#44FFFFFF", 6);
        P.box(cx - 84, 510, 168, 24, 11, P.across(cx - 84, cx + 84, CHROME));
        P.at(215, 222, 1, 10, () => P.box(-44, -12, 88, 24, 10, P.across(-44, 44, CHROME)));
    },
    { left: 25, top: 190 },
);

for (const i of P.range(2))
    exports[`blitzbingo/discharge ${i}`] = P.picture(
        210,
        70,
        () => {
            P.sow(11 + i * 7);
            spark(1010, 552, 1186, 552, 3, 17);
            spark(1008, 570, 1188, 572, 1.4, 14, "#A68CFF");
        },
        { left: 993, top: 525 },
    );

HUES.forEach((hue, i) => {
    exports[`blitzbingo/ball ${i}`] = P.picture(104, 104, () => ball(52, 52, 51, hue));
});

/** Those that fly about in the drum. */
for (const i of P.range(9))
    exports[`blitzbingo/drum ball ${i}`] = P.picture(52, 52, () => {
        ball(26, 26, 25.5, HUES[Math.floor((6 + i * 8) / 15)]);
        P.text(7 + i * 8, 26, 26, 21, "#1B1160");
    });

exports["blitzbingo/ball bolt"] = P.picture(104, 104, () => {
    ball(52, 52, 51, HUES[2]);
    P.at(52, 52, 0.7, 0, () => bolt("#1B1160"));
});

exports["blitzbingo/ticket"] = P.picture(
    564,
    614,
    () => {
        P.softBox(380, 140, 520, 568, 24, 20, 0.9, "#4FD8FF");
        P.box(378, 134, 524, 574, 24, P.down(134, 708, ["#E8FCFF", [0.2, "#6CC8FF"], "#2A58D8"]));
        P.box(383, 139, 514, 564, 20, P.down(139, 703, ["#141C84", "#0C1060"]));
        HUES.forEach((hue, i) => {
            const left = 392 + i * 100;
            P.box(left, 148, 96, 45, 13, hue[2]);
            P.box(left, 148, 96, 42, 13, P.down(148, 190, [hue[0], hue[1]]));
        });
    },
    { left: 358, top: 114 },
);

const FIELDS = {
    open: ["#FFFFFF", "#D4E4FF", "#7C94D8"],
    hit: ["#2566DC", "#2A3CD8", "#161C90"],
    missed: ["#1A2078", "#28308C", "#343C9C"],
    line: ["#FFF0A0", "#FFAC1E", "#B85E04"],
};
for (const [name, colors] of Object.entries(FIELDS))
    exports[`blitzbingo/field ${name}`] = P.picture(96, 96, () => {
        P.box(0, 0, 96, 96, 14, colors[2]);
        P.box(0, 0, 96, name === "missed" ? 94 : 91, 14, P.down(0, 91, [colors[0], colors[1]]));
        if (name !== "hit") return;
        P.inside(() => P.glow(48, 46, 52, 52, "#8CF0FF", 0.95));
        P.at(54, 48, 0.98, 0, () => {
            bolt("#141C84", 8);
            bolt(P.down(-40, 40, ["#FFFFFF", "#7CF0FF"]));
        });
    });

/** What strikes a field that is hit. */
exports["blitzbingo/strike"] = P.picture(160, 240, () => {
    P.sow(4);
    spark(64, 4, 80, 190, 4, 22);
    spark(78, 120, 124, 176, 1.8, 12);
    spark(74, 90, 34, 150, 1.8, 12);
    P.glow(80, 190, 70, 48, "#BFF4FF", 1);
});
/** Three, two, one, and the bolt that starts it all. */
for (const count of P.range(4))
    exports[`blitzbingo/Assets/game_layer/countdown_${count}`] = P.picture(380, 400, () => {
        P.glow(190, 200, 190, 196, "#4FD8FF", 0.95);
        if (count > 0) {
            P.text(count, 190, 210, 280, "#141C84", { edge: "#141C84", edgeWidth: 22 });
            P.text(count, 190, 200, 280, P.down(90, 310, ["#FFFFFF", [0.5, "#D8F8FF"], [0.55, "#7CD8FF"], "#3C8CF5"]), { edge: "#1C2CB0", edgeWidth: 16 });
        } else
            P.at(190, 200, 3.6, 0, () => {
                bolt("#141C84", 9);
                bolt(P.down(-40, 40, ["#FFFFFF", "#7CF0FF"]));
            });
    });
