const P = require("paint");
const { clover, SIGNS } = require("./parts.js");

/** A tablet shows the meadow from here on. */
const ABOVE = -240;

function meadow() {
    P.sow(4);
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 600, ["#10125C", "#1C34A4", "#2A7CD0", "#6CD8DC"]));
    P.stars(190, 4, 460);
    nightAbove();
    P.arc(610, 800, 806, Math.PI, P.TAU, "#14BCE8FF", 150);
    ["#FF7A8C", "#FFB870", "#FFF49A", "#7CF5B4", "#6CCCFF", "#A888FF"].forEach((color, i) =>
        P.arc(610, 800, 850 - i * 18, Math.PI, P.TAU, P.down(-60, 460, [P.alpha(color, 0.85), [0.4, P.alpha(color, 0.85)], P.alpha(color, 0.35)]), 18.4),
    );
    P.outline(
        [
            [-200, 560], [-100, 560, -50, 535, 0, 520], [200, 450, 420, 560, 700, 540], [920, 520, 1080, 470, 1280, 530],
            [1360, 555, 1400, 560, 1480, 540], [1480, 720], [-200, 720]
        ],
        P.down(480, 640, ["#2A9CA0", "#14607C"]));
    P.outline(
        [
            [-200, 590], [-100, 600, -50, 608, 0, 600], [300, 560, 640, 640, 900, 604], [1060, 580, 1180, 570, 1280, 596],
            [1360, 612, 1420, 600, 1480, 590], [1480, 720], [-200, 720]
        ],
        P.down(570, 720, ["#2AB478", "#08484C"]));
    for (let i = 0; i < 190; i++) {
        const cy = P.rnd(612, 730);
        clover(P.rnd(P.LEFT, P.RIGHT), cy, (cy - 570) * 0.3, P.rnd(0, 90), P.mix("#0C6450", "#3CC878", P.rnd(0, 0.8)));
    }
    P.at(640, 240, [1, 0.92 / 0.64], 0, () => P.vignette("#080638", 0.3, 0, 0));
    for (let i = 0; i < 26; i++) P.lamp(P.rnd(0, 1280), P.rnd(380, 690), P.rnd(1.2, 2.6), "#E8FF8A");
    pot();
    P.kit("1f344", 1218, 654, 88, { shadow: 3 });
    P.kit("1f340", 40, 668, 136, { turn: 14, shadow: 3 });
    P.kit("1f340", 916, 684, 104, { turn: -20, shadow: 3 });
    P.kit("1f41e", 62, 648, 40, { turn: 35 });
}
exports["threeluckysymbols/meadow"] = P.backdrop(meadow, { wide: true });
exports["threeluckysymbols/meadow above"] = P.picture(1680, 2 - ABOVE, meadow, { left: P.LEFT, top: ABOVE, density: 1.5 });

/** The sky that the rainbow closes in, with a young moon. */
function nightAbove() {
    P.rect(P.LEFT, ABOVE, P.RIGHT - P.LEFT, 242, P.down(ABOVE, 0, ["#07083A", "#10125C"]));
    P.sow(12);
    for (let i = 0; i < 150; i++) P.disc(P.rnd(P.LEFT, P.RIGHT), P.rnd(ABOVE, 20), 0.6 + P.rnd() * P.rnd() * 1.9, P.alpha("#FFF3E0", P.rnd(0.35, 0.95)));
    for (const [cx, cy, r] of [[170, -90, 11], [470, -120, 8], [760, -150, 12], [1010, -70, 9], [1180, -40, 7]]) P.sparkle(cx, cy, r, "#BFD0FF");
    // a young moon
    P.glow(930, -118, 170, 150, "#C8E0FF", 0.5);
    P.layer({}, () => {
        P.disc(930, -118, 46, P.rad(915, -136, 76, ["#FFFFF0", "#FFF3C0", "#F0CE88"]));
        P.x.globalCompositeOperation = "destination-out";
        P.disc(952, -130, 41, "#000000");
        P.x.globalCompositeOperation = "source-over";
    });
    for (const [cx, cy, scale] of [[330, -36, 0.8], [1150, -12, 0.9]]) P.cloud(cx, cy, scale, "#8FA8F0", "#2A3A9C");
}

/** The pot of gold at the end of the rainbow. */
function pot() {
    P.glow(1070, 590, 170, 100, "#FFD25A", 0.8);
    P.glow(1070, 700, 130, 20, "#04202A", 1);
    P.oval(1070, 605, 84, 17, "#D8901C", 13);
    P.oval(1070, 605, 79, 13, "#8A4A14");
    P.stacks([[1070, 606, 7, 1], [1028, 612, 4, 0], [1112, 612, 5, 2], [1070, 622, 3, 1]], 24);
    for (const side of [-1, 1]) P.box(1070 + side * 46 - 11, 682, 22, 20, 8, "#160C50");
    P.outline([[990, 610], [1070, 636, 1150, 610], [1182, 656, 1140, 696, 1070, 696], [1000, 696, 958, 656, 990, 610]],
        P.halo(1044, 634, 0, 120, ["#6A58D0", "#33248C", "#160C50"]));
    P.outline([[986, 606], [1070, 638, 1154, 606]], P.across(980, 1160, ["#C8781C", [0.35, "#FFF0A8"], "#B85E04"]), 14);
    clover(1070, 661, 46, 45, P.down(615, 665, ["#FFE27A", "#E8981C"]));
}

/** Face from the top down, pattern, light, and the grounds of the tiles and of the bonuses. */
const LOOKS = {
    chips: { face: ["#2C8CFF", "#1C54DC", "#1830A4"], light: "#9CF0FF", ground: ["#080C4C", "#101C78"], bonus: ["#2848CC", "#1A2C98"], rim: "#4C78F0" },
    joker: { face: ["#B05CF5", "#7A2CD0", "#4A1490"], light: "#F0C8FF", ground: ["#26064C", "#421478"], bonus: ["#7430C8", "#4E1A98"], rim: "#B078F0" },
    deluxe: { face: ["#3A3440", "#1C181F", "#0A080C"], light: "#FFD98A", ground: ["#0C0A0E", "#1E1A20"], bonus: ["#3A3030", "#221C1E"], rim: "#C8923C" },
    prize: { face: ["#FF9A4A", "#E85A2A", "#A02A2A"], light: "#FFF0B8", ground: ["#4C100C", "#78201C"], bonus: ["#C84828", "#98281A"], rim: "#F0A04C" },
};
for (const [name, look] of Object.entries(LOOKS)) {
    exports[`threeluckysymbols/card ${name}`] = P.picture(
        812,
        664,
        () => {
            P.softBox(96, 60, 772, 624, 30, 16, 0.7);
            P.box(96, 54, 772, 624, 32, "#8A4304");
            P.box(96, 48, 772, 624, 32, P.gold(20, 760));
            P.inside(
                () => {
                    P.rect(96, 48, 772, 624, P.down(57, 663, look.face));
                    for (let row = 0; row < 12; row++)
                        for (let i = 0; i < 14; i++) clover(110 + i * 60 + (row % 2) * 30, 70 + row * 54, 30, 45, "#12FFFFFF");
                    P.glow(482, 90, 420, 150, look.light, 0.7);
                    P.poly([560, 48, 700, 48, 200, 680, 60, 680], "#10FFFFFF");
                    P.box(105, 57, 754, 606, 24, "#66081060", 5);
                },
                () => P.box(105, 57, 754, 606, 24),
            );
            P.box(116, 68, 732, 584, 16, "#77FFE9A0", 1.5);
            P.box(372, 174, 468, 468, 26, P.down(174, 642, look.ground));
            P.box(128, 174, 228, 468, 22, P.down(174, 642, look.ground.map(color => P.alpha(color, 0.75))));
        },
        { left: 76, top: 28 },
    );
    exports[`threeluckysymbols/bonus ${name}`] = P.picture(208, 130, () => {
        P.box(0, 0, 208, 130, 16, look.rim);
        P.box(1.5, 1.5, 205, 127, 15, P.down(0, 130, look.bonus));
    });
    exports[`threeluckysymbols/rest ${name}`] = P.picture(140, 140, () => {
        P.box(0, 0, 140, 140, 18, look.rim);
        P.box(1.5, 2, 137, 136.5, 17, P.down(0, 140, look.bonus));
        P.box(1.5, 2, 137, 136.5, 17, "#55000020");
    });
}
exports["threeluckysymbols/bonus won"] = P.picture(
    248,
    170,
    () => {
        P.softBox(0, 0, 208, 130, 16, 10, 0.8, "#FFD25A");
        P.box(0, 0, 208, 130, 16, P.gold(0, 150));
        P.box(4, 4, 200, 122, 12, P.down(0, 130, ["#9A4CF5", "#4A1CA8"]));
    },
    { left: -20, top: -20 },
);

/** A covered tile; the deluxe ones are golden. */
for (const [name, metal, edge, disc] of [
    ["silver", ["#FFFFFF", [0.3, "#C4CCEC"], [0.46, "#F4F6FF"], [0.62, "#AAB2E0"], "#D0D6F4"], "#565C9C", ["#7880C4", "#B0B8E4"]],
    ["gold", ["#FFF8DC", [0.3, "#F0C05A"], [0.46, "#FFEFB8"], [0.62, "#D89A2C"], "#F5CC6A"], "#8A4A0C", ["#A8641C", "#D89A3C"]],
])
    exports[`threeluckysymbols/covered ${name}`] = P.picture(140, 140, () => {
        P.box(0, 0, 140, 140, 18, edge);
        P.inside(
            () => {
                P.rect(0, 0, 140, 140, P.lin(10, 0, 130, 140, metal));
                for (let i = -140; i < 140; i += 10) P.line([i, 140, i + 140, 0], "#22FFFFFF", 3);
            },
            () => P.box(0, 0, 140, 134, 18),
        );
        P.box(9, 9, 122, 116, 11, P.alpha(edge, 0.4), 2);
        P.disc(70, 69, 40, "#FFFFFF");
        P.disc(70, 67, 40, P.down(27, 107, disc));
        P.text("?", 70, 69, 60, edge);
        P.text("?", 70, 66, 60, "#FFFFFF");
    });
exports["threeluckysymbolsprize/graphics/tile-questionmark-pressed"] = P.picture(140, 140, () => {
    P.box(0, 4, 140, 136, 18, "#A02A2A");
    P.box(0, 6, 140, 132, 18, P.lin(10, 0, 130, 140, ["#FFE0C8", "#F0A070", "#FFC8A0"]));
    P.disc(70, 73, 40, "#C84828");
    P.text("?", 70, 73, 60, "#FFF0D8");
});
exports["threeluckysymbols/chosen"] = P.picture(
    180,
    180,
    () => {
        P.softBox(0, 0, 140, 140, 18, 12, 0.7, "#FFC83A");
        P.box(0, 0, 140, 140, 18, P.gold(0, 160));
        P.inside(
            () => {
                P.rect(0, 0, 140, 140, P.rad(70, 54, 90, ["#FFFFFF", "#FFF4C8", "#FFD470"]));
                for (let turn = 0; turn < 360; turn += 30) P.at(70, 54, 1, turn, () => P.poly([0, 0, -14, -120, 14, -120], "#55FFFFFF"));
                P.rect(0, 100, 140, 40, P.down(100, 136, ["#2A1878", "#1D1257"]));
            },
            () => P.box(5, 5, 130, 130, 14),
        );
        P.sparkles([[6, 6, 14], [136, 128, 12]]);
    },
    { left: -20, top: -20 },
);
for (const [name, draw] of Object.entries(SIGNS)) exports[`threeluckysymbols/${name}`] = P.picture(110, 110, () => P.at(55, 55, 1, 0, draw));

/** A small card: in the shops, and as a reward. */
for (const [name, look] of Object.entries(LOOKS))
    exports[`threeluckysymbols/small ${name}`] = P.picture(240, 260, () => {
        P.glow(120, 130, 120, 126, look.light, 0.5);
        P.at(120, 130, 1, -5, () => {
            P.softBox(-88, -106, 176, 216, 20, 8, 0.6);
            P.box(-88, -104, 176, 214, 20, "#8A4304");
            P.box(-88, -108, 176, 212, 20, P.gold(-116, 130));
            P.box(-81, -101, 162, 198, 15, P.down(-100, 100, look.face));
            P.at(0, -70, 0.5, 0, SIGNS.clover);
            P.at(-46, -70, 0.42, 0, SIGNS.horseshoe);
            P.at(46, -70, 0.42, 0, name === "joker" ? SIGNS.joker : SIGNS.seven);
            for (const i of P.range(9)) {
                const [left, top] = [-70 + (i % 3) * 48, -38 + Math.floor(i / 3) * 44];
                P.box(left, top, 44, 40, 8, i % 4 === 1 ? P.gold(top, top + 50) : P.down(top, top + 40, ["#F4F6FF", "#AAB2E0"]));
                if (i % 4 === 1) P.at(left + 22, top + 20, 0.3, 0, SIGNS.clover);
                else P.text("?", left + 22, top + 20, 24, "#7880C4");
            }
        });
    });
