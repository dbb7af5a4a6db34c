// The club house: boards, a beam with pennants, and the banner between two lanterns.
const P = require("paint");

// By the sea, the light that all borrowed rooms get turns violet into lagoon: there the wood has none.
const NIGHT = { wood: ["#5A2A3C", "#86452C", "#4A2038"], dark: "240E60", beam: ["#24104E", "#3E1C48", "#5E2C38"], under: "14042C" };
const DAY = { wood: ["#7A4A22", "#8E5A2A", "#6E4220"], dark: "4A2A10", beam: ["#4E3014", "#5E3A1A", "#6E4820"], under: "2C1804" };

function boards(wood) {
    const R = P.dice(3);
    for (let left = -10; left < 1280; left += 58) {
        const k = 1 / (0.9 + R() * 0.22);
        P.rect(left, 0, 58, 720, P.down(0, 720, wood.map(color => P.darker(color, k))));
        P.rect(left, 0, 3, 720, "#8C1E0628");
        P.rect(left + 3, 0, 1.5, 720, "#1FFFC88C");
        for (let i = 0; i < 7; i++) {
            const a = left + 9 + R() * 42, b = R() * 720;
            P.outline([[a, b], [a + R() * 8 - 4, b + 60, a, b + 90 + R() * 90]], "#2928081E", 1.3);
        }
    }
}

// Their cord hangs below the beam's first lines, which a tablet stretches up to its edge.
function pennants(from, to) {
    const sag = u => 11 + 84 * u * (1 - u), at = u => from + (to - from) * u;
    P.line(P.range(21).map(i => [at(i / 20), sag(i / 20)]), "#E8C090", 1.5);
    for (let i = 0; i < 7; i++) {
        const u = (i + 0.12) / 7, v = (i + 0.88) / 7, m = (u + v) / 2;
        const color = ["#1FB0B0", "#F0A03A", "#7A56F0"][(i + (from > 500 ? 1 : 0)) % 3];
        const flag = [[at(u), sag(u)], [at(v), sag(v)], [at(m) - (sag(v) - sag(u)), sag(m) + 36]];
        P.poly(P.move(flag, 0, 4), "#59100228");
        P.poly(flag, P.down(6, 60, [P.lighter(color, 1.15), P.darker(color, 1.4)]));
    }
    for (const x of [from, to]) P.disc(x, 12, 4, P.down(8, 16, P.GOLD));
}

const house = ({ wood, dark, beam, under }) => P.backdrop(() => {
    boards(wood);
    P.glow(330, 300, 400, 400, "#FFA83A", 0.7);
    P.rect(0, 0, 1280, 720, P.across(0, 1280, [[0, `#99${dark}`], [0.14, `#1A${dark}`], [0.4, `#14${dark}`], [1, `#99${dark}`]]));
    P.rect(0, 78, 1280, 26, P.down(78, 104, [`#A6${under}`, `#00${under}`]));
    P.rect(0, 0, 1280, 78, P.down(0, 78, beam));
    P.rect(0, 75, 1280, 3, "#A8643A");
    pennants(400, 616);
    pennants(616, 832);
});
exports["clubs/house by night"] = house(NIGHT);
exports["clubs/house by day"] = house(DAY);

/** What a tablet shows above the beam: the rafters. */
const rafters = ({ beam }) => P.picture(1680, 242, () => {
    P.rect(P.LEFT, -240, 1680, 243, P.down(-240, 0, [P.darker(beam[0], 1.6), P.darker(beam[0], 1.25)]));
    for (let left = -136; left < 1480; left += 186) {
        P.rect(left - 8, -240, 56, 240, P.across(left - 8, left + 48, ["#00000000", [0.2, "#50000000"], [0.8, "#50000000"], "#00000000"]));
        P.rect(left, -240, 40, 240, P.down(-240, 0, [P.darker(beam[1], 1.4), beam[2]]));
        P.rect(left, -240, 3, 240, "#33FFC88C");
    }
    P.rect(P.LEFT, -30, 1680, 30, P.down(-30, 0, ["#00000000", "#66000000"]));
    P.rect(P.LEFT, -3, 1680, 3, "#A8643A");
    P.rect(P.LEFT, 0, 1680, 3, beam[0]);
}, { left: P.LEFT, top: -240, density: 1.5 });
exports["clubs/house by night above"] = rafters(NIGHT);
exports["clubs/house by day above"] = rafters(DAY);

function cloth(margin, dy, style, width) {
    P.poly([196 + margin, 92 + dy, 464 - margin, 92 + dy, 464 - margin, 452 - margin * 0.6 + dy, 330, 496 - margin * 1.1 + dy,
            196 + margin, 452 - margin * 0.6 + dy], style, width);
}

exports["clubs/banner"] = P.picture(300, 430, () => {
    for (let i = 0; i < 6; i++) cloth(-i * 1.6, 8, "#1C140228");
    cloth(0, 0, P.across(196, 464, ["#34178C", "#5632C8", "#43229F", "#5D38D2", "#43229F", "#5632C8", "#2E137E"]));
    cloth(0, 0, P.down(92, 496, ["#4D0E043C", "#000E043C", "#800E043C"]));
    cloth(10, 0, P.down(92, 496, P.GOLD), 3);
    P.glow(330, 212, 140, 140, "#FFD27A", 0.6);
    P.box(186, 86, 288, 13, 6, P.down(86, 99, P.GOLD));
    for (const cx of [191, 469]) P.disc(cx, 92, 11, P.down(81, 103, P.GOLD));
}, { left: 180, top: 78 });

function lantern(cx) {
    P.line([cx, 78, cx, 196], "#2A1030", 2.5);
    P.glow(cx, 226, 96, 110, "#FFC25A", 0.9);
    P.poly([cx - 15, 208, cx + 15, 208, cx + 11, 246, cx - 11, 246], P.rad(cx, 228, 24, ["#FFFFFF", "#FFE9A0", "#FFA82A"]));
    P.line([cx - 15, 208, cx - 11, 246], "#4A1E20", 2.5);
    P.line([cx + 15, 208, cx + 11, 246], "#4A1E20", 2.5);
    P.poly([cx - 18, 208, cx, 192, cx + 18, 208], "#5A2620");
    P.box(cx - 13, 245, 26, 6, 2, "#5A2620");
}

exports["clubs/lantern"] = P.picture(192, 258, () => lantern(158), { left: 62, top: 78 });

exports["clubs/shelf"] = P.picture(384, 52, () => {
    P.glow(330, 702, 180, 18, "#100224", 0.9);
    for (const left of [196, 452]) P.poly([left, 690, left + 14, 690, left + 14, 706, left, 706], "#5A2820");
    P.box(146, 676, 368, 20, 5, P.down(676, 696, [[0, "#F0B070"], [0.2, "#B86C34"], [1, "#6A3220"]]));
}, { left: 138, top: 668 });

const frame = metal => P.picture(110, 140, () => {
    P.softBox(4, 4, 102, 130, 14, 5, 0.7);
    P.box(2, 2, 106, 134, 14, P.down(2, 136, metal));
    P.box(7, 7, 96, 124, 10, P.down(7, 131, metal === P.GOLD ? ["#FF9A8A", "#C8344E", "#24104E"] : ["#7FB0F0", "#4A3CC0", "#24104E"]));
    P.box(7, 86, 96, 45, 10, "#F0180A3C");
});
exports["clubs/frame"] = frame(["#E8B07A", "#A8602E", "#6A3220"]);
exports["clubs/frame leader"] = frame(P.GOLD);

exports["clubs/stage"] = P.stage(["#FFE0A0", "#E08A3A", "#8A3A5A", "#3A1870"], () => {
    P.plinth(154, 396, 130, 24, 40, ["#F0B070", "#B86C34", "#5A2820"], P.GOLD);
});

// The people who cheer for a crest.
exports["clubs/group"] = P.picture(640, 604, () => {
    const friends = [
        ["1f43b", 96, 360, 150, -8], ["1f98a", 544, 356, 150, 8], ["1f43c", 190, 450, 170, -4], ["1f42f", 452, 452, 170, 5],
        ["1f438", 322, 494, 164, 0]
    ];
    P.glow(320, 280, 310, 290, "#FFC25A", 0.7);
    P.at(320, 240, [1.35, 1], 0, () => P.rays(0, 0, 236, 18, "#FFE0A0", 0.45)); // they end before the picture does
    P.confetti(60, 30, 20, 580, 320);
    P.kit("1f6e1-fe0f", 320, 200, 320, { shadow: 8 });
    P.kit("1f451", 320, 56, 120, { shadow: 4 });
    P.kit("2b50", 320, 208, 130, { shadow: 4 });
    for (const [cx, cy, turn] of [[30, 260, -24], [610, 256, 24]])
        P.kit("1f64c", cx + (cx < 320 ? 26 : -26), cy - 40, 96, { turn, shadow: 3 });
    P.glow(320, 578, 300, 26, "#100224", 0.8);
    for (const [code, cx, cy, size, turn] of friends) P.kit(code, cx, cy, size, { turn, shadow: 7 });
    for (const [code, cx, cy, size, turn] of [["1f389", 62, 530, 100, -10], ["1f38a", 580, 532, 96, 14]])
        P.kit(code, cx, cy, size, { turn, shadow: 4 });
    P.sparkles([[116, 150, 16], [520, 130, 20], [540, 250, 11], [92, 236, 10]]);
});

// Shines behind a present, up to the golden rim of its row.
exports["clubs/chat/gift light"] = P.picture(200, 106, () => {
    P.box(0, 0, 200, 106, 23, "#00FFE196");
    P.inside(() => {
        P.rays(67, 51, 132, 14, "#FFE196", 0.6);
        P.glow(67, 51, 100, 90, "#FFE9A0", 0.8);
    });
    P.sparkles([[123, 19, 7], [15, 81, 6]]);
});

exports["clubs/spark"] = P.picture(40, 40, () => P.sparkle(20, 20, 14));
exports["clubs/icons/online"] = P.picture(18, 18, () => { P.disc(9, 9, 9, "#24103F"); P.disc(9, 9, 6.5, "#3FE3A4"); });
exports["clubs/icons/offline"] = P.picture(18, 18, () => { P.disc(9, 9, 9, "#24103F"); P.disc(9, 9, 6.5, "#9A92B8"); });
